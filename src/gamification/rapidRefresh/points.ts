import type { PlayerInteraction } from '@slides/messages';
import { listOf } from '@slides/utilities';

/** Half of the points are for knowing, and the other half for being quick. */
const POINTS = 100;
/** In milliseconds. Whoever takes longer gets nothing for speed. */
const SLOW = 20_000;

type Answer = { correct?: boolean | null; duration?: number };

/** What the app shows after a session, and what the ranking counts. A duration of -1 was not measured. */
export function countPoints(answers: Answer[]): number {
  return answers
    .filter(({ correct }) => correct)
    .reduce((sum, { duration = -1 }) => {
      const speed = duration < 0 ? 0 : Math.max(0, 1 - duration / SLOW);
      return sum + POINTS + Math.round(POINTS * speed);
    }, 0);
}

const POINTS_PER_STATEMENT = 1000;

export function isPerfectGame({ game, score, slideData }: Partial<PlayerInteraction>): boolean {
  const statements = listOf(slideData?.statements as unknown[]).length;
  const total = typeof score === 'object' ? (score.total ?? 0) : 0;
  return game === 'game-true-or-false' && statements > 0 && total >= statements * POINTS_PER_STATEMENT;
}
