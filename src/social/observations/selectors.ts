import type { RootState } from '@/core/store/state';
import type { Observation } from './state';

const getObservation =
  (id: string) =>
  ({ courseware }: RootState): Observation | undefined => {
    const { selectedObservation, completedObservationsList } = courseware.observations;
    return [selectedObservation, ...completedObservationsList.items].find((observation) => observation.id === id);
  };

export const observationSelectors = {
  getObservation,
  getSubmissionIdforObservation: (id: string) => (state: RootState) => getObservation(id)(state)?.submissions[0]?.id,
};
