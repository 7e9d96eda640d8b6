type Page<Item> = { items: readonly Item[]; totalCount: number };

/**
 * Puts a page at its place in the list, and drops what stood there and after it. The list's length tells which page is
 * next: where new items push an old one to the next page, it stands there twice, and where some of a page are gone, or
 * all, the last item before fills their places. Lists show `withoutRepeats`.
 */
export function withPage<Item>(held: readonly Item[], page: number, pageSize: number, reply: Page<Item>): Item[] {
  const { items, totalCount } = reply;
  const before = (page - 1) * pageSize;
  const gone = Math.min(pageSize, totalCount - before) - items.length;
  const all = [...held.slice(0, before), ...items];
  const fillers = all.slice(-1).flatMap((last) => Array.from({ length: gone }, () => last));
  return [...all, ...fillers];
}

/** Each item once, at the place where it came first. */
export function withoutRepeats<Item extends { id: string | number }>(items: readonly Item[]): Item[] {
  const ids = new Set<Item['id']>();
  return items.filter(({ id }) => !ids.has(id) && ids.add(id));
}

/** How far a list has been read to which others add while they delete from it, newest first. */
export type Reading = {
  nextPage: number;
  /** How many there were when the last page came. */
  count: number;
  /** Some are gone, and what follows has moved up. So the next page has to hold one that is known, or there is a gap. */
  mustMeet?: boolean;
  /** The page behind the next one held none. */
  isGoingBack?: boolean;
};

export const begun: Reading = { nextPage: 1, count: 0 };

export const hasNextPage = ({ nextPage, count, mustMeet }: Reading, pageSize: number): boolean =>
  mustMeet || (nextPage - 1) * pageSize < count;

/** Puts a page where it belongs among what the learner has seen, which stays. Nothing is left out, and nothing comes twice. */
export function readPage<Item extends { id: string | number }>(
  held: readonly Item[],
  reading: Reading,
  page: number,
  pageSize: number,
  { items, totalCount: count }: Page<Item>,
): { items: Item[]; reading: Reading } {
  const ids = new Set(items.map(({ id }) => id));
  const first = held.findIndex(({ id }) => ids.has(id));
  const hasMet = first >= 0;
  const added = page === 1 && hasMet ? items.findIndex(({ id }) => id === held[first]?.id) : 0;
  const mustMeet = reading.mustMeet || count < reading.count + added;
  if (page > 1 && mustMeet && !hasMet)
    return { items: [...held], reading: { nextPage: page - 1, count, mustMeet, isGoingBack: true } };

  const isEndKnown = !hasMet || (reading.isGoingBack && page === reading.nextPage);
  const behind = isEndKnown ? [] : held.slice(held.findLastIndex(({ id }) => ids.has(id)) + 1);
  const before = page === 1 ? [] : held.slice(0, hasMet ? first : undefined);
  const all = [...before, ...items, ...behind];
  if (!behind.length) return { items: all, reading: { nextPage: page + 1, count } };
  if (mustMeet)
    return { items: all, reading: { nextPage: page + Math.ceil(behind.length / pageSize), count, mustMeet } };
  const isWhole = page === 1 && all.length >= count;
  const pagesBehind = isWhole ? Math.ceil(count / pageSize) : Math.floor(behind.length / pageSize);
  return { items: all, reading: { nextPage: page + 1 + pagesBehind, count } };
}
