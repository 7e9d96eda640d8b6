import type { MiddlewareHandler } from 'hono';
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
  if (!entry.status && entry.body === undefined) return next();
  return c.json(entry.body === undefined ? {} : entry.body, (entry.status ?? 200) as 200);
};
