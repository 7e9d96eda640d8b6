/*
 * Plays slides of many types in a host page and checks that each one, once looked at, offers the
 * way on. Tables of selectors say what has to be pressed on which type, and explore works through
 * them with press, by touch or by keyboard. The other tests build small lessons of their own for
 * special cases: long pages, narrow screens, media that come late or never, and videos. In those,
 * routes and a faked clock decide when something arrives, so they are set up before the host is
 * opened.
 */
import type { Locator, Page, Route } from '@playwright/test';
import { lampPicture } from '../slides/pictures';
import { sampleLesson } from '../slides/sampleLesson';
import { expect, test } from './fixtures';
import { PlayerHost } from './playerHost';

// tap() throws in a browser context without touch.
test.use({ hasTouch: true });

/**
 * Cuts the data URL after its first comma and decodes the rest, so that
 * "data:image/svg+xml,%3Csvg" would give "<svg". Routes can then send the picture as an ordinary
 * file.
 */
const drawing = decodeURIComponent(lampPicture.slice(lampPicture.indexOf(',') + 1));

/** What is pressed on each of these slides, one after the other, until the learner may go on. */
const parts: Record<string, string> = {
  comparison: '.slider',
  'expandable-list': '.item-button',
  image: '.img',
  'image-collection': '.tappy',
  'image-gallery': '.dot',
  'image-map': '.waypoint',
  'image-waypoints': '.waypoint',
  'media-collection': '.tappy',
  reveal: '.btn-reveal',
  'scratch-to-reveal': '.scratch',
  'video-collection': '.tappy',
};
/** One button leads through all of these. */
const ways: Record<string, string> = {
  'text-sequence': '.btn-down',
  'image-slider': '.btn-down',
  'image-waypoints': '.next-wp',
};
/**
 * Matches whatever an opened part shows, and is also what gets tapped to close it again.
 */
const closing =
  '.image-details-visible, .details.active .caption, .video-details.active .exit-video, .waypoint-img.active';

/**
 * Types found by the pattern alone, such as list, have nothing to press and only need scrolling to
 * the end. The type is put in last, so a field of that name in the data cannot replace it.
 */
const examples = sampleLesson.slides
  .filter(({ type }) => type in parts || type in ways || /^(list|table|scroll|text-and|parallax|speech)/.test(type))
  .map(({ type, data }) => ({ ...data, type }));

async function press(way: string, target: Locator, page: Page, options: { timeout?: number } = {}) {
  // The class decides how the element is handled. An element without one counts as an empty string
  // and gets a plain tap or Enter.
  const type = (await target.getAttribute('class', options)) ?? '';
  if (way === 'keyboard') return target.press(/slider/.test(type) ? 'ArrowLeft' : 'Enter', options);
  // Not in the middle: that is where some dividers stand.
  if (!type.includes('scratch'))
    return target.tap({ ...options, ...(type === 'slider' && { position: { x: 20, y: 20 } }) });
  // Only scratching by touch gets here. It is done with the mouse, because a single tap would
  // uncover too little. An element without a box gives zeros.
  const { x, y, width, height } = (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  await page.mouse.move(x + 10, y + 10);
  await page.mouse.down();
  // Three strokes to the right and back, each a little lower. On an area 200 high they run at 20
  // and 40, 80 and 100, 140 and 160. The steps produce moves in between, not just at the ends.
  for (const row of [0.1, 0.4, 0.7]) {
    await page.mouse.move(x + width - 10, y + height * row, { steps: 4 });
    await page.mouse.move(x + 10, y + height * (row + 0.1), { steps: 4 });
  }
  await page.mouse.up();
}

/** Does what the slide asks, up to the moment when it lets the learner go on. */
async function explore(way: string, { slide, page }: PlayerHost, type: string) {
  // Types without such a button leave this undefined, and the loop below is then skipped. Only
  // visible buttons count, so a hidden one ends the loop.
  const next = ways[type] ? slide.locator(`${ways[type]}:visible`) : undefined;
  const button = slide.getByRole('button', { name: 'Continue' });
  while ((await next?.count()) && !(await button.isVisible())) {
    // On the last page there is no further one, and the button may just be going.
    await press(way, next as Locator, page, { timeout: 2000 }).catch(() => undefined);
  }
  // By keyboard the knob takes the key press, while by touch the slider as a whole is tapped.
  const selector = type === 'comparison' && way === 'keyboard' ? '.slider-knob' : parts[type];
  // all() takes the parts that are there now and does not wait for more. A type listed in both
  // tables, such as image-waypoints, has gone through its button first.
  for (const part of selector ? await slide.locator(selector).all() : []) {
    await press(way, part, page);
    const detail = slide.locator(closing);
    // Some parts open nothing that has to be closed, and then the next one follows directly.
    if (!(await detail.count())) continue;
    if (way === 'keyboard') await page.keyboard.press('Escape');
    // Not in the middle: a caption may lie there.
    else await detail.tap({ position: { x: 12, y: 12 } });
    await expect(detail).toHaveCount(0);
  }
  // The distance is far beyond any real height, and the browser stops at the end. Slides without
  // such an area give an empty list and pass through.
  await slide.locator('.content-scroll').evaluateAll((areas) => areas.map((area) => area.scrollTo(0, 1e6)));
}

// Makes two tests out of one body, each with a lesson of its own.
for (const way of ['touch', 'keyboard']) {
  test(`whatever is there to be read and looked at leads on, by ${way}`, async ({ page, backend }) => {
    // Triples the time limit, since a single test goes through all the examples.
    test.slow();
    const host = await PlayerHost.open(page, backend.address, { slides: examples });
    for (const [i, { type }] of examples.entries()) {
      // Waits until the slide takes input. The type is passed along so that a failure names the
      // slide.
      await expect(host.slide, type).toHaveClass(/state-(prompt|touched)/);
      await explore(way, host, type);
      const next = host.slide.getByRole('button', { name: 'Continue' });
      await expect(next, `${type} leads on`).toBeVisible();
      await press(way, next, page);
      // The header counts from one and i from zero: after the first slide, with i = 0, it must
      // show 2. The last slide has no successor to wait for.
      if (examples[i + 1]) await expect(host.player.getByTestId('lesson-header-page-num')).toHaveText(String(i + 2));
    }
  });
}

test('the button for more leads down a long page, until nothing is below', async ({ page, backend }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  // Enough paragraphs to run well past a screen 640 high, so that the button for more has
  // something to do.
  const content = '<p>The shop began with one table at the Sunday market.</p>'.repeat(25);
  const host = await PlayerHost.open(page, backend.address, { slides: [{ type: 'scrollable', content }] });
  const more = host.slide.locator('.btn-more');
  await expect(more).toBeVisible();
  // At the end the button may just be going.
  while (await more.isVisible()) await more.tap({ timeout: 2000 }).catch(() => undefined);
  await expect(host.slide.getByRole('button', { name: 'Continue' })).toBeVisible();
});

test('the last of many pictures can be opened, on a small phone and on a wide screen', async ({ page, backend }) => {
  const images = Array.from({ length: 8 }, () => ({ image: lampPicture, content: 'A lamp' }));
  const title = 'Which of these lamps would you give to a customer who reads until late at night?';
  const host = await PlayerHost.open(page, backend.address, { slides: [{ type: 'image-collection', title, images }] });
  // Both sizes are tried on the same open slide, so the picture must be closed again at the end of
  // each round.
  for (const [width, height] of [[360, 640] as const, [1280, 800] as const]) {
    await page.setViewportSize({ width, height });
    // The second half of a double tap leaves open what the first has opened.
    await host.slide.locator('.tappy').last().dblclick();
    await host.slide.locator('.image-details-visible').tap();
    await expect(host.slide.locator('.image-details-visible')).toHaveCount(0);
  }
});

test('a picture in a table keeps some width beside long words', async ({ page, backend }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  const cells = [`<img src="${lampPicture}" alt="A lamp">`, 'Schnittschutzhandschuhe', 'Arbeitsschutzunterweisung'];
  const host = await PlayerHost.open(page, backend.address, { slides: [{ type: 'table', rows: [{ cells }] }] });
  // Polled, because the width settles only after the picture and the table have been laid out. The
  // default precision accepts less than 0.005 pixels of difference.
  await expect.poll(async () => (await host.slide.getByAltText('A lamp').boundingBox())?.width).toBeCloseTo(40);
});

test('what never comes leaves a placeholder and the way on, and still takes its place later', async ({
  page,
  backend,
}) => {
  // Requests put here are neither answered nor refused, so to the page they stay under way until
  // the test fulfils them.
  const waiting: Route[] = [];
  await page.route('**/slow.*', (route) => void waiting.push(route));
  const url = 'slow.svg';
  // The region spans the whole picture from 0 to 1 in both directions.
  const waypoints = [{ caption: 'A lamp', region: { xMin: 0, xMax: 1, yMin: 0, yMax: 1 } }];
  // The picture slide has to stay last: the loop does not leave it, and the checks after the loop
  // look at its placeholder.
  const slides = [
    { type: 'text-and-images', content: [{ text: 'A lamp', image: url }] },
    { type: 'scrolling-media', content: [{ content: url, contentType: 'image' }] },
    { type: 'video', url: 'slow.webm' },
    { type: 'list', list: ['One'], narration: { audio_file: 'slow.mp3', can_not_be_skipped: true } },
    { type: 'image-map', url, waypoints },
    { type: 'image-waypoints', url, waypoints },
    { type: 'image', url, caption: { title: 'A lamp' } },
  ];
  // Installed before the lesson opens, so that its timers run on the faked clock and pass only
  // when the test says so.
  await page.clock.install();
  const host = await PlayerHost.open(page, backend.address, { slides });
  const next = host.slide.getByRole('button', { name: 'Continue' });
  for (const [i, { type }] of slides.entries()) {
    await expect(host.player.getByTestId('lesson-header-page-num')).toHaveText(String(i + 1));
    // After one second the slide still waits, and after nine in total it must have given up. Its
    // time limit has to lie between the two.
    await page.clock.runFor(1000);
    await expect(next, `${type} waits`).toBeHidden();
    await page.clock.runFor(8000);
    // These types also want their picture or waypoint opened, even when only a placeholder is
    // there.
    if (type.startsWith('image')) await host.slide.getByRole('button', { name: 'A lamp' }).click();
    await expect(next, `${type} leads on`).toBeVisible();
    if (slides[i + 1]) await next.click();
  }
  const picture = host.slide.getByRole('button', { name: 'A lamp' });
  // A url in the CSS content property replaces what an image shows. The value normal means that
  // the image itself is shown again.
  await expect(picture).toHaveCSS('content', /^url/);
  // Every held request gets the drawing, even those for video and sound. Requests of slides
  // already left may be gone, and their errors are dropped.
  for (const route of waiting) route.fulfill({ contentType: 'image/svg+xml', body: drawing }).catch(() => undefined);
  await expect(picture).toHaveCSS('content', 'normal');
});

test('a picture that a lost line took from a slide comes when that is back', async ({ page, context, backend }) => {
  // The route reads this flag at each request, so changing it affects the next attempt without a
  // new route.
  let isLost = true;
  await page.route('**/lost.svg', (route) =>
    isLost ? route.abort() : route.fulfill({ contentType: 'image/svg+xml', body: drawing }),
  );
  const slides = [{ type: 'image', url: 'lost.svg', caption: { title: 'A lamp' } }];
  const host = await PlayerHost.open(page, backend.address, { slides });
  const picture = host.slide.getByRole('button', { name: 'A lamp' });
  await expect(picture).toHaveCSS('content', /^url/);
  isLost = false;
  // Going offline and back makes the browser announce the connection. The flag was changed before,
  // so a request made then succeeds.
  await context.setOffline(true);
  await context.setOffline(false);
  await expect(picture).toHaveCSS('content', 'normal');
});

test('a video leads on at its end, and may be skipped from then on', async ({ page, backend }) => {
  const video = { type: 'video', url: 'video/shop.webm', autoplay: true };
  const host = await PlayerHost.open(page, backend.address, { slides: [video, { type: 'video', url: 'gone.webm' }] });
  await host.slide
    .locator('video')
    .evaluate((element: HTMLVideoElement) => Object.assign(element, { playbackRate: 8 }));
  const next = host.slide.getByRole('button', { name: 'Continue' });
  // The click waits for the button, which the video brings at its end. The raised speed keeps that
  // wait short.
  await next.click();
  await expect(host.slide.getByText('Sorry, this video is unavailable')).toBeVisible();
  await next.click();
  // Messages are read only after the exit, when the lesson has nothing more to report.
  await host.waitFor('exit');
  // Slides are counted from zero in the saved state, so slide-0 is the video that was watched. The
  // one that could not be played is not looked for.
  expect(await host.payloads('interaction')).toContainEqual({
    isLessonUserState: true,
    state: { 'slide-0': { isWatched: true } },
  });
});

test('keys play a video, pause it and move it, by the same controls in every browser', async ({ page, backend }) => {
  const url = 'video/shop.webm';
  const collection = { type: 'video-collection', videos: [{ url, title: 'Opening' }] };
  const host = await PlayerHost.open(page, backend.address, {
    slides: [{ type: 'video', url, showSkipButton: true }, collection],
  });
  const video = host.slide.locator('video');
  // Exact, since "play" would otherwise match every name that contains it.
  const play = host.slide.getByRole('button', { name: 'play', exact: true });
  // It is short, and would be over before a slow machine presses "pause".
  await video.evaluate((film: HTMLVideoElement) => void Object.assign(film, { playbackRate: 0.1 }));
  await play.press('Enter');
  await expect(video).toHaveJSProperty('paused', false);
  await host.slide.getByRole('button', { name: 'pause' }).press('Space');
  await expect(video).toHaveJSProperty('paused', true);
  // End moves the position to the end of the film, and the video then counts as ended although it
  // was paused.
  await host.slide.getByRole('slider', { name: 'seek' }).press('End');
  await expect(video).toHaveJSProperty('ended', true);
  await expect(video).toHaveJSProperty('controls', false);

  // Pages are counted from zero here, so 1 opens the collection, the second slide.
  await host.send('subscribe:event:goToPage', 1);
  await host.slide.getByRole('button', { name: 'Opening' }).click();
  await expect(host.slide.locator('video')).toHaveJSProperty('controls', false);
});

/**
 * Plays the part of both services: it says that it is ready, and that each video ends as soon as it is played, but for the
 * one that was removed. It refuses what it doesn't know.
 */
const standIn = `<script>
  const say = (message) => parent.postMessage(JSON.stringify(message), '*');
  say({ event: 'ready' });
  addEventListener('message', ({ data }) => {
    const { event, method, func, value, args = [] } = JSON.parse(data);
    if (event === 'listening') say({ event: 'onReady' });
    if (method === 'ping') say({ method });
    if (value === 'finish') say({ event: 'error', data: { method, name: 'TypeError' } });
    if (args[0] === 'onError' && location.pathname.endsWith('/removed')) say({ event: 'onError', info: 100 });
    if (method === 'play') for (const event of ['play', 'ended']) say({ event });
    if (func === 'playVideo') for (const info of [1, 0]) say({ event: 'onStateChange', info });
  });
</script>`;

test('videos of other services lead on at their end, and when they are gone or out of reach', async ({
  page,
  backend,
}) => {
  let isReachable = true;
  await page.route(/vimeo\.com|youtube\.com/, (route) =>
    isReachable ? route.fulfill({ contentType: 'text/html', body: standIn }) : route.abort(),
  );
  const embeds = ['vimeo-video-embed', 'youtube-video-embed'].map((type) => ({
    type,
    videoId: '1',
    autoProgress: true,
  }));
  const removed = { type: 'youtube-video-embed', videoId: 'removed' };
  // Four slides: one of each service, the removed video, and the first service once more for the
  // time when it is out of reach.
  const host = await PlayerHost.open(page, backend.address, { slides: [...embeds, removed, ...embeds.slice(0, 1)] });
  const place = host.player.getByTestId('lesson-header-page-num');
  for (const next of ['2', '3']) {
    await host.slide.locator('.video-play').click();
    await expect(place).toHaveText(next);
  }
  const unavailable = host.slide.getByText('Sorry, this video is unavailable');
  await expect(unavailable).toBeVisible();
  // Changed before moving on, so that the player of the fourth slide finds its service cut off.
  isReachable = false;
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await expect(place).toHaveText('4');
  await expect(unavailable).toBeVisible();
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await host.waitFor('exit');
});
