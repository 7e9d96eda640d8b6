import { type ReactNode, startTransition, useEffect, useState } from 'react';
import { appConfig } from '@/core/config/appConfig';

type DelayedProps = {
  fallback: ReactNode;
  ms?: number;
  /** Under it the browser's performance tools show the wait, outside production. */
  name?: string;
  children: ReactNode;
};

/** Returns what ends the measurement. */
function measure(name?: string): () => void {
  if (!name || appConfig.NODE_ENV === 'production') return () => undefined;
  const start = performance.mark(`${name}_start`).startTime;
  return () => {
    performance.mark(`${name}_end`);
    performance.measure(`${name}_suspended`, { start });
  };
}

/** Shows something light first, so that the screen comes at once and what is heavy to draw follows. */
export function Delayed({ fallback, ms = 300, name, children }: DelayedProps) {
  const [isDue, setIsDue] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the wait is measured once
  useEffect(() => {
    const endMeasurement = measure(name);
    const timer = setTimeout(() => {
      endMeasurement();
      // Drawn bit by bit, between the frames.
      startTransition(() => setIsDue(true));
    }, ms);
    return () => clearTimeout(timer);
  }, []);
  return isDue ? children : fallback;
}
