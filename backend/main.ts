import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { compress } from 'hono/compress';
import { sampleLearners } from './organisation/users';
import { service } from './service';
import { webApp } from './webApp';

const appPort = Number(process.env.PORT ?? 4000);
/** Back end, media and player live on an origin of their own, as the real services do. */
const servicePort = Number(process.env.SERVICE_PORT ?? appPort + 1);

/** A deployment's settings, with the ports that are in use here. */
const settings = (file: string) => async (c: Context) => {
  const ports: Record<string, number> = { 4000: appPort, 4001: servicePort };
  const text = (await readFile(file, 'utf8')).replace(/(?<=localhost:)400[01]/g, (port) => String(ports[port]));
  return c.body(text, 200, { 'Content-Type': 'text/javascript' });
};

const app = new Hono().get('/settings.js', settings('www/settings.js'));
// The browser tests look at the gallery of the design too.
if (existsSync('dist/gallery')) app.use(serveStatic({ root: 'dist/gallery' }));
app.route('/', webApp('dist/app'));

const playerAndService = new Hono()
  .use('/pellum-builds/*', compress())
  .get('/pellum-builds/:version/build/settings.js', settings('dist/pellum/settings.js'))
  .use(
    '/pellum-builds/*',
    serveStatic({
      root: 'dist/pellum',
      precompressed: true,
      rewriteRequestPath: (path) => path.replace(/^\/pellum-builds\/[^/]+\/build/, ''),
    }),
  )
  .all('*', (c) => service.fetch(c.req.raw));

if (!process.env.SERVICE_ONLY) serve({ fetch: app.fetch, port: appPort });
serve({ fetch: playerAndService.fetch, port: servicePort }, () => {
  const [learner] = sampleLearners;
  console.log(`
  The learner app:  http://localhost:${appPort}
  Back end, player: http://localhost:${servicePort}
  Sign in as:       ${learner?.username} with the password "${learner?.password}"
`);
});
