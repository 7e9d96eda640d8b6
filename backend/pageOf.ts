import type { Context } from 'hono';

/** The part of a list that a request asks for, by the names that it calls page and size. */
export function pageOf<Item>(c: Context, items: Item[], page = 'page', pageSize = 'pageSize') {
  const [number = 1, size = 25] = [page, pageSize].map((name) => Number(c.req.query(name) ?? Number.NaN) || undefined);
  return { items: items.slice((number - 1) * size, number * size), totalCount: items.length };
}
