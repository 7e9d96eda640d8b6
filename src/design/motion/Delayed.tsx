import { type ReactNode, useEffect, useState } from 'react';

type DelayedProps = { fallback: ReactNode; ms?: number; children: ReactNode };

/** Shows something light first, so that the screen comes at once and what is heavy to draw follows. */
export function Delayed({ fallback, ms = 300, children }: DelayedProps) {
  const [isDue, setIsDue] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the wait is measured once
  useEffect(() => {
    const timer = setTimeout(() => setIsDue(true), ms);
    return () => clearTimeout(timer);
  }, []);
  return isDue ? children : fallback;
}
