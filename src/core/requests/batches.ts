import type { RequestData } from './encoding';

/** The ids of a question stand in its address, and servers refuse one above 8 kB. */
const MOST_IDS = 100;

export const inBatches = <Id>(ids: readonly Id[], size = MOST_IDS): Id[][] =>
  Array.from({ length: Math.ceil(ids.length / size) }, (_, index) => ids.slice(index * size, (index + 1) * size));

type ListReply = { items: unknown[]; totalCount?: number };

const isList = (reply: unknown): reply is ListReply => Array.isArray((reply as Partial<ListReply> | null)?.items);

/** Lists follow each other, in a reply as in its `items`; other records lie in each other. What is `null` brings nothing. */
function joined(one: unknown, next: unknown): unknown {
  if (!one || !next) return one ?? next;
  if (Array.isArray(one) && Array.isArray(next)) return [...one, ...next];
  if (!isList(one) || !isList(next)) return { ...one, ...next };
  const totalCount = one.totalCount !== undefined && { totalCount: one.totalCount + (next.totalCount ?? 0) };
  return { ...one, ...next, items: [...one.items, ...next.items], ...totalCount };
}

/** A caller with more ids than one address can name gets one reply all the same. It fails with the first that fails. */
export async function askInBatches(
  data: RequestData | undefined,
  ask: (data?: RequestData) => Promise<unknown>,
): Promise<unknown> {
  const isLong = ([, value]: [string, unknown]) => Array.isArray(value) && value.length > MOST_IDS;
  const [name, ids] = Object.entries(data ?? {}).find(isLong) ?? [];
  if (!name) return ask(data);
  const replies = await Promise.all(inBatches(ids as unknown[]).map((batch) => ask({ ...data, [name]: batch })));
  return replies.reduce(joined);
}
