/*
 * Plays the media host and the public website for the app. Some pictures are read from files,
 * others are drawn at each request from the text in the path, and documents become PDFs in the
 * same way, so nothing needs to be uploaded first. Pictures go out through `svg`, save the logos,
 * which are sent without its caching header.
 */
import { readFile } from 'node:fs/promises';
import { escaped } from '@slides/markup/markup';
import { type Context, Hono } from 'hono';
import { type CoverLook, drawCover, looks } from '../media/covers';
import { writePdf } from '../media/pdf';
import { drawFace, drawHeader } from '../media/pictures';
import { documents } from '../organisation/courses';

/**
 * The type is set here because some paths end in .png while the body is SVG; browsers go by the
 * header. 86400 seconds are one day, so a changed drawing may show up that much later.
 */
const svg = (c: Context, drawing: string) =>
  c.body(drawing, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'public, max-age=86400' });

/**
 * Makes a handler, so the file is read at each request and not at the start. The path is relative
 * to the directory in which the process runs.
 */
const drawing = (file: string) => async (c: Context) => svg(c, await readFile(file, 'utf8'));

/** A logo: the company's name on a dark box. */
function drawLogo(name: string) {
  // Allows 8 units for each character and 8 on either side: "Shop" gives 4 * 8 + 16 = 48.
  // `textLength` is then 32, which makes the browser fit the text to the box whatever font it
  // finds. The raw name is counted, so an "&" is one character although its escaped form is
  // longer.
  const width = name.length * 8 + 16;
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 28"><rect width="${width}" height="28" rx="4" fill="#00122d"/>`,
    `<text x="8" y="19" textLength="${width - 16}" fill="#fff" font-family="sans-serif" font-size="13" font-weight="700">`,
    `${escaped(name)}</text></svg>`,
  ].join('');
}

/** The services around the back end, as far as the app shows or opens them: pictures, and pages in the browser. */
export const routes = new Hono()
  .get('/cdn/media/image/upload/:version/registration/Background-new.png', drawing('backend/media/sign-in.svg'))
  .get('/cdn/media/image/upload/:version/registration/default-logo.png', drawing('www/images/logo.svg'))
  .get(
    '/cdn/media/image/upload/:version/certificates/Kestova-certificate-badge.png',
    drawing('backend/media/rosette.svg'),
  )
  .get('/cdn/images/rosette.svg', drawing('backend/media/rosette.svg'))
  .get('/cdn/images/example-stores.svg', drawing('backend/media/example-stores.svg'))
  // Quizzes without a logo of their own show this.
  .get('/cdn/media/image/upload/:version/rapid-refresh/:name', drawing('backend/media/example-stores.svg'))
  .get('/cdn/images/posters/winter.svg', drawing('backend/media/winter.svg'))
  .get('/cdn/images/posters/summer-party.svg', drawing('backend/media/summer-party.svg'))
  .get('/cdn/images/covers/:look/:title', (c) => {
    // The cast only satisfies the type checker. The path can hold any text, hence the check on the
    // next line.
    const look = looks[c.req.param('look') as CoverLook];
    if (!look) return c.notFound();
    return svg(c, drawCover(c.req.param('title').replace(/\.svg$/, ''), look));
  })
  .get('/cdn/images/headers/:title', (c) => svg(c, drawHeader(c.req.param('title').replace(/\.svg$/, ''))))
  .get('/cdn/images/faces/:thing', (c) => svg(c, drawFace(c.req.param('thing').replace(/\.svg$/, ''))))
  .on('GET', ['/cdn/images/logos/:name', '/cdn/images/:transformation/logos/:name'], (c) =>
    c.body(drawLogo(c.req.param('name').replace(/\.svg$/, '')), 200, { 'Content-Type': 'image/svg+xml' }),
  )
  // What comes with the templates of lessons.
  .get('/cdn/assets/sounds/bell.mp3', async (c) =>
    c.body(await readFile('www/correct.mp3'), 200, { 'Content-Type': 'audio/mpeg' }),
  )
  .get('/cdn/documents/:name', (c) => {
    // The path is compared with the `file` of each document, but the PDF is written from the title
    // alone.
    const document = documents.find(({ file }) => file === c.req.param('name'));
    return document ? c.body(writePdf(document.title), 200, { 'Content-Type': 'application/pdf' }) : c.notFound();
  })
  .get('/website/*', (c) => c.html('<title>Kestova</title><p>The public website stands elsewhere.</p>'));
