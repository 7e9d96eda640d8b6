/**
 * A time that has been. Many devices' clocks are wrong and put right later, and differ from the back end's at any time:
 * what was kept as past, or is said to have happened, and lies ahead is no time.
 */
export const pastTime = (time = 0): number | undefined => (time && time <= Date.now() ? time : undefined);
