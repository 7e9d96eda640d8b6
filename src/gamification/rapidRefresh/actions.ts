/*
 * Defines the actions of these quizzes: the loads of the list and of a single item, and those that
 * open, launch, complete and close a session. A list doesn't reach the store as it came, since
 * sessions whose completion still waits in the interaction queue are taken out first. That same
 * step tells the queue which completions the back end has counted.
 */
import { endpoints } from '@/core/requests/endpoints';
import { existing, inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { AttemptSlide } from '@/courseware/lessons/state';
import type { RapidRefreshItem } from './state';

/**
 * Merges into the interface of the endpoints module, so that both replies have their types there.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    rapidRefreshList: { items: RapidRefreshItem[]; totalCount: number };
    rapidRefreshItem: RapidRefreshItem;
  }
}

/** Without the sessions that were played here: the back end lists them until it has counted them. */
function withoutPlayed(items: RapidRefreshItem[], askedAt: number): RapidRefreshItem[] {
  const played = interactionQueue.getUncounted('quizzes', askedAt, 'event');
  // The event keeps the session as its value, which may be a string: "1" has to match session 1,
  // hence Number.
  const isPlayed = ({ courseId, currentSession }: RapidRefreshItem, { local, value }: (typeof played)[number]) =>
    local?.courseId === courseId && Number(value) === currentSession;
  // A played session that the list no longer offers has been counted, so its event may go.
  // Otherwise it would also hide that session when the quiz begins anew.
  const counted = played.filter((event) => !items.some((item) => isPlayed(item, event)));
  if (counted.length) interactionQueue.setCounted('quizzes', counted, askedAt);
  return items.filter((item) => !played.some((event) => isPlayed(item, event)));
}

export const rapidRefreshActions = {
  ...load(
    'fetchRapidRefreshList',
    'FETCH_RAPID_REFRESH_LIST',
    () => ({}),
    inSteps(() => ({ uri: endpoints.rapidRefreshList() })),
    ({ items, totalCount }, _askedFor, askedAt) => {
      // The total shrinks by as many as were withheld: 5 items with 1 played out of a total of 10
      // give 4 and 9.
      const due = withoutPlayed(items, askedAt);
      return { items: due, totalCount: totalCount + due.length - items.length };
    },
  ),
  ...load(
    'fetchRapidRefreshItem',
    'FETCH_RAPID_REFRESH_ITEM',
    (courseId: string, session: number) => ({ courseId, session }),
    ({ courseId, session }) => ({ uri: endpoints.rapidRefreshItem(courseId, session) }),
    existing,
  ),
  didOpenRapidRefresh: actionCreator('DID_OPEN_RAPID_REFRESH', (courseId: string, session: number) => ({
    courseId,
    session,
  })),
  launchRapidRefresh: actionCreator('LAUNCH_RAPID_REFRESH', (courseId: string, session: number) => ({
    courseId,
    session,
  })),
  completeRapidRefresh: actionCreator('COMPLETE_RAPID_REFRESH', (courseId: string, interactions: AttemptSlide[]) => ({
    courseId,
    interactions,
  })),
  updateRapidRefreshScore: actionCreator('UPDATE_RAPID_REFRESH_SCORE', (score: number) => ({ score })),
  setRapidRefreshDialogOpen: actionCreator('SET_RAPID_REFRESH_SUMMARY_DIALOG_OPEN', (open: boolean) => ({ open })),
  /** The learner has seen the results. */
  didCompleteRapidRefresh: actionCreator('DID_COMPLETE_RAPID_REFRESH', (courseId: string, session: number) => ({
    courseId,
    session,
  })),
};
