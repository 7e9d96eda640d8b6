/*
 * Runs `AiccRun` against a stubbed `fetch` and fake timers, so that minutes of asking pass at
 * once. The test follows one run from its first question through a lost connection to a result and
 * the end of the lesson, then builds new runs from what it kept.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AiccRun } from './run';

beforeEach(() => {
  vi.useFakeTimers();
  globalThis.__ = { slidedeck: { attempt: 'first' } } as typeof globalThis.__;
});
afterEach(() => {
  vi.useRealTimers();
  globalThis.__ = undefined;
});

test('the service is asked until the lesson ends, also when the line was gone as the slide was left', async () => {
  const lesson = new AbortController();
  const service = vi.fn(async () => new Response('error=0\nlesson_status=incomplete\nscore='));
  vi.stubGlobal('fetch', service);
  const run = new AiccRun(undefined, lesson.signal, 'https://example.com/aicc');
  await vi.advanceTimersByTimeAsync(0);
  service.mockRejectedValue(new Error('Offline'));
  run.close();
  // 20 seconds cover the question asked 300 ms after `close` and the next one ten seconds later.
  // Both fail, and the run must still ask on.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(run.progress.isOver).toBe(false);
  service.mockImplementation(async () => new Response('lesson_status=failed\nscore=40'));
  await vi.advanceTimersByTimeAsync(10_000);
  // A score of 40 becomes 0.4, and a failed lesson is over without being completed.
  expect(run.progress).toEqual({ score: 0.4, isCompleted: false, isOver: true });
  lesson.abort();
  // Counted after the abort: six more asking times pass, and none of them may add a call.
  const asked = service.mock.calls.length;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(service).toHaveBeenCalledTimes(asked);

  // The same attempt knows the result; the next one tries anew.
  const resumed = (attempt: string) => {
    globalThis.__ = { slidedeck: { attempt } } as typeof globalThis.__;
    // No service is given here, so these runs send nothing and show only what they resumed.
    const { session, progress } = new AiccRun(run.kept, lesson.signal, undefined);
    return [session === run.session, progress.isOver];
  };
  expect(['first', 'second'].map(resumed)).toEqual([
    [true, true],
    [false, false],
  ]);
});
