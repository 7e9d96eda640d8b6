import type { Context } from 'hono';
import { refusal } from './refusal';

/** The body of a request. One that is not what the path expects is refused. */
export async function readBody<Body>(c: Context, isExpected: (body: unknown) => body is Body): Promise<Body> {
  const body: unknown = await c.req.json().catch(() => undefined);
  if (!isExpected(body)) throw refusal(400, 'NotSpecified', 'The request is malformed.');
  return body;
}

/** Expects a record that holds at least these texts. */
export const withTexts =
  <Name extends string>(...names: Name[]) =>
  (body: unknown): body is Record<Name, string> =>
    names.every((name) => typeof (body as Record<Name, unknown> | null | undefined)?.[name] === 'string');
