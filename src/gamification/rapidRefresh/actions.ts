import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { RapidRefreshItem } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    rapidRefreshList: { items: RapidRefreshItem[]; totalCount: number };
  }
}

export const rapidRefreshActions = {
  ...load(
    'fetchRapidRefreshList',
    'FETCH_RAPID_REFRESH_LIST',
    () => ({}),
    inSteps(() => ({ uri: endpoints.rapidRefreshList() })),
  ),
  didOpenRapidRefresh: actionCreator('DID_OPEN_RAPID_REFRESH', (courseId: string, session: number) => ({
    courseId,
    session,
  })),
};
