/** How long a busy device may let something wait, in milliseconds. */
const LONGEST_WAIT = 1000;

/** Older phones don't tell when they are idle. */
export function whenIdle(run: () => unknown): void {
  if ('requestIdleCallback' in window) requestIdleCallback(run, { timeout: LONGEST_WAIT });
  else setTimeout(run, LONGEST_WAIT);
}
