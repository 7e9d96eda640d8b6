import { endpoints } from '@/core/requests/endpoints';
import { existing, inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { AttemptSlide } from '@/courseware/lessons/state';
import type { RapidRefreshItem } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    rapidRefreshList: { items: RapidRefreshItem[]; totalCount: number };
    rapidRefreshItem: RapidRefreshItem;
  }
}

export const rapidRefreshActions = {
  ...load(
    'fetchRapidRefreshList',
    'FETCH_RAPID_REFRESH_LIST',
    () => ({}),
    inSteps(() => ({ uri: endpoints.rapidRefreshList() })),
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
