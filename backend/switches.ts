import type { Context, MiddlewareHandler } from 'hono';
import type { Env } from './credentials';

/** A path that fails, answers something else or takes its time, until the switch is taken back. */
export type Switch = {
  /** A path such as "/api/stars"; a "*" stands for one segment, "**" for the rest. */
  path: string;
  method?: string;
  /** Only for the requests of this learner. */
  username?: string;
  /** Milliseconds before the answer. */
  delay?: number;
  status?: number;
  body?: unknown;
  /** In place of `body`: an answer that need not be JSON. */
  text?: string;
  /** The connection breaks: before the request has done anything, or after its work, with the reply. */
  lost?: 'request' | 'reply';
  /** How many requests it meets; without it, all. */
  times?: number;
};

const switches = new Map<string, Switch>();

export const setSwitch = (id: string, entry: Switch) => switches.set(id, entry);
export const removeSwitch = (id: string) => switches.delete(id);

const matches = (pattern: string, path: string) => {
  const text = pattern
    .replace(/[.+?^${}()|[\]\\]/g, '\\$&')
    .replaceAll('**', '.+')
    .replaceAll(/(?<!\.)\*/g, '[^/]+');
  return new RegExp(`^${text}$`).test(path);
};

/**
 * Browsers send a request again by themselves when the connection ends without a byte. So one line is sent that is no
 * valid response.
 */
function cutConnection(c: Context<Env>): Response {
  const { socket } = c.env.incoming;
  socket.write('The connection was cut.\n');
  socket.destroySoon();
  return c.body(null);
}

export const applySwitches: MiddlewareHandler<Env> = async (c, next) => {
  const username = c.get('learner')?.username;
  const entry = [...switches.values()].find(
    (candidate) =>
      matches(candidate.path, c.req.path) &&
      (candidate.method ?? c.req.method) === c.req.method &&
      (candidate.username ?? username) === username &&
      candidate.times !== 0,
  );
  if (!entry) return next();
  if (entry.times) entry.times -= 1;
  if (entry.delay) await new Promise((resolve) => setTimeout(resolve, entry.delay));
  if (entry.lost) {
    if (entry.lost === 'reply') await next();
    return cutConnection(c);
  }
  const status = (entry.status ?? 200) as 200;
  if (entry.text !== undefined) return c.body(entry.text, status);
  if (!entry.status && entry.body === undefined) return next();
  return c.json(entry.body === undefined ? {} : entry.body, status);
};
