import { useEffect, useState } from 'react';
import { isRecent } from '@/core/clock';
import { AppEventBus } from '@/core/eventBus';

/** The longest delay that `setTimeout` takes, about 25 days. */
const LONGEST_TIMER = 2 ** 31 - 1;

/** No text tells a difference of less, in milliseconds. */
const SHORT = 30_000;

/**
 * The current time. The component renders again when one of these moments has passed, and when the learner comes back to the
 * app after a while.
 */
export function useNow(...moments: (Date | undefined)[]): number {
  const [now, setNow] = useState(Date.now);
  const next = Math.min(...moments.flatMap((moment) => (moment && moment.getTime() >= now ? moment.getTime() : [])));
  // biome-ignore lint/correctness/useExhaustiveDependencies: `now` restarts the timer
  useEffect(() => {
    if (next === Number.POSITIVE_INFINITY) return;
    // When the timer ends before the moment, `now` changes and the next one starts.
    const timer = setTimeout(() => setNow(Date.now()), Math.min(next + 1 - Date.now(), LONGEST_TIMER));
    return () => clearTimeout(timer);
  }, [next, now]);
  useEffect(() => {
    const renew = () => setNow((known) => (isRecent(known, SHORT) ? known : Date.now()));
    // The screen may have been kept while the learner was elsewhere.
    renew();
    return AppEventBus.on('resume-tracking', renew);
  }, []);
  return now;
}
