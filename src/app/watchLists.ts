import { multicastChannel, runSaga } from 'redux-saga';
import type { WatcherList } from '@/core/feature';
import { Monitoring } from '@/core/monitoring/monitoring';
import { giveUpWaiting } from '@/core/requests/requestSession';
import type { Action } from '@/core/store/actions';
import { __store } from '@/core/store/createAppStore';
import { all, call, cancel, fork, take, takeEvery } from '@/core/store/effects';
import { logoutActions } from '@/session/logout/actions';
import { featureArrived } from './featureSlices';

/**
 * Restarts a list of workflows that has failed, without ending the others. One that fails at its very start is given
 * up, since it would fail for ever.
 */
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

const isAny = (_action: Action) => true;

/** Workflows that have come late hear first what they have missed. */
function* watchLate({ payload: { code, missed } }: ReturnType<typeof featureArrived>) {
  if (!code.watchers) return;
  const channel = multicastChannel<Action>();
  const watching = runSaga({ ...__store, channel }, watchLists, code.watchers);
  try {
    for (const action of missed) channel.put(action);
    for (;;) channel.put(yield* take(isAny));
  } finally {
    watching.cancel();
  }
}

function* watch(lists: WatcherList[]) {
  yield* takeEvery(featureArrived, watchLate);
  yield* call(watchLists, [...lists]);
}

/** One learner's workflows end with the session, and start anew for the next. */
export function* watchForEachLearner(lists: WatcherList[]) {
  for (;;) {
    const watching = yield* fork(watch, lists);
    yield* take(logoutActions.userDidLogout);
    yield* cancel(watching);
    giveUpWaiting();
  }
}
