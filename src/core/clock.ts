/**
 * A time that has been. Many devices' clocks are wrong and put right later, and differ from the back end's at any time:
 * what was kept as past, or is said to have happened, and lies ahead is no time.
 */
export const pastTime = (time = 0): number | undefined => (time && time <= Date.now() ? time : undefined);

/**
 * The day that a text names, in the learner's own calendar: it is the same day wherever they are. Some come with a time and
 * a zone, which say nothing of it.
 */
export const readDay = (date: string): Date => new Date(`${date.slice(0, 'yyyy-mm-dd'.length)}T00:00`);

/** Whether something was done less than so many milliseconds ago. `performance.now()` stands still while a phone sleeps. */
export const isRecent = (time: number, span: number): boolean => Date.now() - (pastTime(time) ?? 0) < span;
