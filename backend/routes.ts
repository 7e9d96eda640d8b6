import { readdirSync } from 'node:fs';
import { join, parse } from 'node:path';
import { Hono } from 'hono';
import type { Env } from './credentials';

/** Every feature's paths: each file in `routes/` exports its own as `routes`. */
export const routes = new Hono<Env>();

for (const file of readdirSync(join(import.meta.dirname, 'routes')).sort()) {
  const { name } = parse(file);
  routes.route('/', (await import(`./routes/${name}.ts`)).routes);
}
