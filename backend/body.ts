import type { Context } from 'hono';
import { refusal } from './refusal';

export type Check<Value> = (value: unknown) => value is Value;

/** The body of a request. One that is not what the path expects is refused. */
export async function readBody<Body>(c: Context, isExpected: Check<Body>): Promise<Body> {
  const body: unknown = await c.req.json().catch(() => undefined);
  if (!isExpected(body)) throw refusal(400, 'NotSpecified', 'The request is malformed.');
  return body;
}

export const isText: Check<string> = (value) => typeof value === 'string';
export const isNumber: Check<number> = (value) => typeof value === 'number';
export const isBoolean: Check<boolean> = (value) => typeof value === 'boolean';

export const listOf =
  <Item>(isItem: Check<Item>): Check<Item[]> =>
  (value): value is Item[] =>
    Array.isArray(value) && value.every(isItem);

/** A record that holds at least these fields: `withFields({ ids: listOf(isText) })`. */
export const withFields =
  <Fields extends object>(checks: { [Name in keyof Fields]: Check<Fields[Name]> }): Check<Fields> =>
  (value): value is Fields =>
    typeof value === 'object' &&
    value !== null &&
    Object.entries<Check<unknown>>(checks).every(([name, check]) => check((value as Record<string, unknown>)[name]));

/** A record that holds at least these texts. */
export const withTexts = <Name extends string>(...names: Name[]): Check<Record<Name, string>> =>
  withFields(Object.fromEntries(names.map((name) => [name, isText])) as Record<Name, Check<string>>);
