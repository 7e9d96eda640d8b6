/*
 * Runs rounds of `Clock` on fake timers, so that minutes pass at once. The interval and
 * `performance.now()` have to move together, since the clock wakes by the one and measures by the
 * other.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Clock } from './Clock';

beforeEach(() => {
  vi.useFakeTimers();
  // Vitest calls the returned function after each test.
  return () => vi.useRealTimers();
});

test('a round stands still while it is paused, and lasts as long as its bonus', () => {
  const onEnd = vi.fn();
  const clock = new Clock(new AbortController().signal, vi.fn());
  clock.start(1000, onEnd);
  vi.advanceTimersByTime(600);
  clock.pause();
  vi.advanceTimersByTime(5000);
  expect(clock.timeLeft).toBe(400);
  clock.pause(false);
  clock.addTime(500);
  // 400 left and a bonus of 500 make 900, so 800 must not end the round.
  vi.advanceTimersByTime(800);
  expect(onEnd).not.toHaveBeenCalled();
  vi.advanceTimersByTime(5000);
  expect(onEnd).toHaveBeenCalledOnce();
});

test('a round that begins during a pause waits for its end, and ends with its slide', () => {
  const onEnd = vi.fn();
  const slide = new AbortController();
  const clock = new Clock(slide.signal, vi.fn());
  clock.pause();
  clock.start(1000, onEnd);
  vi.advanceTimersByTime(5000);
  clock.pause(false);
  vi.advanceTimersByTime(900);
  expect(onEnd).not.toHaveBeenCalled();
  // 900 of 1000 have passed; without the abort the next 900 would reach the end.
  slide.abort();
  vi.advanceTimersByTime(900);
  expect(onEnd).not.toHaveBeenCalled();
});

test('no time passes while the clock is held, however often', () => {
  const onEnd = vi.fn();
  let isHeld = false;
  const clock = new Clock(new AbortController().signal, vi.fn(), () => isHeld);
  clock.start(1000, onEnd);
  for (const held of [true, false, true, false]) {
    isHeld = held;
    vi.advanceTimersByTime(400);
  }
  // Two of the four stretches of 400 are held, so 800 of 1000 have passed.
  expect(clock.timeLeft).toBe(200);
  vi.advanceTimersByTime(200);
  expect(onEnd).toHaveBeenCalledOnce();
});

test('what never comes does not hold the clock for ever', () => {
  const onEnd = vi.fn();
  const clock = new Clock(new AbortController().signal, vi.fn(), () => true);
  clock.start(1000, onEnd);
  vi.advanceTimersByTime(120_000);
  expect(onEnd).not.toHaveBeenCalled();
  // The hold gives out after 180 seconds, and the round's own second then runs out well within
  // these 240.
  vi.advanceTimersByTime(120_000);
  expect(onEnd).toHaveBeenCalledOnce();
});
