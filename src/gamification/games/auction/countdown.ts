/*
 * Reckons the time between two moments in milliseconds, writes it out and provides the clock to
 * reckon with. Whether an auction is over is judged by the same rounded seconds that are shown, so
 * one with 999 ms left already is.
 */
import { useEffect, useState } from 'react';
import type { Prize } from '../state';

export type Duration = { hours: number; minutes: number; seconds: number };

/** In whole seconds; never less than none. */
export function getCountdownDuration(now: number, end: number): Duration {
  // `Math.max` passes NaN on, and `|| 0` turns it into 0. With 3725 seconds left, the result is 1
  // h 2 min 5 s.
  const left = Math.max(0, Math.floor((end - now) / 1000)) || 0;
  return { hours: Math.floor(left / 3600), minutes: Math.floor(left / 60) % 60, seconds: left % 60 };
}

export const twoDigits = (value: number) => String(value).padStart(2, '0');

export const formatCountdown = ({ hours, minutes, seconds }: Duration) =>
  [hours, minutes, seconds].map(twoDigits).join(':');

export const hasExpired = ({ hours, minutes, seconds }: Duration) => hours + minutes + seconds === 0;

export const isOver = (prize: Prize | undefined, now: number) =>
  hasExpired(getCountdownDuration(now, Date.parse(prize?.end ?? '')));

/** The time, each second anew while it counts. */
export function useClock(counts = true): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    // Without counting, the last time stands still.
    if (!counts) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [counts]);
  return now;
}
