/*
 * Reads the observations slice for screens and routes. Looking up an observation by id is the
 * shared step: the first submission and the error code both build on it, so they work for a
 * selected observation and for one in the results.
 */
import type { RootState } from '@/core/store/state';
import { coveringFailure } from '@/courseware/failures';
import { getLockFailure } from '@/courseware/lessons/activities';
import type { Observation } from './state';

const sliceOf = ({ courseware }: RootState) => courseware.observations;

const getObservation =
  (id: string) =>
  (state: RootState): Observation | undefined => {
    const { selectedObservation, completedObservationsList } = sliceOf(state);
    // The selected observation comes first, so it wins over a result with the same id.
    return [selectedObservation, ...completedObservationsList.items].find((observation) => observation.id === id);
  };

export const observationSelectors = {
  getAllObservationsList: (state: RootState) => sliceOf(state).completedObservationsList.items,
  getObservationsReading: (state: RootState) => sliceOf(state).completedObservationsList.reading,
  getIsFetchingObservationSubmissions: (state: RootState) => sliceOf(state).fetchingAllObservationSubmissionsLoading,
  getObservationSubmissionsError: (state: RootState) => sliceOf(state).fetchingAllObservationSubmissionsError,
  getResultsSearch: (state: RootState) => sliceOf(state).resultsSearch,
  getObservation,
  // Takes the first in the stored order, and gives undefined if there is no observation or it has
  // no submissions.
  getSubmissionIdforObservation: (id: string) => (state: RootState) => getObservation(id)(state)?.submissions[0]?.id,
  // A fetch failure comes before a lock, and counts only if it belongs to this id. Without an
  // observation there is nothing to check for locks, so it stops there.
  getFetchErrorCode(state: RootState, id: string) {
    const { fetchingObservationErrorCode: code, failedObservationId } = sliceOf(state);
    const observation = getObservation(id)(state);
    const failure = coveringFailure(failedObservationId === id ? code : undefined, observation);
    if (failure || !observation) return failure;
    const prerequisites = observation.prerequisitesWithTitle?.map((lesson) => lesson.id);
    return getLockFailure({ ...observation, prerequisites }, state);
  },
};
