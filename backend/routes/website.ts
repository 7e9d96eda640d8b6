import { readFile } from 'node:fs/promises';
import { type Context, Hono } from 'hono';
import { type CoverLook, drawCover, looks } from '../media/covers';

const drawing = (file: string) => async (c: Context) =>
  c.body(await readFile(file, 'utf8'), 200, {
    'Content-Type': 'image/svg+xml',
    'Cache-Control': 'public, max-age=86400',
  });

/** The services around the back end, as far as the app shows or opens them: pictures, and pages in the browser. */
export const websiteRoutes = new Hono()
  .get('/cdn/media/image/upload/:version/registration/Background-new.png', drawing('backend/media/sign-in.svg'))
  .get('/cdn/media/image/upload/:version/registration/default-logo.png', drawing('www/images/logo.svg'))
  .get('/cdn/images/example-stores.svg', drawing('backend/media/example-stores.svg'))
  .get('/cdn/images/covers/:look/:title', (c) => {
    const look = looks[c.req.param('look') as CoverLook];
    if (!look) return c.notFound();
    return c.body(drawCover(c.req.param('title').replace(/\.svg$/, ''), look), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'public, max-age=86400',
    });
  })
  .get('/website/*', (c) => c.html('<title>Kestova</title><p>The public website stands elsewhere.</p>'));
