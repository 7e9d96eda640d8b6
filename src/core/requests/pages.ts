/**
 * Of what is gone, the back end may send `null`. That has filled its place on the page all the same: there, its neighbour
 * stands a second time.
 */
export function withoutGaps<Item>(items?: readonly (Item | null)[] | null): Item[] {
  const neighbour = items?.find(Boolean);
  return (items ?? []).flatMap((item) => item ?? neighbour ?? []);
}

/**
 * Puts a page at its place in the list, and drops what stood there and after it. When new items push an old one to the
 * next page, the list holds it twice. So its length still tells which page is next. Lists show `withoutRepeats`.
 */
export const withPage = <Item>(
  held: readonly Item[],
  page: number,
  pageSize: number,
  items: readonly Item[],
): Item[] => [...held.slice(0, (page - 1) * pageSize), ...withoutGaps(items)];

/** Each item once, at the place where it came first. */
export function withoutRepeats<Item extends { id: string | number }>(items: readonly Item[]): Item[] {
  const ids = new Set<Item['id']>();
  return items.filter(({ id }) => !ids.has(id) && ids.add(id));
}

/** The first page has been asked for anew. What the learner has seen behind it stays, unless some of that is gone. */
export function withNewBeginning<Item extends { id: string | number }>(
  held: readonly Item[],
  items: readonly Item[],
  totalCount: number,
): Item[] {
  const place = held.findLastIndex(({ id }) => id === items.at(-1)?.id);
  const behind = place < 0 ? [] : held.slice(place + 1);
  const all = withoutRepeats([...items, ...behind]);
  return behind.length && all.length <= totalCount ? all : [...items];
}
