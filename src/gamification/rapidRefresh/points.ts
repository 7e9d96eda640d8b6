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
