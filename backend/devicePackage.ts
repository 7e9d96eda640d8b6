import { readdirSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { getMimeType } from 'hono/utils/mime';
import { webApp } from './webApp';

const APP = 'dist/app';
const PLAYER = 'dist/pellum';
const RUNTIME = 'dist/device/cordova.js';

type Entry = { path: string; type?: string; content: Buffer };

async function entriesOf(folder: string, address = ''): Promise<Entry[]> {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true }).filter(
    (entry) => entry.isFile() && !/\.(?:br|map)$/.test(entry.name),
  );
  const read = async (file: string) => ({
    path: address + file.slice(folder.length),
    type: getMimeType(file),
    content: await readFile(file),
  });
  return Promise.all(files.map(({ parentPath, name }) => read(`${parentPath}/${name}`)));
}

/** The start page of an app package says that it is one. */
const startPage = async () =>
  (await readFile(`${APP}/index.html`, 'utf8')).replace('<head>', '<head><meta name="device-build" content="yes" />');

const packageEntries = async (): Promise<Entry[]> => [
  { path: '/', type: 'text/html', content: Buffer.from(await startPage()) },
  { path: '/cordova.js', type: 'text/javascript', content: await readFile(RUNTIME) },
  ...(await entriesOf(APP)),
  ...(await entriesOf(PLAYER, '/pellum')),
];

/** The app and the player as a package of one origin, as phones have them, for a browser that stands in for a phone. */
export const devicePackage = new Hono()
  .get('/', async (c) => c.html(await startPage(), 200, { 'Cache-Control': 'no-cache' }))
  // It changes with every build, and so the browser installs each. A few hundred files come faster as one.
  .get('/cordova.js', async (c) => {
    let end = 0;
    const places = (await packageEntries()).map(({ path, type, content }) => {
      const start = end;
      end += content.length;
      return [path, { start, end, type }];
    });
    const script = `var packageFiles = ${JSON.stringify(Object.fromEntries(places))};\n${await readFile(RUNTIME, 'utf8')}`;
    return c.body(script, 200, { 'Content-Type': 'text/javascript', 'Cache-Control': 'no-cache' });
  })
  .get('/package', async (c) => c.body(Buffer.concat((await packageEntries()).map(({ content }) => content))))
  .use('/pellum/*', serveStatic({ root: PLAYER, rewriteRequestPath: (path) => path.replace('/pellum', '') }))
  .route('/', webApp(APP, startPage));
