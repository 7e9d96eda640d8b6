import { recall, remember } from '@/core/texts/remembered';
import type { AttemptRecord } from './records';

export type RunResult = Pick<AttemptRecord, 'attempt' | 'score' | 'successful'>;

const KEY = 'ended-runs';

/** Back ends take a while to forget a run that has ended. */
const KEPT = 50;

function read(): RunResult[] {
  try {
    const results = JSON.parse(recall(KEY) ?? '[]');
    return Array.isArray(results) ? results : [];
  } catch {
    return [];
  }
}

/**
 * The results of the last runs that ended on this device, in whichever tab. They outlast their records, which leave the
 * queue: what still waits there, or an open attempt in the back end's reply, would begin the same run again.
 */
export const endedRuns = {
  find: (id: string): RunResult | undefined => read().find(({ attempt }) => attempt === id),
  add({ attempt, score, successful }: RunResult): void {
    const others = read().filter((result) => result.attempt !== attempt);
    remember(KEY, JSON.stringify([...others, { attempt, score, successful }].slice(-KEPT)));
  },
};
