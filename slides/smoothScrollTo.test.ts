/*
 * Checks on a fake clock that a scroll ends and calls back once, whether or not the target can be
 * reached.
 */
import { expect, test, vi } from 'vitest';
import { smoothScrollTo } from './smoothScrollTo';

test.each([
  ['within reach', 1000],
  ['beyond the scroll range', 50],
])('scrolling to a target %s ends and calls back', (_, range) => {
  vi.useFakeTimers();
  let top = 0;
  const element = {
    scrollLeft: 0,
    get scrollTop() {
      return top;
    },
    // Limits the position as a browser does: with a range of 50 it never gets to 300.
    set scrollTop(value) {
      top = Math.min(value, range);
    },
  };
  const arrived = vi.fn();
  // Makes a frame a 16 ms timer that the fake clock can advance. The 200 ms are over at the frame
  // at 208 ms, and the callback follows one frame later, at 224 ms.
  vi.stubGlobal('requestAnimationFrame', (frame: () => void) => setTimeout(frame, 16));
  smoothScrollTo(element, 'vertical', 300, 200, arrived);
  vi.advanceTimersByTime(100);
  expect(arrived).not.toHaveBeenCalled();
  vi.advanceTimersByTime(200);
  expect(arrived).toHaveBeenCalledOnce();
  expect(top).toBe(Math.min(300, range));
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
