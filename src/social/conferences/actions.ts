/*
 * Defines the actions and requests for sessions. Each load call joins the arguments to keep, the
 * request made from them and a function that tidies the reply.
 */
import { endpoints } from '@/core/requests/endpoints';
import { asList, existing, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { Conference, UpcomingConference } from './state';

/**
 * This merges with the interface in the endpoints module, which is how the replies below get their
 * types.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    conference: Conference;
    upcomingConferences: { items: UpcomingConference[]; totalCount: number };
  }
}

/** Addresses are pasted, with a blank before them or a line break behind. */
const withTidyLinks = ({ link, recordingLink, ...session }: Conference): Conference => ({
  ...session,
  link: link?.trim(),
  recordingLink: recordingLink?.trim(),
});

/**
 * Only the id goes into the address of a session, while showLoading stays with the action. Missing
 * links stay undefined when trimmed, and a missing total becomes 0.
 */
export const conferenceActions = {
  ...load(
    'fetchConference',
    'FETCH_CONFERENCE',
    (id: string, options: { showLoading: boolean }) => ({ id, options }),
    ({ id }) => ({ uri: endpoints.conference(id) }),
    (reply) => withTidyLinks(existing(reply)),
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
