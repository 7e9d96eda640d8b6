/*
 * Shows slides with pictures, films, sounds and embedded players in the lesson player, and checks
 * that they fit, can be started, give way to one another and rest while the learner is away. A
 * test describes its slides as plain objects and hands them to PlayerHost.open; host.send then
 * turns pages or pauses tracking, and host.slide, host.player and the recorded events show the
 * result. Routes for media are set before the host opens, since slides may ask for their files at
 * once. One test derives its slides from the slide models instead of listing them.
 */
import type { Locator, Page } from '@playwright/test';
import { flattenTemplateModel, type TemplateModelElement } from '../slides/flattenTemplateModel';
import type { Slide, SlideData } from '../slides/lesson';
import { slideRecords } from '../slides/records';
import { sampleLesson } from '../slides/sampleLesson';
import { doublePress } from '../slides/utilities';
import { expect, test } from './fixtures';
import { settle } from './places';
import { PlayerHost, type TestSlide } from './playerHost';

// tap() throws in a context without touch.
test.use({ hasTouch: true });

const sizes = { phone: { width: 390, height: 844 }, wide: { width: 1280, height: 800 } };

/** A photo as phones take it. */
const photoSource =
  '<svg xmlns="http://www.w3.org/2000/svg" width="1800" height="3200"><rect width="1800" height="3200" fill="teal"/></svg>';
/**
 * The picture travels inside its own address, so it needs no request. Its markup is
 * percent-encoded to be valid there.
 */
const photo = `data:image/svg+xml,${encodeURIComponent(photoSource)}`;

/** Films and a narration of six seconds each: "portrait.webm" with sound, "silent.webm" without. */
const serveMedia = (page: Page) =>
  page.route(/\/(portrait\.webm|silent\.webm|narration\.mp3)$/, (route) =>
    route.fulfill({ path: `e2e/media/${new URL(route.request().url()).pathname.split('/').at(-1)}` }),
  );

for (const [name, viewport] of Object.entries(sizes)) {
  // The tests inside run once for each size, with that viewport.
  test.describe(name, () => {
    test.use({ viewport });

    test('photos in portrait are seen whole, and stay where they are', async ({ page, backend }) => {
      const picture = { content: photo, contentType: 'image' };
      // One caption is short and one long, so the room below the picture is tried with both.
      const waypoints = [
        'A lamp',
        'A lamp that stands on the desk and is switched on by a touch of its foot. '.repeat(2),
      ];
      // Regions are given as parts of the picture: the first waypoint covers the heights 0 to 0.5,
      // the second 0.5 to 1.
      const regions = waypoints.map((caption, i) => ({
        caption,
        region: { xMin: 0, xMax: 1, yMin: i / 2, yMax: (i + 1) / 2 },
      }));
      // In the third slide one of the two pictures does not exist; the other still has to be seen
      // at full size.
      const slides = [
        { type: 'image-slider', arrows: false, items: [picture, picture] },
        { type: 'comparison', before: picture, after: picture },
        { type: 'comparison', before: picture, after: { ...picture, content: 'missing.png' } },
        { type: 'image-map', url: photo, zoom: false, waypoints: regions },
      ];
      const host = await PlayerHost.open(page, backend.address, { slides });
      const boxOf = (selector: string) => host.slide.locator(selector).first().boundingBox();
      for (const [i, { type }] of slides.entries()) {
        await host.send('subscribe:event:goToPage', i);
        await expect(host.slide, type).toHaveClass(/state-(prompt|touched)/);
        // Without a box the sizes become 0, so the checks below fail with the type of the slide in
        // their message.
        const { y, width, height } = (await boxOf('img')) ?? { y: 0, width: 0, height: 0 };
        expect(height, type).toBeGreaterThan(300);
        expect(width, type).toBeGreaterThan(150);
        // "cover" would fill the frame by cutting off parts of the photo.
        await expect(host.slide.locator('img').first(), type).not.toHaveCSS('object-fit', 'cover');
        // The picture has to end more than 90 px above the lower edge: before 754 on the phone,
        // before 710 on the wide screen.
        expect(y + height, type).toBeLessThan(viewport.height - 90);
      }
      // The loop has ended on the image map, so this is the place of its picture before a caption
      // opens.
      const before = await boxOf('.image-container');
      for (const part of await host.slide.locator('.waypoint').all()) {
        await part.tap();
        const caption = await boxOf('.caption');
        // The caption may not cover the picture: it begins at the lower edge or below, with one
        // pixel allowed for rounding.
        expect(caption?.y).toBeGreaterThanOrEqual((before?.y ?? 0) + (before?.height ?? 0) - 1);
        await host.slide.locator('.btn-close').tap();
        expect(await boxOf('.image-container')).toEqual(before);
      }
    });

    test('a film in portrait that asks something can be played', async ({ page, backend }) => {
      await serveMedia(page);
      const film = { title: 'portrait.webm', titleType: 'video' };
      const answers = { correct: 'Yes', incorrect: ['No', 'Perhaps'] };
      const slides = [
        { type: 'circle-the-answer', ...film, answers },
        { type: 'reorder', ...film, list: ['One', 'Two', 'Three', 'Four'] },
        { type: 'image-multiple-choice', ...film, answers: [{ image: photo, correct: true }, { image: photo }] },
      ];
      const host = await PlayerHost.open(page, backend.address, { slides });
      for (const [i, { type }] of slides.entries()) {
        await host.send('subscribe:event:goToPage', i);
        await expect(host.slide, type).toHaveClass(/state-prompt/);
        const frame = await host.slide.locator('media-controller').boundingBox();
        const last = await host.slide.locator('media-fullscreen-button').boundingBox();
        // A bar too wide for a film in portrait would push its fullscreen button out beyond the
        // right edge of the player.
        expect((last?.x ?? 0) + (last?.width ?? 0), type).toBeLessThanOrEqual((frame?.x ?? 0) + (frame?.width ?? 0));
        await host.slide.locator('media-control-bar media-play-button').tap();
        await expect(host.slide.locator('video'), type).toHaveJSProperty('paused', false);
      }
    });
  });
}

/**
 * Keyed by the kinds that mediaIn returns; serveMedia answers for both files.
 */
const files: Record<string, string> = { audio: 'narration.mp3', video: 'portrait.webm' };

/** The fields for films, and for sounds among other media. A sound of its own is a recording, which plays by itself. */
function mediaIn({ type, path, elements = [] }: TemplateModelElement, parent?: string): [path: string, kind: string][] {
  // The search stops at a match. A sound counts only directly inside a "multi" element, which is
  // why the type of the holder is handed down; at the top there is no holder, so a sound alone is
  // passed over.
  if (type === 'video' || (type === 'audio' && parent === 'multi')) return [[path, type]];
  return elements.flatMap((element) => (element ? mediaIn(element, type) : []));
}

/** A sample of the type with a film or a sound in one field; of a list, the first item has it. */
function sampleWith(type: string, path: string, kind: string): TestSlide {
  // Copied, because several fields of one type start from the same sample and each must change
  // only its own copy. A type that the sample lesson lacks throws here and so fails the test.
  const { data } = structuredClone(sampleLesson.slides.find((slide) => slide.type === type)) as Slide;
  // For example, "slide.items[].content" becomes slide, items, 0 and content. The first is
  // dropped, the last is the field to fill, and items and 0 lead to the object that holds it.
  const steps = path.replaceAll('[]', '.0').split('.').slice(1);
  const field = steps.pop();
  const part = steps.reduce((whole, step) => whole[step] as SlideData, data);
  // The field and its companion are set together: for "content" also "contentType", so the slide
  // knows which kind of media the file is.
  Object.assign(part, { [`${field}`]: files[kind], [`${field}Type`]: kind });
  return { ...data, type, name: `${type}, ${kind} in ${path}` };
}

test('every film and every sound that a slide may hold can be played', async ({ page, backend }) => {
  await serveMedia(page);
  // One slide for each field found, so a type with two such fields appears twice, and a type with
  // none not at all.
  const slides = slideRecords.flatMap(({ title, model }) =>
    mediaIn(flattenTemplateModel(model) as TemplateModelElement).map((field) => sampleWith(title, ...field)),
  );
  const host = await PlayerHost.open(page, backend.address, { slides });
  for (const [i, { type, name }] of slides.entries()) {
    await host.send('subscribe:event:goToPage', i);
    await expect(host.player.getByTestId('lesson-header-page-num')).toHaveText(String(i + 1));
    const isOpen = () => expect(host.slide).not.toHaveClass(/-intro/);
    await isOpen();
    // A collection shows its film only after an item is opened. The first one is pressed, as that
    // is the item sampleWith has filled.
    if (type.endsWith('collection')) await host.slide.locator('.tappy').first().click();
    await isOpen();
    // Calls on a locator demand exactly one match, so thumbnails and hidden players have to be
    // left out.
    const film = host.slide.locator('audio:not(.thumbnail), media-controller > video').filter({ visible: true });
    // Some play as they open.
    await film.evaluate((player: HTMLMediaElement) => player.pause());
    await host.slide.evaluate(settle);
    const controls = host.slide.locator('audio:not(.thumbnail), media-control-bar media-play-button');
    // Whatever lies over "Play", the press goes there. A sound's controls begin with it.
    await controls.filter({ visible: true }).click({ force: true, position: { x: 26, y: 26 } });
    // Soft, so one slide that does not play leaves the others still tested; the name tells type,
    // kind and field.
    await expect.soft(film, String(name)).toHaveJSProperty('paused', false, { timeout: 5000 });
  }
});

test('one voice speaks at a time, and what closes falls silent', async ({ page, backend }) => {
  await serveMedia(page);
  const film = (content: string) => ({ content, contentType: 'video' });
  const narration = { audio_file: 'narration.mp3', can_not_be_skipped: true };
  const pasted = '<video src="portrait.webm" controls></video>';
  const slides = [
    { type: 'scrolling-media', content: ['silent.webm', 'portrait.webm', 'portrait.webm'].map(film), narration },
    { type: 'expandable-list', list: [{ title: 'How to fold', content: pasted }] },
  ];
  const host = await PlayerHost.open(page, backend.address, { slides });
  const [silent, first, second] = [0, 1, 2].map((i) => host.slide.locator('video').nth(i)) as [
    Locator,
    Locator,
    Locator,
  ];
  // What is short would be over, and silent, before a slow machine looks.
  const play = (film: Locator) =>
    film.evaluate((video: HTMLVideoElement) => {
      video.loop = true;
      return video.play();
    });
  const bar = host.slide.locator('.narration-progress-bar');
  // Reads how far the narration has come from the custom property that draws its bar.
  const told = () => bar.evaluate((element) => getComputedStyle(element).getPropertyValue('--narration-progress'));
  await expect.poll(told).not.toBe('0');
  await play(silent);
  await play(first);
  // Two equal readings 400 ms apart mean that the narration stands still, which it has to once a
  // film with sound plays.
  await expect.poll(async () => (await told()) === (await page.waitForTimeout(400).then(told))).toBe(true);
  await play(second);
  await expect(first).toHaveJSProperty('paused', true);
  // The film without sound has no voice to give way, so it goes on through all of this.
  await expect(silent).toHaveJSProperty('paused', false);
  // With the last voice gone, the narration has to take up again and reach its end by itself.
  await second.evaluate((video: HTMLVideoElement) => video.pause());
  await host.waitFor('narration-completed');

  await host.send('subscribe:event:goToPage', 1);
  const title = host.slide.getByRole('button', { name: 'How to fold' });
  await title.click();
  // A locator searches anew at each use, so on this slide the same name finds the pasted film.
  await play(silent);
  // Sooner, it would be the second half of a double press, which closes nothing.
  await page.waitForTimeout(doublePress.time);
  await title.click();
  await expect(silent).toHaveJSProperty('paused', true);
});

test('a lesson that leads on by itself waits for who is away, or writes a comment', async ({ page, backend }) => {
  let speak = () => {};
  // The function given to a promise runs at once, so speak already holds the real resolve before
  // the route can need it.
  const isWriting = new Promise<void>((resolve) => {
    speak = resolve;
  });
  await serveMedia(page);
  // The first narration is held back until the comment field is open; otherwise it could end first
  // and turn the page.
  await page.route('**/ready.mp3', (route) => isWriting.then(() => route.continue()));
  const leadingOn = (audio_file: string) => ({ audio_file, can_not_be_skipped: true, progress_on_completion: true });
  const list = { type: 'list', list: ['One'], socialLearning: { enabled: true } };
  const slides = [
    { ...list, narration: leadingOn('system:ready') },
    { ...list, narration: leadingOn('system:welcome') },
    list,
  ];
  const host = await PlayerHost.open(page, backend.address, { slides });
  const place = host.player.getByTestId('lesson-header-page-num');
  await host.player.getByRole('button', { name: 'Have your say' }).click();
  speak();
  await host.waitFor('narration-completed');
  await expect(place).toHaveText('1');
  // Tracking is paused before the comment is closed, so at no moment are both reasons to wait
  // gone, and the page still stays.
  await host.send('subscribe:event:pause-tracking', {});
  await page.keyboard.press('Escape');
  await expect(place).toHaveText('1');
  await host.send('subscribe:event:resume-tracking', {});
  await expect(place).toHaveText('2');
  await host.send('subscribe:event:pause-tracking', {});
  // Long enough to show that the second narration does not run to its end meanwhile: the one
  // completion counted belongs to the first slide.
  await page.waitForTimeout(2500);
  expect((await host.events()).filter((event) => event === 'narration-completed')).toHaveLength(1);
  await host.send('subscribe:event:resume-tracking', {});
  await expect(place).toHaveText('3');
});

test('no time runs while what asks a question is on its way', async ({ page, backend }) => {
  // Each entry answers one held request when it is called, so the test decides when the media
  // arrive.
  const arrivals: (() => Promise<void>)[] = [];
  await page.route(/\/portrait\.webm$/, (route) => {
    arrivals.push(() => route.fulfill({ path: 'e2e/media/portrait.webm' }));
  });
  await page.route('**/slow.svg', (route) => {
    arrivals.push(() => route.fulfill({ contentType: 'image/svg+xml', body: photoSource }));
  });
  const question = { type: 'multiple-choice-game', answers: [{ content: 'Yes', correct: true }, { content: 'No' }] };
  const slides = [
    { ...question, title: 'slow.svg', titleType: 'image', game: { timer: { limit: 5 } } },
    { ...question, title: 'portrait.webm', titleType: 'video', game: { timer: { limit: 5 } } },
  ];
  // Only the page's timers follow this clock. Loading still takes real time, which is why the
  // arrival below is polled.
  await page.clock.install();
  const host = await PlayerHost.open(page, backend.address, { slides });
  for (const [i, { titleType }] of slides.entries()) {
    await host.send('subscribe:event:goToPage', i);
    await expect(host.player.getByTestId('lesson-header-page-num')).toHaveText(String(i + 1));
    // Nobody waits for ever: by now it can be answered.
    await page.clock.runFor(12_000);
    await expect(host.slide, titleType).toHaveClass(/game-playing/);
    // By now 22 seconds have passed for the page, far more than the limit of 5, so the timer
    // cannot have started while the media were missing.
    await page.clock.runFor(10_000);
    await expect(host.slide, titleType).toHaveClass(/game-playing/);
    // splice empties the list as it hands the entries over, so no request is answered twice.
    for (const arrive of arrivals.splice(0)) await arrive();
    // An image tells by "complete" whether it is there. A video has no such property, so the check
    // falls back to readyState, where 2 means that the current frame is loaded.
    await expect
      .poll(() =>
        host.slide
          .locator('img, video')
          .first()
          .evaluate((media: HTMLImageElement & HTMLVideoElement) => media.complete ?? media.readyState > 1),
      )
      .toBe(true);
    // Half a second beyond the limit of 5, counted from the arrival.
    await page.clock.runFor(5500);
    await expect(host.slide, titleType).toHaveClass(/game-outro/);
  }
});

test('only who has watched a film may pass it over', async ({ page, backend }) => {
  const userState = { 'slide-0': null };
  const slides = [{ type: 'video', url: 'video/shop.webm', prompt: 'Watch the video' }];
  const host = await PlayerHost.open(page, backend.address, { slides, userState });
  const video = host.slide.locator('video');
  // At 4 the film has loaded enough to play, so a seek that goes nowhere is the slide's refusal
  // and not a lack of data.
  await expect(video).toHaveJSProperty('readyState', 4);
  await host.slide.getByRole('slider', { name: 'seek' }).press('End');
  await expect(video).toHaveJSProperty('currentTime', 0);
  await expect(host.slide.getByText('Watch the video')).toBeVisible();
  // Eight times the speed shortens the wait. Object.assign returns the film itself, so play() can
  // follow directly.
  await video.evaluate((film: HTMLVideoElement) => Object.assign(film, { playbackRate: 8 }).play());
  await expect(host.slide.getByRole('button', { name: 'Continue' })).toBeVisible();
  // Once the film has been watched, the same keys move it freely, to the start and to the end.
  await host.slide.getByRole('slider', { name: 'seek' }).press('Home');
  await expect(video).toHaveJSProperty('currentTime', 0);
  await host.slide.getByRole('slider', { name: 'seek' }).press('End');
  await expect(video).toHaveJSProperty('ended', true);
});

test('where no film can be played, its slide says so, and the file plays where its stream does not', async ({
  page,
  backend,
}) => {
  await serveMedia(page);
  // As computers play films of some phones: sound without a picture.
  const film = (content: string) => ({ title: content, titleType: 'video' });
  // serveMedia has no answer for the "gone" files, so those cannot load. The last slide names such
  // a stream, but also a file that exists, and has to fall back on it.
  const slides = [
    { type: 'multiple-choice-game', ...film('narration.mp3'), answers: [{ content: 'Yes', correct: true }] },
    { type: 'scrolling-media', content: [{ content: 'gone.webm', contentType: 'video' }] },
    { type: 'video-collection', videos: [{ url: 'gone.webm', title: 'Opening' }] },
    { type: 'video', url: 'portrait.webm', streamUrl: 'gone.m3u8', stream: true },
  ];
  const host = await PlayerHost.open(page, backend.address, { slides });
  const unavailable = host.slide.getByText('Sorry, this video is unavailable');
  for (const [i, { type }] of slides.entries()) {
    await host.send('subscribe:event:goToPage', i);
    if (type === 'video-collection') await host.slide.getByRole('button', { name: 'Opening' }).click();
    // Leaves out the last slide, which the loop ends on and whose film is played below.
    if (type !== 'video') await expect(unavailable, type).toBeVisible();
  }
  await host.slide.locator('media-control-bar media-play-button').click();
  await expect(host.slide.locator('video')).toHaveJSProperty('paused', false);
  await expect(unavailable).toBeHidden();
});

/** Plays the part of both services, with a film of four seconds. */
const otherService = `<script>
  let [time, isPlaying] = [0, false];
  const say = (message) => parent.postMessage(JSON.stringify(message), '*');
  const tell = (event, playerState) => {
    const data = { seconds: time, duration: 4 };
    if (location.hostname.includes('vimeo')) say({ event, data });
    else say({ event: 'infoDelivery', info: { currentTime: time, duration: 4, playerState } });
  };
  const play = (plays) => {
    isPlaying = plays;
    tell(plays ? 'play' : 'pause', plays ? 1 : 2);
  };
  const move = (to) => {
    time = to;
    tell('timeupdate');
    if (time < 4) return;
    isPlaying = false;
    tell('ended', 0);
  };
  setInterval(() => isPlaying && move(time + 0.2), 200);
  const isListening = !location.search.includes('list') || location.search.includes('enablejsapi=1');
  addEventListener('message', ({ data }) => {
    const { event, method, value, func, args = [] } = JSON.parse(data);
    if (event === 'listening' && isListening) say({ event: 'onReady' });
    if (method === 'ping') say({ method });
    if (method === 'play' || func === 'playVideo') play(true);
    if (method === 'pause' || func === 'pauseVideo') play(false);
    if (method === 'setCurrentTime' || func === 'seekTo') move(value ?? args[0]);
  });
</script>`;

for (const [type, address] of [
  ['youtube-video-embed', 'https://www.youtube.com/embed/1?list=2'],
  ['vimeo-video-embed', 'https://player.vimeo.com/video/1'],
] as const) {
  test(`${type}: it has to be watched, and rests while the learner is away, also where it was pasted`, async ({
    page,
    backend,
  }) => {
    // One page serves both: it looks at its own host name and reports in that service's form.
    await page.route(/vimeo\.com|youtube\.com/, (route) =>
      route.fulfill({ contentType: 'text/html', body: otherService }),
    );
    const pasted = { type: 'list', list: [`<iframe src="${address}"></iframe>`] };
    const host = await PlayerHost.open(page, backend.address, { slides: [{ type, videoId: '1' }, pasted] });
    // Evaluates code inside the embedded page, where the variables and functions of its script can
    // be reached by name. The frame is looked up for each call, as turning the page brings another
    // one.
    const run = async (code: string) => {
      const frame = await host.slide.locator('iframe').elementHandle();
      return (await frame?.contentFrame())?.evaluate(code);
    };
    await host.slide.locator('.video-play').click();
    await expect.poll(() => run('time')).toBeGreaterThan(0);
    // A jump to the end reports the end of the film at once. It may not count as watched: the app
    // has to move the player back and keep "Continue" hidden.
    await run('move(4)');
    expect(await run('time')).toBeLessThan(2);
    await expect(host.slide.getByRole('button', { name: 'Continue' })).toBeHidden();
    // The jump has stopped the player, so it is started again. It gains 0.2 seconds every 200 ms
    // and gets through its four seconds in about that time.
    await run('play(true)');
    await host.slide.getByRole('button', { name: 'Continue' }).click();

    // The first slide has already sent such events, so the pasted player is recognised by one more
    // than there were.
    const plays = (await host.events()).filter((event) => event === 'video-play').length;
    await expect(host.player.getByTestId('lesson-header-page-num')).toHaveText('2');
    await run('play(true)');
    await host.waitFor('video-play', plays + 1);
    await host.send('subscribe:event:pause-tracking', {});
    await expect.poll(() => run('isPlaying')).toBe(false);
    await host.send('subscribe:event:resume-tracking', {});
    await expect.poll(() => run('isPlaying')).toBe(true);
  });
}

test("another service's player may come late", async ({ page, backend }) => {
  let arrive = () => {};
  const isComing = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const body = `<script>parent.postMessage('{"event":"onReady"}', '*')</script>`;
  // The reply waits for arrive(), while the page's own clock can run on.
  await page.route(/youtube\.com/, (route) => isComing.then(() => route.fulfill({ contentType: 'text/html', body })));
  await page.clock.install();
  const slides = [{ type: 'youtube-video-embed', videoId: '1' }];
  const host = await PlayerHost.open(page, backend.address, { slides });
  await page.clock.runFor(9000);
  const unavailable = host.slide.getByText('Sorry, this video is unavailable');
  await expect(unavailable).toBeVisible();
  // Who cannot see the film is not held up by it.
  await expect(host.slide.getByRole('button', { name: 'Continue' })).toBeVisible();
  // The player reports that it is ready only now, after the notice has appeared; the notice then
  // has to make way for it.
  arrive();
  await expect(unavailable).toBeHidden();
  await expect(host.slide.locator('.video-play')).toBeVisible();
});
