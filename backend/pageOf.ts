import type { Context } from 'hono';

/** One page of a list. The first has the number 1. */
export const partOf = <Item>(items: Item[], page: number, pageSize: number) => ({
  items: items.slice((page - 1) * pageSize, page * pageSize),
  totalCount: items.length,
});

/** The page that a request asks for, by the names that it calls page and size. */
export function pageOf<Item>(c: Context, items: Item[], page = 'page', pageSize = 'pageSize') {
  const [number = 1, size = 25] = [page, pageSize].map((name) => Number(c.req.query(name) ?? Number.NaN) || undefined);
  return partOf(items, number, size);
}
