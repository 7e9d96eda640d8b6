import { writeFile } from 'node:fs/promises';
import type { Browser, CDPSession, Frame, Page } from '@playwright/test';
import { lessonOf } from '../e2e/playerHost';
import { createPlayerMessage, type PlayerContext } from '../slides/messages';
import { sampleLesson } from '../slides/sampleLesson';
import type { Figures } from './figures';
import { median, openBrowser, SLOW_LINE, servePages } from './pages';

const slides = sampleLesson.slides.map(({ type, data }) => ({ ...data, type }));
const [question] = slides.filter(({ type }) => type === 'multiple-choice-game');
const lesson = lessonOf([question ?? { type: 'title' }, ...slides], sampleLesson.config);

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
  await page.goto(`${app}/settings.js`);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', SLOW_LINE);
  await page.setContent(hostPage(address), { waitUntil: 'commit' });
  const frame = (await (await page.waitForSelector('iframe')).contentFrame()) as Frame;
  const seen = await frame.waitForFunction(
    () => document.querySelector('.slide.active #title')?.checkVisibility() && performance.now(),
    undefined,
    { polling: 'raf' },
  );
  return { page, frame, devtools, time: Number(await seen.jsonValue()) };
}

/** What the browser works for a turn: the change itself, and the frame that draws it. */
const turnTo = (frame: Frame, app: string, index: number) =>
  frame.evaluate(
    ([data, origin]) =>
      new Promise<number>((resolve) => {
        const start = performance.now();
        dispatchEvent(new MessageEvent('message', { data, origin, source: parent }));
        const changed = performance.now() - start;
        requestAnimationFrame(() => {
          const drawing = performance.now();
          const { port1, port2 } = new MessageChannel();
          port1.onmessage = () => resolve(changed + performance.now() - drawing);
          port2.postMessage(undefined);
        });
      }),
    [JSON.stringify(createPlayerMessage('subscribe:event:goToPage', index)), app],
  );

/** How long learners wait for the first slide, beside a page that holds nothing but that slide; and for the next. */
export async function player(): Promise<Figures> {
  const { app, close } = await servePages();
  const build = `${app.replace(/\d+$/, (port) => String(Number(port) + 1))}/pellum-builds/bench/build`;
  const browser = await openBrowser();
  try {
    const { frame, page } = await visit(browser, app, `${build}/player.html`);
    await frame.waitForSelector('.state-prompt');
    await writeFile('dist/pellum/static.html', (await frame.content()).replace(/<script.*?<\/script>/gs, ''));
    await page.close();
    const times = { player: [] as number[], still: [] as number[] };
    const turns: number[] = [];
    for (let run = 0; run < 5; run++) {
      const still = await visit(browser, app, `${build}/static.html`);
      times.still.push(still.time);
      await still.page.close();
      const playing = await visit(browser, app, `${build}/player.html`);
      times.player.push(playing.time);
      await playing.page.waitForTimeout(2000);
      for (const index of lesson.slides.keys()) turns.push(await turnTo(playing.frame, app, index));
      await playing.page.close();
    }
    const [first, still] = [median(times.player), median(times.still)];
    return {
      'until the first slide is seen': { value: first, unit: 'ms' },
      'beside a static page of it': { value: first / still, unit: 'times', atMost: 1.5 },
      'a turn': `${median(turns).toFixed(1)} ms of work, the longest ${Math.max(...turns).toFixed(1)} (a frame has 16.7)`,
    };
  } finally {
    await browser.close();
    close();
  }
}
