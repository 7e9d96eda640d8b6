/**
 * A page has its place, also when it comes twice. An item that moved on to the next page meanwhile is in both: the count
 * still tells which page is next, and lists show it once.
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
