/*
 * Plays a dead and a slow phone line on a faked clock. Requests come from `send`, while the
 * stubbed `fetch` serves the question that `lineWatch` puts to the line. Both follow `isDead`, and
 * `isOnline` keeps what `lineWatch` dispatches to the store.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { __store } from '@/core/store/createAppStore';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { lineWatch } from './lineWatch';

let isOnline: boolean;
let isDead: boolean;

/** A request hangs on a dead line, as it does on phones; only the question to the line itself ends. */
const send = () => (isDead ? new Promise<Response>(() => {}) : Promise.resolve(new Response()));

beforeEach(() => {
  vi.useFakeTimers();
  fakeDevice({ navigator: { userAgent: '', onLine: true } });
  vi.stubGlobal('fetch', async () => {
    if (isDead) throw new TypeError('Timeout');
    // Even a refusal proves that data comes, so a 401 counts as a sign of life.
    return new Response(null, { status: 401 });
  });
  isOnline = true;
  isDead = true;
  Object.assign(__store, {
    getState: () => ({ config: { isOnline } }),
    dispatch({ payload }: { payload: { online: boolean } }) {
      isOnline = payload.online;
    },
  });
});

test('a phone that gets no data goes on as without a connection until something arrives', async () => {
  const request = lineWatch.awaitReply(send).catch(({ message }) => message);
  await vi.advanceTimersByTimeAsync(9000);
  expect(isOnline).toBe(true);
  await vi.advanceTimersByTimeAsync(2000);
  expect(await request).toMatch(/^Failed to fetch/);
  expect(isOnline).toBe(false);
  // The line was asked at 10 s and is asked again 3 s later. The clock stands at 11 s here and
  // reaches 14 s below.
  isDead = false;
  await vi.advanceTimersByTimeAsync(3000);
  expect(isOnline).toBe(true);
});

test('a slow line is not taken for a dead one while something else arrives', async () => {
  lineWatch.awaitReply(send).catch(() => undefined);
  // When patience ends at 10 s, the last sign is one second old. That is within the pause of
  // three, so the line isn't even asked.
  for (let second = 0; second < 30; second++) {
    await vi.advanceTimersByTimeAsync(1000);
    lineWatch.hear();
    expect(isOnline).toBe(true);
  }
});
