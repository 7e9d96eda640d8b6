/*
 * Defines what can be asked of the home state: plain changes, two loads from the back end, and the
 * pair that starts and ends the ordering of courses. `prepareUpNext` carries nothing, as its
 * workflow reads all it needs from the store; `completeUpNext` brings the finished list.
 */
import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { CourseSummary } from '../records';
import type { HomeSectionType, UpNextCriteria } from './state';

declare module '@/core/requests/endpoints' {
  // These types exist for the compiler only. Whether a reply really is a list is tested in the
  // reducer.
  interface Replies {
    homeScreenForYouWidgets: HomeSectionType[];
    homeScreenUpNextCriteria: UpNextCriteria[][];
  }
}

export const homeActions = {
  setIsLoading: actionCreator('SET_IS_LOADING', (loading: boolean) => ({ loading })),
  selectTabIndex: actionCreator('SELECT_TAB_INDEX', (tabIndex: number) => ({ tabIndex })),
  ...load(
    'fetchForYouWidgets',
    'FETCH_FOR_YOU_WIDGETS',
    () => ({}),
    () => ({ uri: endpoints.homeScreenForYouWidgets(), onlyNewest: true }),
  ),
  ...load(
    'fetchUpNextCriteriaOrder',
    'FETCH_UP_NEXT_CRITERIA_ORDER',
    () => ({}),
    () => ({ uri: endpoints.homeScreenUpNextCriteria(), onlyNewest: true }),
  ),
  /** Loads everything that it takes, and ends with `completeUpNext`. */
  prepareUpNext: actionCreator('PREPARE_UP_NEXT', () => ({})),
  completeUpNext: actionCreator('COMPLETE_UP_NEXT', (courses: CourseSummary[]) => ({ courses })),
};
