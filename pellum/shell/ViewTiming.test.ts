/*
 * Checks that ViewTiming counts only the time a slide is in view, on a fake clock that moves
 * Date.now along with the timers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { SlideView } from '../slide/SlideView';
import { ViewTiming } from './ViewTiming';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const view = { id: 'a', options: {}, getTrackingTitle: () => undefined } as SlideView;

test('time in the background does not count', () => {
  const timing = new ViewTiming('session');
  timing.startTracking(view);
  vi.advanceTimersByTime(5000);
  timing.pauseTracking();
  vi.advanceTimersByTime(10_000);
  timing.resumeTracking();
  vi.advanceTimersByTime(3000);
  // 5000 ms before the pause and 3000 after it; the 10,000 between belong to no segment.
  expect(timing.calculateDuration('a')).toBe(8000);
  expect(timing.calculateDuration('b')).toBe(-1);
});

test('a lesson that opens in a hidden tab is timed once, from when it is seen', () => {
  // Mocked before ViewTiming is built, because it reads document.hidden on construction.
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  const timing = new ViewTiming('session');
  timing.startTracking(view);
  vi.advanceTimersByTime(10_000);
  timing.resumeTracking();
  // The second call finds a segment still open and adds none, or the 2000 ms would count twice.
  timing.resumeTracking();
  vi.advanceTimersByTime(2000);
  timing.pauseTracking();
  vi.advanceTimersByTime(5000);
  // The segment has its end already, and a later pause doesn't move it.
  timing.pauseTracking();
  expect(timing.calculateDuration('a')).toBe(2000);
});
