import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { userPerformanceActions } from '@/courseware/performance/actions';
import { userPerformanceReducer } from '@/courseware/performance/reducer';
import { titled, toProfile, withNewNavbar } from '@/session/routeParts';

export const reducers = { performance: userPerformanceReducer };

export const routes = [
  route('performance', {
    component: lazyWithRetry(() => import('./Performance'), 'Performance'),
    stackIndex: withNewNavbar(1, 0),
    viewLayout: titled('performance.title'),
    *opened() {
      const state = yield* select();
      const { coursePerformances, totalCoursePerformances: total, isFetching } = state.performance;
      const isComplete = coursePerformances.length === total && collectionSelectors.getTotalCollections(state) <= total;
      // Not while a page is loading: after the reset its reply would be taken for the first page.
      if (isComplete || isFetching) return;
      yield* put(userPerformanceActions.resetCurrentPage());
      yield* put(userPerformanceActions.fetchUserPerformance());
    },
    *load() {
      const { totalCoursePerformances, isFetching } = yield* select(({ performance }) => performance);
      if (totalCoursePerformances < 0 && !isFetching) yield* put(userPerformanceActions.fetchUserPerformance());
    },
    parent: toProfile,
  }),
] as const;
