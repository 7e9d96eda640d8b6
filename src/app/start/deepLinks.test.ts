/*
 * Plays a phone whose link service answers as each test decides, and checks which path reaches the
 * router's `enter` and whether the start falls back. `startWith` sets up device and router, then
 * runs the real `startDeepLinks`. The module is loaded once, so the link it followed last is
 * remembered from one test to the next.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring } from '@/core/monitoring/monitoring';
import { fakeDevice } from '@/core/testing/fakeDevice';

const enter = vi.fn();
vi.stubGlobal('__ENV__', { WEB: 'https://learn.example', APP_LINK_HOSTS: ['staging.example'], NODE_ENV: 'test' });
/**
 * A static import would run before the stub above, wherever it stood.
 */
const { startDeepLinks } = await import('./deepLinks');

beforeEach(() => {
  enter.mockClear();
});

/** Starts the app on a phone whose deep-link service answers so. Returns what the start did instead of following it. */
async function startWith(initSession: () => Promise<unknown>) {
  fakeDevice({ Branch: { setDebug: () => undefined, initSession } });
  vi.stubGlobal('__router', { enter });
  const fallback = vi.fn();
  await startDeepLinks({ fallback });
  return fallback;
}

test.each([
  [{ '+non_branch_link': 'ks://course/5' }, 'course/5'],
  [{ '+non_branch_link': 'https://learn.example/lesson/7?x=1' }, 'lesson/7?x=1'],
  [{ '+non_branch_link': 'https://staging.example/home' }, 'home'],
  [{ '+non_branch_link': 'https://other.example/learn.example/home' }, undefined],
  [{ '+clicked_branch_link': true, $deeplink_path: '/home' }, '/home'],
])('the link %j opens %j', async (data, path) => {
  expect(await startWith(async () => data)).not.toHaveBeenCalled();
  expect(enter).toHaveBeenCalledExactlyOnceWith(path, true);
});

// The last column is the event that is reported. `Warning` in the `error` field of a rejected
// record goes to the console instead.
test.each([
  ['no link', async () => null, undefined],
  ['a start without a click', async () => ({ '+clicked_branch_link': false }), undefined],
  ['a warning', () => Promise.reject({ error: 'Warning. Session initialization already happened.' }), undefined],
  ['a failure', () => Promise.reject(new Error('gone')), 'Branch device: link error'],
])('after %s the app opens its own address', async (_, initSession, event) => {
  const report = vi.spyOn(Monitoring, 'captureEvent').mockImplementation(() => undefined);
  expect(await startWith(initSession)).toHaveBeenCalledOnce();
  expect(report.mock.calls.map(([name]) => name)).toEqual(event ? [event] : []);
});

test('a start waits three seconds for the link, which is followed later while the learner has done nothing', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  for (const hasBegun of [false, true]) {
    enter.mockClear();
    let answer: (data: object) => void = () => undefined;
    const started = startWith(
      () =>
        new Promise((done) => {
          answer = done;
        }),
    );
    // Awaiting `started` any earlier would hang, as the fake clock moves only here.
    await vi.advanceTimersByTimeAsync(3000);
    expect(await started).toHaveBeenCalledOnce();
    if (hasBegun) window.dispatchEvent(new Event('pointerdown'));
    // Each round needs a link of its own: the one followed last is skipped anyway, so the second
    // round would pass even without the `pointerdown`.
    answer({ '+non_branch_link': `ks://course/${hasBegun}` });
    await vi.advanceTimersByTimeAsync(0);
    expect(enter).toHaveBeenCalledTimes(hasBegun ? 0 : 1);
  }
});

test('a link that is tapped while the app is open is followed once for each tap', async () => {
  const initSession = vi.fn(async (): Promise<object> => ({ '+clicked_branch_link': false }));
  await startWith(initSession);
  // Row two repeats the link without a `pause`, so it is still remembered and skipped. In row
  // three the `pause` has cleared it.
  for (const [link, opened, wasLeft] of [
    ['ks://course/5', ['course/5', false], true],
    ['ks://course/5', undefined, false],
    ['ks://course/5', ['course/5', false], true],
    ['https://other.example/', undefined, true],
  ] as const) {
    enter.mockClear();
    initSession.mockResolvedValue({ '+non_branch_link': link });
    if (wasLeft) AppEventBus.emit('pause');
    AppEventBus.emit('resume');
    await vi.waitFor(() => expect(initSession).toHaveResolved());
    // A timer fires after the waiting promise callbacks, so a link not followed by now won't be.
    await new Promise((done) => setTimeout(done));
    expect(enter.mock.calls).toEqual(opened ? [opened] : []);
  }
});
