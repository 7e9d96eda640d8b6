import { readFile } from 'node:fs/promises';
import { Hono } from 'hono';

/** The services around the back end, as far as the app shows or opens them: pictures, and pages in the browser. */
export const websiteRoutes = new Hono()
  .get('/cdn/media/image/upload/:version/registration/Background-new.png', async (c) =>
    c.body(await readFile('backend/media/sign-in.svg', 'utf8'), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'public, max-age=86400',
    }),
  )
  .get('/website/*', (c) => c.html('<title>Kestova</title><p>The public website stands elsewhere.</p>'));
