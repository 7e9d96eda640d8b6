import { endpoints } from '@/core/requests/endpoints';
import { asList, existing, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { Conference, UpcomingConference } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    conference: Conference;
    upcomingConferences: { items: UpcomingConference[]; totalCount: number };
  }
}

export const conferenceActions = {
  ...load(
    'fetchConference',
    'FETCH_CONFERENCE',
    (id: string, options: { showLoading: boolean }) => ({ id, options }),
    ({ id }) => ({ uri: endpoints.conference(id) }),
    existing,
  ),
  ...load(
    'fetchUpcomingConferences',
    'FETCH_UPCOMING_CONFERENCES',
    () => ({}),
    () => ({ uri: endpoints.upcomingConferences(), onlyNewest: true }),
    ({ items, totalCount }) => ({ items: asList(items), totalCount: totalCount ?? 0 }),
  ),
  clearUpcomingConferences: actionCreator('CLEAR_UPCOMING_CONFERENCES'),
  /** The learner has opened a session that has a progress record. */
  markConferenceCompleted: actionCreator('MARK_CONFERENCE_COMPLETED', (id: string) => ({ id })),
};
