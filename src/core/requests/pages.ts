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

/** The first page has been asked for anew. What the learner has seen behind it stays, unless some of that is gone. */
export function withNewBeginning<Item extends { id: string | number }>(
  held: readonly Item[],
  pageSize: number,
  reply: Page<Item>,
): Item[] {
  const { items, totalCount } = reply;
  const place = held.findLastIndex(({ id }) => id === items.at(-1)?.id);
  const behind = place < 0 ? [] : held.slice(place + 1);
  const all = withoutRepeats([...items, ...behind]);
  return behind.length && all.length <= totalCount ? all : withPage([], 1, pageSize, reply);
}
