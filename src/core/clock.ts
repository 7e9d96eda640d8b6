/**
 * A time that has been. Many devices' clocks are wrong and put right later, and differ from the back end's at any time:
 * what was kept as past, or is said to have happened, and lies ahead is no time.
 */
export const pastTime = (time = 0): number | undefined => (time && time <= Date.now() ? time : undefined);

/** Whether something was done less than so many milliseconds ago. `performance.now()` stands still while a phone sleeps. */
export const isRecent = (time: number, span: number): boolean => Date.now() - (pastTime(time) ?? 0) < span;
