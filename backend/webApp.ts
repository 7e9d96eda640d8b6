import { readFile } from 'node:fs/promises';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { compress } from 'hono/compress';

const cached = (rule: string) => (_path: string, c: { header: (name: string, value: string) => void }) =>
  c.header('Cache-Control', rule);

const unchanging = cached('public, max-age=31536000, immutable');

/** Serves a built page as a deployment would: compressed, what never changes cached for good, its addresses its own. */
export const webApp = (root: string) =>
  new Hono()
    .use(compress())
    .use('/assets/*', serveStatic({ root, precompressed: true, onFound: unchanging }))
    .use('/locales/*', serveStatic({ root, precompressed: true, onFound: unchanging }))
    .use(serveStatic({ root, precompressed: true, onFound: cached('no-cache') }))
    // An address with a file's ending that leads nowhere is a missing file; any other belongs to the app's own router.
    .get('*', async (c) =>
      /\.\w+$/.test(c.req.path)
        ? c.notFound()
        : c.html(await readFile(`${root}/index.html`, 'utf8'), 200, { 'Cache-Control': 'no-cache' }),
    );
