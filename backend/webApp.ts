import { readFile } from 'node:fs/promises';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono, type MiddlewareHandler } from 'hono';
import { compress } from 'hono/compress';

type Reply = { header: (name: string, value: string) => void };

/** What is here changes its address whenever it changes. */
const isKept = (path: string) => path.includes('/assets/');

/** What has an address of its own for each content is kept for good; any other only as long as `others` says. */
export const cacheAsDeployed =
  (others = 'no-cache') =>
  (path: string, { header }: Reply) =>
    header('Cache-Control', isKept(path) ? 'public, max-age=31536000, immutable' : others);

/**
 * Many learning packages report at the event "unload", which browsers are giving up. A page still has it where its server
 * asks for it, and those of the pages around it too.
 */
export const allowUnload: MiddlewareHandler = async (c, next) => {
  await next();
  c.header('Permissions-Policy', 'unload=*');
};

/** Serves the built app as `tools/nginx.conf` does: compressed, what never changes cached for good, its addresses its own. */
export const webApp = (root: string, readPage = () => readFile(`${root}/index.html`, 'utf8')) =>
  new Hono()
    .use(compress(), allowUnload)
    .use(serveStatic({ root, precompressed: true, onFound: cacheAsDeployed() }))
    // A file that is not there yet is missing; any other address belongs to the app's own router.
    .get('*', async (c) =>
      /\/(assets|locales)\//.test(c.req.path)
        ? c.notFound()
        : c.html(await readPage(), 200, { 'Cache-Control': 'no-cache' }),
    );
