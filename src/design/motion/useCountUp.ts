/*
 * Redraws a rounded number on each animation frame until the second is over, or returns the value
 * at once for less motion.
 */
import { useEffect, useState } from 'react';
import { wantsLessMotion } from './lessMotion';

/** Counts from 0 up to the value in a second, after `delay` milliseconds. */
export function useCountUp(value: number, delay: number): number {
  const [isStill] = useState(wantsLessMotion);
  const [count, setCount] = useState(0);
  useEffect(() => {
    if (isStill) return;
    const start = performance.now() + delay;
    let frame = requestAnimationFrame(function step(now) {
      const share = Math.min(1, Math.max(0, (now - start) / 1000));
      // Fast first, then slower: for 80, half the time gives 80 * (1 - 0.125) = 70.
      setCount(Math.round(value * (1 - (1 - share) ** 3)));
      if (share < 1) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [value, delay, isStill]);
  return isStill ? value : count;
}
