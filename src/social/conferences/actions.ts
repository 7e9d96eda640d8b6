import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import type { UpcomingConference } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    upcomingConferences: { items: UpcomingConference[]; totalCount: number };
  }
}

export const conferenceActions = {
  ...load(
    'fetchUpcomingConferences',
    'FETCH_UPCOMING_CONFERENCES',
    () => ({}),
    () => ({ uri: endpoints.upcomingConferences(), onlyNewest: true }),
  ),
};
