/*
 * Runs the watchers on a bare saga channel, without a store, and checks that a failure, a sign-out
 * or an endless loop stops only what it should. `start` returns once the saga waits for an action,
 * so a test can `put` at once. Failures are read from the spied `captureException`.
 */
import { runSaga, stdChannel } from 'redux-saga';
import { expect, test, vi } from 'vitest';
import type { WatcherList } from '@/core/feature';
import { Monitoring } from '@/core/monitoring/monitoring';
import { type Action, actionCreator } from '@/core/store/actions';
import { call, delay, fork, take, takeEvery } from '@/core/store/effects';
import { logoutActions } from '@/session/logout/actions';
import { watchForEachLearner, watchLists } from './watchLists';

const load = actionCreator('LOAD', (id: string) => id);

function start(saga: (lists: WatcherList[]) => Generator, ...lists: WatcherList[]) {
  const channel = stdChannel<Action>();
  runSaga({ channel }, saga, lists);
  return { put: (action: Action) => channel.put(action) };
}

test('a list that fails ends no other and starts again; one that cannot start is tried once', () => {
  const report = vi.spyOn(Monitoring, 'captureException').mockReturnValue();
  const loaded: string[] = [];
  // A plain function, which throws when called, before there is a generator to run.
  const broken = vi.fn(() => {
    throw new Error('cannot start');
  });
  const { put } = start(watchLists, broken, function* () {
    for (;;) {
      const { payload } = yield* take(load);
      // `b` ends the list and is lost. The loop puts `c` without a pause, so the list must already
      // be listening again by then.
      if (payload === 'b') throw new Error('list');
      loaded.push(payload);
    }
  });
  for (const id of ['a', 'b', 'c']) put(load(id));
  expect(loaded).toEqual(['a', 'c']);
  expect(broken).toHaveBeenCalledTimes(1);
  expect(report.mock.calls.map(([error]) => (error as Error).message)).toEqual(['cannot start', 'list']);
});

test('what one learner began does not go on for the next, who finds everything running', async () => {
  vi.useFakeTimers();
  const loaded: string[] = [];
  const { put } = start(watchForEachLearner, function* () {
    yield* takeEvery(load, function* ({ payload }) {
      // Keeps the load for Ada unfinished while she signs out. After 100 ms both loads would be
      // due, and only Ben's may arrive.
      yield* delay(100);
      loaded.push(payload);
    });
  });
  put(load('for Ada'));
  put(logoutActions.userDidLogout());
  put(load('for Ben'));
  await vi.advanceTimersByTimeAsync(100);
  vi.useRealTimers();
  expect(loaded).toEqual(['for Ben']);
});

test('what never pauses ends with its name, and all others go on', () => {
  const report = vi.spyOn(Monitoring, 'captureException').mockReturnValue();
  const loaded: string[] = [];
  function* endlessWorkflow() {
    // A `call` that returns no promise resumes at once, so this loop never gives control back by
    // itself, and `put` would not return unless it were ended.
    for (;;) yield* call(() => undefined);
  }
  function* endlessList() {
    for (;;) yield* fork(() => undefined);
  }
  // The endless list comes first, so the second one gets its turn only if the first is stopped.
  const { put } = start(watchLists, endlessList, function* () {
    // Listens to the same action ahead of the watcher that records it, so `a` in `loaded` shows
    // that the loop held up no other.
    yield* takeEvery(load, endlessWorkflow);
    yield* takeEvery(load, ({ payload }) => void loaded.push(payload));
  });
  put(load('a'));
  expect(loaded).toEqual(['a']);
  // The function names are part of the report, so renaming either generator breaks this.
  expect(report.mock.calls.map(([, details]) => details)).toEqual([
    { watchers: 'endlessList' },
    { workflow: 'endlessWorkflow', action: 'LOAD' },
  ]);
});
