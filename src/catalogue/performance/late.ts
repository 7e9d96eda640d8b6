/*
 * Supplies the performance reducer and a route whose load and renew steps share one generator,
 * which fetches again the pages already held in the store, one after the other.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { userPerformanceActions } from '@/courseware/performance/actions';
import { userPerformanceReducer } from '@/courseware/performance/reducer';
import { titled, toProfile, withNewNavbar } from '@/session/routeParts';

export const reducers = { performance: userPerformanceReducer };

/** As many pages as the learner has leafed through, so that nobody loses their place. */
function* renewPerformance() {
  // Read before the reset, so the number of rows to restore stays fixed while the loop runs.
  const { coursePerformances, pageSize } = yield* select(({ performance }) => performance);
  yield* put(userPerformanceActions.resetCurrentPage());
  // Page 0 is fetched even with no rows. With 25 rows and a page size of 10, pages 0, 1 and 2 are
  // fetched; a failure ends the loop.
  for (let page = 0; page === 0 || page * pageSize < coursePerformances.length; page++) {
    if (!hasSucceeded(yield* waitForOutcome(userPerformanceActions.fetchUserPerformance()))) return;
  }
}

export const routes = [
  route('performance', {
    component: lazyWithRetry(() => import('./Performance'), 'Performance'),
    stackIndex: withNewNavbar(1, 0),
    viewLayout: titled('performance.title'),
    load: renewPerformance,
    renew: renewPerformance,
    parent: toProfile,
  }),
] as const;
