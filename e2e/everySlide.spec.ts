/**
 * Finds what learners can't get at, or can't read, on the slides of the player's own lesson. As part of all tests it looks
 * at the fullest slide of each type, on a small phone with large text. Slides that are named with a pattern are played to
 * their ends in every setting, which takes its time: `SLIDES=^chat npm test -- e2e/everySlide.spec.ts`, or `SLIDES=.` for
 * all.
 */

import type { Page } from '@playwright/test';
import config from '../playwright.config';
import { sampleLesson } from '../slides/sampleLesson';
import { paleWords } from './contrast';
import { expect, test } from './fixtures';
import { settle } from './places';
import { PlayerHost } from './playerHost';
import { outOfReach } from './reach';

/** When the pictures come. */
type Line = 'at once' | 'late' | 'never' | 'broken';

interface Setting {
  size: [width: number, height: number];
  direction: 'ltr' | 'rtl';
  /** In percent. */
  text: number;
  pictures: Line;
}

/** Between them, each size meets both directions, both sizes of text, and pictures that are late or missing. */
const settings: Setting[] = [
  { size: [360, 640], direction: 'rtl', text: 200, pictures: 'late' },
  { size: [360, 640], direction: 'ltr', text: 100, pictures: 'at once' },
  { size: [390, 844], direction: 'rtl', text: 100, pictures: 'never' },
  { size: [390, 844], direction: 'ltr', text: 200, pictures: 'broken' },
  { size: [1280, 800], direction: 'ltr', text: 100, pictures: 'broken' },
  { size: [1280, 800], direction: 'rtl', text: 200, pictures: 'late' },
  // A phone on its side
  { size: [844, 390], direction: 'ltr', text: 100, pictures: 'at once' },
];

// Where learners have a mouse, scroll bars take room.
test.use({ launchOptions: { ...config.use?.launchOptions, ignoreDefaultArgs: ['--hide-scrollbars'] } });

const wanted = process.env.SLIDES;
const slides = sampleLesson.slides
  .filter(({ name }) => new RegExp(wanted ?? '-full$').test(String(name)))
  .map(({ name, type, data }) => ({ ...data, type, name: String(name) }));

const address = 'https://pictures.test/';

/** Behind the slides, the worst for white words */
const background = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg"><rect width="100%" height="100%" fill="white"/></svg>',
)}`;

/** The samples hold their pictures; here they come over the line, like those of lessons. */
async function sendPictures(page: Page, pictures: Line) {
  const drawings: string[] = [];
  const json = JSON.stringify(slides).replace(/data:image\/svg\+xml,([^"\\]+)/g, (_, drawing) => {
    if (!drawings.includes(drawing)) drawings.push(drawing);
    return `${address}${drawings.indexOf(drawing)}.svg`;
  });
  await page.route(`${address}*`, async (route) => {
    if (pictures === 'never') return;
    if (pictures === 'broken') return route.fulfill({ status: 404 });
    if (pictures === 'late') await new Promise((resolve) => setTimeout(resolve, 1000));
    const body = decodeURIComponent(drawings[Number.parseInt(route.request().url().replace(address, ''), 10)] ?? '');
    // By now, the slide may have been left.
    await route.fulfill({ contentType: 'image/svg+xml', body }).catch(() => undefined);
  });
  return JSON.parse(json) as typeof slides;
}

/** Takes the keys to what was pressed least so far, and brings the one that does something there. */
function focusNext(slide: Element): string | undefined {
  const isOpen = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true, opacityProperty: true }) && !element.closest('[inert]');
  const pressesOf = ({ dataset }: HTMLElement) => Number(dataset.presses ?? 0);
  // Something is in the learner's hand, and the keys are where it can go. Not every place takes it: each time that it is
  // picked up, it goes one place further.
  const active = document.activeElement as HTMLElement;
  const held = slide.querySelector<HTMLElement>('.held');
  if (held && slide.contains(active) && !held.contains(active)) {
    const passed = Number(held.dataset.passed ?? 0);
    const isThere = passed >= (pressesOf(held) - 1) % 5;
    held.dataset.passed = String(isThere ? 0 : passed + 1);
    return isThere ? 'Enter' : 'Tab';
  }
  const aside =
    '.btn-done, .btn-exit, .btn-more, .btn-enlarge, .btn-replay, .btn-up, .prev-wp, .goto-next, media-controller *';
  const things = [...slide.querySelectorAll<HTMLElement>('button, [role="button"], [role="slider"]')].filter(
    (thing) => isOpen(thing) && !thing.matches(aside) && thing.getAttribute('aria-disabled') !== 'true',
  );
  const letter = slide.querySelector<HTMLElement>('.blank.active')?.dataset.letter;
  const next =
    things.find((thing) => thing.matches('.btn-close, .exit-video, .exit-btn')) ??
    things.find((thing) => letter && thing.dataset.letter === letter && thing.matches('.letter')) ??
    things.sort((one, other) => pressesOf(one) - pressesOf(other))[0];
  if (!next) return undefined;
  next.dataset.presses = String(pressesOf(next) + 1);
  next.focus({ preventScroll: true });
  if (!next.matches('[role="slider"]')) return 'Enter';
  return pressesOf(next) % 2 ? 'End' : 'Home';
}

/** Reads to the end, and watches whatever there is. */
function readOn(slide: Element): void {
  for (const area of slide.querySelectorAll('.content-scroll')) area.scrollTo(0, 1e6);
  for (const video of slide.querySelectorAll('video')) video.dispatchEvent(new Event('ended'));
}

const pageNumber = ({ player }: PlayerHost) => player.getByTestId('lesson-header-page-num');

async function faultsOf({ page, slide }: PlayerHost) {
  await slide.evaluate(settle);
  return [...(await slide.evaluate(outOfReach)), ...(await paleWords(page, slide))];
}

/** Goes to a slide, and brings what nobody can reach or read there. */
async function open(host: PlayerHost, index: number, pictures: Line): Promise<string[]> {
  await host.send('subscribe:event:goToPage', index);
  await expect(pageNumber(host)).toHaveText(String(index + 1));
  await host.page.clock.runFor(pictures === 'never' ? 9000 : 1000);
  return faultsOf(host);
}

/** Presses what there is until the slide leads on. Brings the faults that showed meanwhile. */
async function play(host: PlayerHost, index: number, pictures: Line): Promise<string[]> {
  const { page, player, slide } = host;
  const faults = new Set(await open(host, index, pictures));
  const look = async () => {
    for (const fault of await faultsOf(host)) faults.add(fault);
  };
  const hasLeft = async () =>
    (await pageNumber(host).textContent()) !== String(index + 1) || (await host.events()).at(-1) === 'exit';
  const wayOn = slide.locator('.btn-done, .goto-next').filter({ visible: true });
  const feedback = player.locator('#slide-answer.active #slide-answer-continue');
  // Some questions end by themselves once nothing is left to do.
  const isOver = async () => (await wayOn.count()) > 0 || (await feedback.count()) > 0 || (await hasLeft());

  for (let step = 0; step < 150 && !(await isOver()); step++) {
    const text = player.locator('#text-input-view.active textarea');
    if (await text.count()) {
      await text.fill('Nobody was hurt, but it was close. '.repeat(5));
      await player.locator('#text-input-dismiss-btn').click();
      continue;
    }
    const key = await slide.evaluate(focusNext);
    if (key) await page.keyboard.press(key);
    else await slide.evaluate(readOn);
    // Games end with their time.
    await page.clock.runFor(step < 10 ? 1000 : 4000);
    if (step < 4 && !(await hasLeft())) await look();
  }
  if (!(await isOver())) {
    await slide.evaluate(readOn);
    await host.send('UPLOAD_MEDIA_FROM_SOURCE_FAILURE', { message: 'There is no device to choose a video on' });
    // So long, some questions wait for an answer.
    await page.clock.runFor(60_000);
  }
  if (await hasLeft()) return [...faults];
  await look();
  if (!(await feedback.count())) await wayOn.first().click();
  await page.clock.runFor(3000);
  if (await feedback.count()) await feedback.click();
  await page.clock.runFor(1000);
  if (!(await hasLeft())) faults.add('does not lead on');
  return [...faults];
}

for (const { size, direction, text, pictures } of wanted ? settings : settings.slice(0, 1)) {
  const [width, height] = size;
  test.describe(`${width} x ${height}, ${direction}, text at ${text} %, pictures ${pictures}`, () => {
    test.use({ viewport: { width, height }, contextOptions: { reducedMotion: 'reduce' }, actionTimeout: 10_000 });

    test('slides hold nobody up', async ({ page, backend }) => {
      test.setTimeout(slides.length * 30_000);
      const browser = await page.context().newCDPSession(page);
      await browser.send('Page.setFontSizes', { fontSizes: { standard: (16 * text) / 100 } });
      await page.route(
        ({ hostname }) => hostname !== 'localhost',
        (route) => route.fulfill({ contentType: 'text/html', body: '' }),
      );
      const lesson = await sendPictures(page, pictures);
      await page.clock.install();
      const host = await PlayerHost.open(page, backend.address, {
        slides: lesson,
        style: { direction, hasAnswerFeedback: true, background },
      });
      for (const [i, { name }] of lesson.entries()) {
        const faults = await (wanted ? play : open)(host, i, pictures).catch(({ message }) => [message]);
        expect.soft(faults, name).toEqual([]);
      }
    });
  });
}
