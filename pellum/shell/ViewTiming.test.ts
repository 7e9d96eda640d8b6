import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { SlideView } from '../slide/SlideView';
import { ViewTiming } from './ViewTiming';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('time in the background does not count', () => {
  const timing = new ViewTiming('session');
  const view = { id: 'a', options: {}, getTrackingTitle: () => undefined } as SlideView;
  timing.startTracking(view);
  vi.advanceTimersByTime(5000);
  timing.pauseTracking();
  vi.advanceTimersByTime(10_000);
  timing.resumeTracking();
  vi.advanceTimersByTime(3000);
  expect(timing.calculateDuration('a')).toBe(8000);
  expect(timing.calculateDuration('b')).toBe(-1);
});
