import { Monitoring } from '@/core/monitoring/monitoring';
import { all, call, cancel, fork, take } from '@/core/store/effects';
import { logoutActions } from '@/session/logout/actions';

/** A feature's list of workflows. */
export type WatcherList = () => Generator;

/** A list that fails takes down no other, and starts again. One that fails before it runs would do so for ever. */
function* keepWatching(watchers: WatcherList) {
  let isRunning: boolean;
  function* start() {
    yield* fork(watchers);
    isRunning = true;
  }
  do {
    isRunning = false;
    try {
      yield* call(start);
      return;
    } catch (error) {
      Monitoring.captureException(error, { watchers: watchers.name });
    }
  } while (isRunning);
}

export function* watchLists(lists: WatcherList[]) {
  yield* all(lists.map((watchers) => call(keepWatching, watchers)));
}

/** One learner's workflows end with the session, and start anew for the next. */
export function* watchForEachLearner(lists: WatcherList[]) {
  for (;;) {
    const watching = yield* fork(watchLists, lists);
    yield* take(logoutActions.userDidLogout);
    yield* cancel(watching);
  }
}
