import { readFile } from 'node:fs/promises';
import { Hono } from 'hono';
import { type CoverLook, drawCover, looks } from '../media/covers';

/** The services around the back end, as far as the app shows or opens them: pictures, and pages in the browser. */
export const websiteRoutes = new Hono()
  .get('/cdn/media/image/upload/:version/registration/Background-new.png', async (c) =>
    c.body(await readFile('backend/media/sign-in.svg', 'utf8'), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'public, max-age=86400',
    }),
  )
  .get('/cdn/images/covers/:look/:title', (c) => {
    const look = looks[c.req.param('look') as CoverLook];
    if (!look) return c.notFound();
    return c.body(drawCover(c.req.param('title').replace(/\.svg$/, ''), look), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'public, max-age=86400',
    });
  })
  .get('/website/*', (c) => c.html('<title>Kestova</title><p>The public website stands elsewhere.</p>'));
