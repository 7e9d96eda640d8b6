/*
 * Measures how soon the first slide of a lesson is seen and how long a turn to another slide
 * takes. A host page puts the player into a frame and hands it the lesson by message; the app's
 * own start of a lesson is timed as well. The yardstick is a static copy of the player's first
 * slide, which `player` has to write before the visits that open it. Turns are set against the
 * same slides swapped in plain HTML. The rounds mix the kinds of visit, so that a slow spell of
 * the machine touches all of them.
 */
import { writeFile } from 'node:fs/promises';
import type { Browser, CDPSession, Frame, Page } from '@playwright/test';
import { lessonOf } from '../e2e/playerHost';
import { createPlayerMessage, type PlayerContext } from '../slides/messages';
import { sampleLesson } from '../slides/sampleLesson';
import { type Change, middle, openStill, watchChanges } from './changes';
import type { Figures } from './figures';
import { median, openBrowser, SLOW_LINE, servePages, signIn } from './pages';

/**
 * `type` comes after the spread, so it wins over a field of that name in the data.
 */
const slides = sampleLesson.slides.map(({ type, data }) => ({ ...data, type }));
const [question] = slides.filter(({ type }) => type === 'multiple-choice-game');
/**
 * The first multiple-choice slide is put in front and stays in its own place too, so it occurs
 * twice. Without such a slide, a title takes the front.
 */
const lesson = lessonOf([question ?? { type: 'title' }, ...slides], sampleLesson.config);

const SLIDE = '.slide.active';

const context: PlayerContext = {
  slidedeck: {
    id: 'lesson-1',
    userId: 'learner-ada',
    stars: {},
    disableAnswerFeedback: false,
    enableStars: false,
    isScored: false,
    platform: 'browser-desktop',
    attempt: 'attempt-1',
    aiccURL: '',
    config: lesson,
  },
  uploadConfiguration: {},
};

/** Like the app, the page hands over the lesson as soon as the frame is there. */
const hostPage = (address: string) => `<!doctype html>
  <style>body, iframe { margin: 0; border: 0; width: 100%; height: 100vh; display: block }</style>
  <script>
    const message = ${JSON.stringify(JSON.stringify(createPlayerMessage('player-context', context))).replaceAll('<', '\\u003c')};
    const handOver = ({ contentWindow }) => contentWindow.postMessage(message, '*');
  </script>
  <iframe src="${address}" onload="handOver(this)"></iframe>`;

interface Visit {
  page: Page;
  frame: Frame;
  devtools: CDPSession;
  /** From the frame's first request until the slide's heading is seen, in milliseconds. */
  time: number;
}

async function visit(browser: Browser, app: string, address: string): Promise<Visit> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  // Gives the host page the origin of the app, which it keeps when its content is set. It also
  // happens before the line is slowed, so it costs little time.
  await page.goto(`${app}/settings.js`);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', SLOW_LINE);
  // With "commit" the call does not wait for the frame to load, so the search for the slide can
  // begin while the player is still loading.
  await page.setContent(hostPage(address), { waitUntil: 'commit' });
  const frame = (await (await page.waitForSelector('iframe')).contentFrame()) as Frame;
  return { page, frame, devtools, time: await untilSlide(frame) };
}

/** Brings the milliseconds from the frame's first request until the slide's heading is seen. */
async function untilSlide(frame: Frame): Promise<number> {
  // Runs inside the frame, where `SLIDE` does not exist, so the selector is written out. It gives
  // a falsy value until the heading is visible, then the time since the frame's own document
  // began, which ends the wait. It is tried once per animation frame.
  const isSeen = () => document.querySelector('.slide.active #title')?.checkVisibility() && performance.now();
  const seen = await frame.waitForFunction(isSeen, undefined, { polling: 'raf' });
  return Number(await seen.jsonValue());
}

/** From the tap on "Start" in the app, on the same slow line. The slide is drawn while the loading dialog still covers it. */
async function startLesson(browser: Browser, app: string): Promise<number> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(`${app}/login`);
  // Signing in comes before the line is slowed; the lesson's page and all after it load slowly.
  await signIn(page);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', SLOW_LINE);
  await page.goto(`${app}/lesson/greeting`);
  const start = page.getByTestId('start-lesson');
  await start.waitFor();
  // The learner reads what the lesson is about.
  await page.waitForTimeout(5000);
  // The mark is set in the page by the click itself, so the time Playwright needs to prepare the
  // click does not count.
  await start.evaluate((button) => button.addEventListener('click', () => performance.mark('start')));
  await start.click();
  const frame = (await (await page.waitForSelector('#lesson-iframe')).contentFrame()) as Frame;
  // The frame may hold another document at first. Its clock starts anew with the player's, so the
  // wait for the slide must not begin earlier.
  await frame.waitForURL('**/player.html');
  const time = await untilSlide(frame);
  // App and frame count from different origins, so both are brought to the time since the epoch.
  // If the tap is at 8,000, the frame's document starts at 8,300 and the slide is seen 900 later,
  // the result is 8,300 + 900 - 8,000 = 1,200 ms.
  const tapped = await page.evaluate(
    () => performance.timeOrigin + (performance.getEntriesByName('start')[0]?.startTime ?? 0),
  );
  const opened = await frame.evaluate(() => performance.timeOrigin);
  await page.close();
  return opened + time - tapped;
}

const turnTo = (index: number, app: string) => {
  // The message is itself JSON text; the second `stringify` below makes it a literal inside the
  // script. Origin and source are given because an event made by hand would otherwise have an
  // empty origin and no source.
  const data = JSON.stringify(createPlayerMessage('subscribe:event:goToPage', index));
  return `dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(data)}, origin: '${app}', source: parent }))`;
};

/** From slide to slide on a phone; and to the same slides in plain HTML, in the same seconds. */
async function turn(browser: Browser, app: string, build: string) {
  const { page, frame } = await visit(browser, app, `${build}/player.html`);
  // Lets the work of starting end before the first turn is measured.
  await page.waitForTimeout(2000);
  const watch = await watchChanges(page);
  // The copy is made while the first slide is active, as that is the part that gives way at the
  // first turn.
  const turnInHtml = await openStill(browser, `${build}/static.html`, await frame.content(), SLIDE);
  const turns = { player: [] as Change[], html: [] as Change[] };
  // Takes every fourth slide, from index 3: 3, 7, 11 and so on.
  for (let index = 3; index < lesson.slides.length; index += 4) {
    turns.player.push(await watch(frame, turnTo(index, app), SLIDE));
    // Taken after the player has turned, so the plain page changes to the very slide that was just
    // timed.
    turns.html.push(await turnInHtml(await frame.locator(SLIDE).evaluate((slide) => slide.outerHTML)));
  }
  await page.close();
  return turns;
}

/** How long learners wait for the first slide, beside a page that holds nothing but that slide; and for the next. */
export async function player(): Promise<Figures> {
  const { app, close } = await servePages();
  const build = `${app.replace(/\d+$/, (port) => String(Number(port) + 1))}/pellum-builds/bench/build`;
  const browser = await openBrowser();
  try {
    const { frame, page } = await visit(browser, app, `${build}/player.html`);
    await frame.waitForSelector('.state-prompt');
    // The visit before this is there for its content, and its time is not used. The slide has to
    // be showing by now, since without scripts the copy can never draw it later.
    await writeFile('dist/pellum/static.html', (await frame.content()).replace(/<script.*?<\/script>/gs, ''));
    await page.close();
    const times = { player: [] as number[], still: [] as number[], app: [] as number[] };
    for (let run = 0; run < 5; run++) {
      const still = await visit(browser, app, `${build}/static.html`);
      times.still.push(still.time);
      await still.page.close();
      const playing = await visit(browser, app, `${build}/player.html`);
      times.player.push(playing.time);
      await playing.page.close();
      times.app.push(await startLesson(browser, app));
    }
    const turns = await turn(browser, app, build);
    const [inPlayer, inHtml] = [middle(turns.player), middle(turns.html)];
    // The budget of 1.5 below holds for the start from the app, not for the player alone: 1,400 ms
    // beside 1,000 ms for the static page gives 1.4 and passes.
    const [first, still, started] = [median(times.player), median(times.still), median(times.app)];
    return {
      'the player alone, until the first slide is seen': { value: first, unit: 'ms' },
      'from the tap on "Start" in the app': { value: started, unit: 'ms' },
      'beside a static page of the slide': { value: started / still, unit: 'times', atMost: 1.5 },
      'a turn, until it is drawn': { value: inPlayer.drawn, unit: 'ms' },
      'a turn beside plain HTML': { value: inPlayer.drawn / inHtml.drawn, unit: 'times', atMost: 5 },
      'work for it': { value: inPlayer.work, unit: 'ms' },
      'work beside plain HTML': { value: inPlayer.work / inHtml.work, unit: 'times', atMost: 4.5 },
      'work for the longest turn': { value: Math.max(...turns.player.map(({ work }) => work)), unit: 'ms' },
    };
  } finally {
    // Runs after a failure too, so neither the browser nor the servers outlive the measure.
    await browser.close();
    close();
  }
}
