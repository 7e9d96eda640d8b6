/**
 * Puts a page at its place in the list, and drops what stood there and after it. When new items push an old one to the
 * next page, the list holds it twice. So its length still tells which page is next. Lists show `withoutRepeats`.
 */
export const withPage = <Item>(
  held: readonly Item[],
  page: number,
  pageSize: number,
  items: readonly Item[],
): Item[] => [...held.slice(0, (page - 1) * pageSize), ...items];

/** Each item once, at the place where it came first. */
export function withoutRepeats<Item extends { id: string | number }>(items: readonly Item[]): Item[] {
  const ids = new Set<Item['id']>();
  return items.filter(({ id }) => !ids.has(id) && ids.add(id));
}
