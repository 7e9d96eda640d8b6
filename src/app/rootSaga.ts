import { featureFlagsWatchers } from '@/core/featureFlags/workflows';
import { Monitoring } from '@/core/monitoring/monitoring';
import { requestWatchers } from '@/core/requests/workflows';
import { all, call } from '@/core/store/effects';
import { stopLoadingOnFailure } from '@/courseware/loading/workflows';
import { slideProgressWatchers } from '@/playback/slideProgress/workflows';
import { sessionWatchers } from '@/session/login/workflows';
import { logoutWatchers } from '@/session/logout/workflows';
import { userWatchers } from '@/session/user/workflows';
import { lifecycleWatchers } from './lifecycle/workflows';
import { splitViewDetailWatchers } from './routes/splitViewDetail';
import { navigationWatchers } from './routes/workflows';

/** Each feature's list of workflows. */
const watcherLists: (() => Generator)[] = [
  requestWatchers,
  featureFlagsWatchers,
  userWatchers,
  sessionWatchers,
  logoutWatchers,
  navigationWatchers,
  splitViewDetailWatchers,
  slideProgressWatchers,
  lifecycleWatchers,
  stopLoadingOnFailure,
];

/** A workflow that fails takes down its own list only, and that list starts again. */
function* keepWatching(watchers: () => Generator) {
  for (;;) {
    try {
      yield* call(watchers);
      return;
    } catch (error) {
      Monitoring.captureException(error, { watchers: watchers.name });
    }
  }
}

export function* rootSaga() {
  yield* all(watcherLists.map((watchers) => call(keepWatching, watchers)));
}
