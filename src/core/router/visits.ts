const done = new WeakMap<object, Set<string>>();

/**
 * Whether something is done for the first time since the learner came to the address. What a screen does as it loads is
 * done again whenever the line is back: most of it is welcome then, some isn't, such as what takes a list away
 * while it loads.
 */
export function isFirstInVisit(deed: string): boolean {
  const { location } = __router.getHistory();
  const deeds = done.get(location) ?? new Set();
  done.set(location, deeds);
  return !deeds.has(deed) && Boolean(deeds.add(deed));
}
