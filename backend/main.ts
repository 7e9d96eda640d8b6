/*
 * Starts the back end: one server for the learner app and one for the services, which include the
 * lesson player. The app's server hands requests for the device's host name to `devicePackage` and
 * looks for files otherwise. The services' server tries the player under its build path and leaves
 * the rest to `service`. With LIVE_RELOAD set, no app is served here, and requests for the player
 * go on to the build tool.
 */
import { existsSync } from 'node:fs';
import { type HttpBindings, serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { proxy } from 'hono/proxy';
import { appAddress, appPort, deviceAddress, deviceHost, serviceAddress, servicePort } from './addresses';
import { devicePackage } from './devicePackage';
import { sampleLearners } from './organisation/users';
import { service } from './service';
import { allowUnload, cacheAsDeployed, webApp } from './webApp';

/** Under live reload the build tool serves both programs from their sources. */
const isLive = Boolean(process.env.LIVE_RELOAD);
const livePlayerPort = appPort + 2;

/**
 * Takes any version: '/pellum-builds/7/build/a.js' becomes '/a.js' within `dist/pellum`, or the
 * same file under 'latest' when live.
 */
const BUILD = /^\/pellum-builds\/[^/]+\/build/;
const LATEST_BUILD = '/pellum-builds/latest/build';

const player = new Hono();
if (isLive) {
  player.get('*', ({ req }) => {
    const { pathname, search } = new URL(req.url);
    return proxy(`http://localhost:${livePlayerPort}${pathname.replace(BUILD, LATEST_BUILD)}${search}`);
  });
} else {
  const rewriteRequestPath = (path: string) => path.replace(BUILD, '');
  // Long enough for a learner who reads about a lesson and then starts it.
  const onFound = cacheAsDeployed('max-age=60');
  const files = { root: 'dist/pellum', precompressed: true, onFound, rewriteRequestPath };
  player.use(compress(), allowUnload).use(serveStatic(files));
}

/**
 * Hono tries these in order, so the catch-all has to stay last. It also gets the player paths for
 * which `dist/pellum` has no file.
 */
const services = new Hono<{ Bindings: HttpBindings }>()
  .get('/', (c) => c.redirect(`${LATEST_BUILD}/`))
  .route('/pellum-builds/:version/build', player)
  .all('*', (c) => service.fetch(c.req.raw, c.env));

const app = new Hono();
// Has to come before the static files, which would otherwise answer for the device's host too.
app.use(async ({ req }, next) => (new URL(req.url).hostname === deviceHost ? devicePackage.fetch(req.raw) : next()));
// The browser tests look at the gallery of the design too.
if (existsSync('dist/gallery')) app.use(serveStatic({ root: 'dist/gallery' }));
app.route('/', webApp('dist/app'));

/**
 * A port that is taken ends the whole process, the other server included.
 */
const listen = ({ fetch }: Pick<Parameters<typeof serve>[0], 'fetch'>, port: number, onListening?: () => void) =>
  // For this machine only: the sample organisation's passwords are no secret.
  serve({ fetch, port, hostname: '127.0.0.1' }, onListening).on('error', ({ message }: Error) => {
    console.error(`\n  Port ${port} can't be used (${message}). "PORT=5000 npm start" takes others.\n`);
    process.exit(1);
  });

if (!isLive) listen(app, appPort);
listen(services, servicePort, () => {
  const [learner] = sampleLearners;
  console.log(`
  The learner app:   ${appAddress}
  … as on a phone:   ${deviceAddress}
  The lesson player: ${serviceAddress}
  Sign in as:        ${learner?.username} with the password "${learner?.password}"
  Or with:           the business ID "example-sso", the invite code "EXAMPLE-2027" (for store 0204)

  Links that would be mailed are printed here.
`);
});
