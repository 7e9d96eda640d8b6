import { readFile } from 'node:fs/promises';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono, type MiddlewareHandler } from 'hono';
import { compress } from 'hono/compress';

type Reply = { header: (name: string, value: string) => void };

/** Files whose names tell of their content are kept for good; any other only as long as `others` says. */
export const cacheAsDeployed =
  (others = 'no-cache') =>
  (path: string, { header }: Reply) =>
    header('Cache-Control', /\/(assets|locales)\//.test(path) ? 'public, max-age=31536000, immutable' : others);

/**
 * Many learning packages report at the event "unload", which browsers are giving up. A page still has it where its server
 * asks for it, and those of the pages around it too.
 */
export const allowUnload: MiddlewareHandler = async (c, next) => {
  await next();
  c.header('Permissions-Policy', 'unload=*');
};

/** Serves a built page as a deployment would: compressed, what never changes cached for good, its addresses its own. */
export const webApp = (root: string, readPage = () => readFile(`${root}/index.html`, 'utf8')) =>
  new Hono()
    .use(compress(), allowUnload)
    .use(serveStatic({ root, precompressed: true, onFound: cacheAsDeployed() }))
    // An address with a file's ending that leads nowhere is a missing file; any other belongs to the app's own router.
    .get('*', async (c) =>
      /\.\w+$/.test(c.req.path) ? c.notFound() : c.html(await readPage(), 200, { 'Cache-Control': 'no-cache' }),
    );
