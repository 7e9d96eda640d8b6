import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';

/** A short review quiz of slides that the learner answered before; the back end chooses them. */
export type BrainBoostSession = {
  slideCount: number;
  courses: { title: string }[];
  availableFrom: string;
};

declare module '@/core/requests/endpoints' {
  interface Replies {
    brainBoostSession: BrainBoostSession;
  }
}

export const brainBoostActions = {
  ...load(
    'fetchBrainBoostSession',
    'FETCH_BRAIN_BOOST_SESSION',
    () => ({}),
    (_askedFor, { brainBoost }) => ({
      method: 'POST',
      uri: endpoints.brainBoostSession(),
      onlyNewest: true,
      data: { skipSlides: brainBoost.completedSlides },
    }),
  ),
};
