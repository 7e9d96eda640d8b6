import { runSaga, stdChannel } from 'redux-saga';
import { onTestFinished } from 'vitest';
import type { WatcherList } from '@/core/feature';
import type { Action } from '@/core/store/actions';

type Surroundings = { dispatch?: (action: Action) => unknown; getState?: () => unknown };

/**
 * Runs a list of workflows until the test ends, and gives what tells it of an action. A workflow is tested through its
 * list: so the test also finds out when nobody starts it any more.
 */
export function startWatchers(watchers: WatcherList, surroundings: Surroundings): (action: Action) => void {
  const channel = stdChannel<Action>();
  const running = runSaga({ ...surroundings, channel }, watchers);
  onTestFinished(() => running.cancel());
  return (action) => channel.put(action);
}
