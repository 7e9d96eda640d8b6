/*
 * Runs the root saga and the lists of watchers against a bare channel, without a real store. One
 * test gathers the load actions from the action files and checks that each is listened for, and
 * not twice; the other checks that no list of watchers blocks.
 */
import { runSaga, stdChannel } from 'redux-saga';
import { expect, onTestFinished, test, vi } from 'vitest';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { Action } from '@/core/store/actions';
import { featureWatchers, loadLateFeatures } from './loadFeatures';
import { initialRootState } from './rootReducer';
import { lastingWorkflows, rootSaga } from './rootSaga';

await loadLateFeatures();

/** Steps of other workflows, which make the request themselves. */
const carriedOutInPlace = ['FETCH_DAILY_REWARD', 'EXCHANGE_SSO_TOKEN', 'RESET_LOST_PASSWORD_LOGIN'];

const features = import.meta.glob<Record<string, Record<string, { type: string }>>>('../**/actions.ts', {
  eager: true,
});

/**
 * A load is an action whose group also holds its name with Success and with Failure added.
 */
const allLoads = Object.values(features)
  .flatMap((exported) => Object.values(exported))
  .flatMap((actions) =>
    Object.entries(actions)
      .filter(([name]) => ['Success', 'Failure'].every((outcome) => Object.hasOwn(actions, name + outcome)))
      .map(([, { type }]) => type),
  );

test('whoever asks for a load is heard, by one workflow', async () => {
  const channel = stdChannel<Action>();
  const takers: ((action: Action) => boolean)[] = [];
  const { take } = channel;
  // Notes the matcher of each waiting take and then passes it on, so the workflows run as usual
  // while the test learns what they listen for.
  channel.take = (taker, matches) => {
    if (matches) takers.push(matches);
    take(taker, matches);
  };
  const report = vi.spyOn(Monitoring, 'captureException').mockReturnValue();
  const running = runSaga({ channel, dispatch: vi.fn(), getState: initialRootState }, rootSaga);
  onTestFinished(() => running.cancel());
  await Promise.resolve();

  const unheard = allLoads.filter((type) => !takers.some((matches) => matches({ type, payload: {} })));
  expect(allLoads).toContain('FETCH_SYNC_COURSE');
  // Equality works both ways: an exception that gains a listener has to leave the list.
  expect(unheard).toEqual(carriedOutInPlace);

  // Requests never settle, so a workflow that awaits one stays there while the other loads are
  // sent.
  vi.stubGlobal('fetch', () => new Promise(() => undefined));
  for (const type of allLoads) channel.put({ type, payload: {} });
  const twice = report.mock.calls.map(([error]) => String(error)).filter((text) => text.includes('inSteps'));
  expect(twice).toEqual([]);
});

test('every list of workflows reaches its end at once: below a step that waits, nothing would be heard', () => {
  vi.stubGlobal('fetch', () => new Promise(() => undefined));
  const waiting = [...lastingWorkflows, ...featureWatchers].filter((watchers) => {
    let isThrough = false;
    const running = runSaga({ channel: stdChannel(), dispatch: vi.fn(), getState: initialRootState }, function* () {
      yield* watchers();
      isThrough = true;
    });
    // The flag is read without awaiting anything, so a list that blocks even briefly counts as
    // waiting.
    running.cancel();
    return !isThrough;
  });
  expect(waiting.map(({ name }) => name)).toEqual([]);
});
