import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { retryPromise } from './lazyWithRetry';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a load is tried three times, half a second apart, and then fails with its last error', async () => {
  const load = vi.fn(async () => Promise.reject(new Error(`failure ${load.mock.calls.length}`)));
  const result = expect(retryPromise(load)).rejects.toThrow('failure 3');
  await vi.advanceTimersByTimeAsync(999);
  expect(load).toHaveBeenCalledTimes(2);
  await vi.runAllTimersAsync();
  await result;
  expect(load).toHaveBeenCalledTimes(3);
});

test('a failure that will not pass is not tried again', async () => {
  const load = vi.fn().mockRejectedValue(new Error('gone'));
  await expect(retryPromise(load, { errorFilter: () => false })).rejects.toThrow('gone');
  expect(load).toHaveBeenCalledOnce();
});
