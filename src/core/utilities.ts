export const uniqueId = () => crypto.randomUUID();

/** What an id stands for. Any text can come as an id: an empty map has no record of a "constructor". */
export const recordOf = <Entry>(records: Record<string, Entry>, id: string): Entry | undefined =>
  Object.hasOwn(records, id) ? records[id] : undefined;

/** Whether two pieces of plain data hold the same. */
export const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Applies `leaf` to everything that is neither a list nor a record, at every depth. Records that `isKept` stay whole. */
export function deepMap(
  value: unknown,
  leaf: (value: unknown) => unknown,
  isKept: (record: object) => boolean = () => false,
): unknown {
  if (Array.isArray(value)) return value.map((item) => deepMap(item, leaf, isKept));
  if (typeof value !== 'object' || value === null) return leaf(value);
  if (isKept(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, deepMap(item, leaf, isKept)]));
}

/** Availability dates carry no time zone: without the trailing "Z" they are read as local time. */
export function removeUtcOffset(date: string): string;
export function removeUtcOffset(date: string | null): string | null;
export function removeUtcOffset(date: string | null) {
  return date?.replace(/Z$/, '') ?? null;
}

/** Moves a copy of the date by calendar days in local time. */
export function addDays(date: Date, days: number): Date {
  const moved = new Date(date);
  moved.setDate(moved.getDate() + days);
  return moved;
}
