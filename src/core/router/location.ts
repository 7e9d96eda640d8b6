import type { RouteQuery } from './routes';

export type AppLocation = Pick<Location, 'pathname' | 'search' | 'hash'>;

/** The address as the router reads it. A hash stands for the path: old addresses route by it. */
export const getCurrentLocation = ({ pathname, search, hash }: AppLocation = window.location): string =>
  (hash || pathname) + search;

/** A broken percent escape stays as it was typed. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export function parseQueryString(text = ''): Record<string, string> {
  const pairs = text.split('&').filter(Boolean);
  return Object.fromEntries(
    pairs.map((pair) => pair.split('=', 2)).map(([name = '', value = '']) => [decode(name), decode(value)]),
  );
}

/** The parameters with a query to read from, also when the address had none. */
export const ensureQuery = <Params extends { query?: unknown }>(params: Params): Params & { query: RouteQuery } =>
  typeof params.query === 'object' && params.query
    ? (params as Params & { query: RouteQuery })
    : { ...params, query: {} };
