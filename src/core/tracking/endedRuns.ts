import { recallList, remember } from '@/core/texts/remembered';
import type { AttemptRecord } from './records';

export type RunResult = Pick<AttemptRecord, 'attempt' | 'score' | 'successful'>;

const KEY = 'ended-runs';

/** Enough for the time until the back end no longer lists a run as open. */
const KEPT = 50;

/**
 * The results of the last runs that ended on this device, shared by all tabs. Without them a run could be continued and
 * end a second time: the back end may still list it as open, or another tab may still play it.
 */
export const endedRuns = {
  find: (id: string): RunResult | undefined => recallList<RunResult>(KEY).find(({ attempt }) => attempt === id),
  add({ attempt, score, successful }: RunResult): void {
    const others = recallList<RunResult>(KEY).filter((result) => result.attempt !== attempt);
    remember(KEY, JSON.stringify([...others, { attempt, score, successful }].slice(-KEPT)));
  },
};
