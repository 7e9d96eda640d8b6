/*
 * Works slides as hands do, by mouse, finger, key and double tap, and looks at the state that the
 * slide takes on. Each test opens a PlayerHost with its slides and waits for the class
 * state-prompt before it touches anything. The cases are tables: gestures, hands and tapped hold
 * the slides and what is done on them, and the loops below turn the entries into tests, except
 * that the tapped slides share one player and are visited in turn.
 */
import type { Locator, Page } from '@playwright/test';
import { lampPicture } from '../slides/pictures';
import { expect, test } from './fixtures';
import { type Place, placeOf, slideFinger } from './places';
import { PlayerHost, type TestSlide } from './playerHost';

/**
 * Presses at the first place, passes through the others and lets go at the last. Each leg is made
 * of four moves, so the slide sees the path in between and not just its corners.
 */
async function draw(page: Page, [start, ...way]: Place[]): Promise<void> {
  await page.mouse.move(...(start as Place));
  await page.mouse.down();
  for (const place of way) await page.mouse.move(...place, { steps: 4 });
  await page.mouse.up();
}

const answer = { correct: 'Well done' };

/** Each slide, and what the learner's hand does on it. */
const gestures = {
  categorise: {
    slide: { title: 'Which?', buttonText: 'Item', categories: [{ text: 'Wrong' }, { text: 'Right', correct: true }] },
    answer: async (page: Page, slide: Locator) =>
      draw(page, [await placeOf(slide.getByText('Item')), await placeOf(slide.getByText('Right'))]),
  },
  'circle-the-answer': {
    slide: { title: 'Which?', answers: { correct: 'Right', incorrect: ['Wrong', 'Bad'] } },
    answer: async (page: Page, slide: Locator) => {
      // Offsets for placeOf: to the right, below, to the left, above, and to the right again. The
      // last equals the first, so that the line closes around the word.
      const corners: Place[] = [[60, 0], [0, 26], [-60, 0], [0, -26], [60, 0]]; // biome-ignore format: a circle
      await draw(page, await Promise.all(corners.map((corner) => placeOf(slide.getByText('Right'), corner))));
    },
  },
  'construct-sentence': {
    slide: { title: 'One two' },
    answer: async (page: Page, slide: Locator) => {
      const area = slide.locator('.droppy-container');
      await draw(page, [await placeOf(slide.getByText('two')), await placeOf(area)]);
      // These places are looked up after the first drag has ended, as the word "two" lies in the
      // area only then. "One" passes over the area and is dropped on "two".
      await draw(page, [
        await placeOf(slide.getByText('One')),
        await placeOf(area),
        await placeOf(area.getByText('two')),
      ]);
    },
  },
  strikeout: {
    slide: { title: 'Lock the door', words: [{ replaces: 'door', incorrect: 'window' }] },
    answer: async (page: Page, slide: Locator) => {
      const word = slide.getByText('window');
      await draw(page, [await placeOf(word, [-60, 4]), await placeOf(word, [60, -4])]);
    },
  },
};

// The answer of an entry is renamed give, because answer is already the feedback text that each
// slide here gets. That text names the dialog awaited below, which shows that the gesture was
// judged right.
for (const [type, { slide, answer: give }] of Object.entries(gestures)) {
  test(`${type} is answered by hand`, async ({ page, backend }) => {
    const slides = [{ type, answer, ...slide }];
    const host = await PlayerHost.open(page, backend.address, { slides, style: { hasAnswerFeedback: true } });
    await expect(host.slide).toHaveClass(/state-prompt/);
    await give(page, host.slide);
    await host.slide.getByRole('button', { name: 'Continue' }).click();
    await expect(host.player.getByRole('dialog', { name: 'Well done' })).toBeVisible();
    // Screen readers hear of the tick.
    await expect(host.slide.getByText(', Correct').first()).toBeAttached();
  });
}

test.describe('by touch', () => {
  test.use({ hasTouch: true });

  test('one tap picks an item up, and the next one puts it into a category', async ({ page, backend }) => {
    const slides = [{ type: 'categorise', ...gestures.categorise.slide }];
    const host = await PlayerHost.open(page, backend.address, { slides });
    await expect(host.slide).toHaveClass(/state-prompt/);
    await host.slide.getByText('Item').tap();
    await host.slide.getByText('Right').tap();
    await expect(host.slide.locator('.category', { hasText: 'Right' })).toContainText('Item');
  });
});

const item = { type: 'categorise', ...gestures.categorise.slide };
const slider = { type: 'slider-survey', slider: { min: 0, max: 10, minLabel: 'As on the first day. '.repeat(12) } };
const carousel = { type: 'carousel', answers: ['One', 'Two', 'Three', 'Four'].map((content) => ({ content })) };

/** Turns to the second page, and presses the last dot when the strip stands there, before the slide knows that it does. */
const pressAtRest = ({ slide }: PlayerHost, saysEnd: boolean) =>
  slide.evaluate((element, saysEnd) => {
    const dots = element.querySelectorAll<HTMLElement>('.page');
    const pressLast = () => dots[dots.length - 1]?.click();
    // The scrollend of a strip does not bubble, so window hears it only while capturing, which is
    // also before any listener further down. The once matters: the press scrolls again, and the
    // end of that would press again.
    if (saysEnd) window.addEventListener('scrollend', pressLast, { capture: true, once: true });
    else {
      // With the property gone, code that looks for onscrollend in window takes the browser for
      // one without it. The listener below keeps the event itself from those further down.
      Reflect.deleteProperty(window, 'onscrollend');
      window.addEventListener('scrollend', (event) => event.stopImmediatePropagation(), true);
      let rest: ReturnType<typeof setTimeout>;
      const awaitRest = () => {
        clearTimeout(rest);
        // Each scroll event starts the 147 ms anew, so they run out only after a pause of that
        // length. The listener is taken off before the press, because the press scrolls, too.
        rest = setTimeout(() => {
          window.removeEventListener('scroll', awaitRest, true);
          pressLast();
        }, 147);
      };
      window.addEventListener('scroll', awaitRest, true);
    }
    // Comes last, since this press sets off the scrolling that the listeners wait for. The call
    // does not wait for the second press, which follows later inside the page.
    dots[1]?.click();
  }, saysEnd);

/** What hands do on a phone, and what the slide is then. */
const hands: Record<
  string,
  {
    slide: TestSlide;
    way: [part: string, beside?: Place][];
    resting?: Place[];
    isTwice?: boolean;
    /** What comes at once after that. */
    next?: (host: PlayerHost) => Promise<void>;
    /**
     * Is added straight to ".slide.active". Without a space it is a condition on the slide itself,
     * as in ".slide.active:has(.held)"; with a leading space it names something inside, as in
     * ".slide.active .carousel-item.active", and then that part has to be in full view.
     */
    outcome: string;
  }
> = {
  'a tap that slides picks an item up': {
    slide: item,
    way: [['text=Item'], ['text=Item', [7, 5]], ['text=Item', [10, 7]]],
    outcome: ':has(.held)',
  },
  'a tap that slides moves the knob of a slider': {
    slide: slider,
    way: [['.slider-bar'], ['.slider-bar', [9, 3]], ['.slider-bar', [12, 4]]],
    outcome: '.state-touched',
  },
  'a finger drags while another rests on the edge': {
    slide: item,
    way: [['text=Item'], ['text=Right']],
    resting: [[2, 400]],
    outcome: '.state-touched',
  },
  'who swipes twice chooses what lies in the middle': {
    slide: carousel,
    way: [
      ['.carousel', [150, 0]],
      ['.carousel', [100, 0]],
      ['.carousel', [0, 0]],
      ['.carousel', [-140, 0]],
    ],
    isTwice: true,
    outcome: ' .carousel-item.active',
  },
  'who goes on while the strip still moves has chosen what was pressed': {
    slide: { ...carousel, answers: [...carousel.answers, ...carousel.answers] },
    way: [['.carousel']],
    // Nothing waits for the strip between the two taps, so Continue can come while it is still on
    // its way to the last of eight items.
    next: async ({ slide }) => {
      await slide.locator('.page').last().tap();
      await slide.getByRole('button', { name: 'Continue' }).tap();
    },
    outcome: ' .carousel-item.active:last-child',
  },
  'who presses another dot as the strip comes to rest has chosen that one': {
    slide: carousel,
    way: [['.carousel']],
    next: (host) => pressAtRest(host, true),
    outcome: ' .carousel-item.active:last-child',
  },
  'who does so where browsers do not say that it rests has chosen that one, too': {
    slide: carousel,
    way: [['.carousel']],
    next: (host) => pressAtRest(host, false),
    outcome: ' .carousel-item.active:last-child',
  },
  'who turns on by one key, and to the end by another while the strip still moves, has seen the last picture': {
    slide: { type: 'image-slider', items: ['One', 'Two', 'Three'].map((caption) => ({ image: lampPicture, caption })) },
    way: [['.carousel']],
    next: async ({ slide, page }) => {
      await slide.locator('.carousel-item').first().press('ArrowDown');
      await page.keyboard.press('End');
    },
    outcome: '.state-touched',
  },
  'who turns the phone while the strip still moves has chosen what stays in view': {
    slide: carousel,
    way: [
      ['.carousel', [130, 0]],
      ['.carousel', [80, 0]],
      ['.carousel', [30, 0]],
    ],
    isTwice: true,
    // The screen turns from 360 by 640 to 640 by 360 a moment after the finger has left. The
    // outcome asks for no particular item: whichever is active must lie wholly in view.
    next: async ({ page }) => {
      await page.waitForTimeout(100);
      await page.setViewportSize({ width: 640, height: 360 });
      // A swipe may go on under it.
      await page.waitForTimeout(700);
    },
    outcome: ' .carousel-item.active',
  },
  'who scrolls over a slider, and begins a little aside, answers nothing': {
    slide: slider,
    way: [['.slider-bar'], ['.slider-bar', [7, -5]], ['.slider-bar', [9, -80]], ['.slider-bar', [9, -160]]],
    outcome: '.state-prompt',
  },
  'who scrolls at a slant over a slider answers nothing': {
    slide: slider,
    way: [['.slider-bar'], ['.slider-bar', [18, -25]], ['.slider-bar', [72, -100]]],
    outcome: '.state-prompt:not(:has(.btn-more.active))',
  },
};

/** Most browsers take a touch for a tap up to 15 px. */
const androidTest = test.extend({
  launchOptions: [
    ({ launchOptions }, use) =>
      use({ ...launchOptions, args: [...(launchOptions.args ?? []), '--touch-slop-distance=8'] }),
    { scope: 'worker' },
  ],
});

// Runs each entry of hands twice, the second time in a browser started with a touch slop of 8 px.
// The tap that slides an item ends at [10, 7], about 12 px from its start: still a tap where the
// limit is 15 px, but past it where it is 8.
for (const [phone, phoneTest] of Object.entries({ 'a phone': test, 'an Android phone': androidTest })) {
  phoneTest.describe(`on ${phone}`, () => {
    phoneTest.use({ hasTouch: true, isMobile: true, viewport: { width: 360, height: 640 } });

    for (const [name, { slide, way, resting, isTwice, next, outcome }] of Object.entries(hands)) {
      phoneTest(name, async ({ page, backend }) => {
        const host = await PlayerHost.open(page, backend.address, { slides: [slide] });
        await expect(host.slide).toHaveClass(/state-prompt/);
        // The places are all fixed before the finger goes down, because the parts may move along
        // with it.
        const places = await Promise.all(way.map(([part, beside]) => placeOf(host.slide.locator(part), beside)));
        await slideFinger(page, places, resting);
        // The second time, the finger lies there until the slide has come to rest.
        if (isTwice) await slideFinger(page, places, resting, 250);
        // Follows at once, as several entries count on a strip that still moves.
        await next?.(host);
        // Tries again until it holds or time runs out, so a strip under way can still come to
        // rest.
        await expect(host.player.locator(`.slide.active${outcome}`)).toBeInViewport({ ratio: 1 });
      });
    }
  });
}

const answers = [{ content: 'One', correct: true }, { content: 'Two', correct: true }, { content: 'Three' }];
const match = (image: string, name: string) => ({ image, imageType: 'text', name, nameType: 'text' });

const question = { mix: [{ text: 'Oil sinks' }] };
const category = { questions: [question, question] };

/** Each slide, what is tapped on it, and what the slide is then: as a rule, the learner may go on. */
const tapped: { slide: TestSlide; parts: string[]; outcome?: string }[] = [
  { slide: { type: 'categorise', ...gestures.categorise.slide }, parts: ['text=Item', 'text=Right'] },
  {
    slide: { type: 'drag-to-match', list: [match('Pear', 'Fruit'), match('Leek', 'Root')] },
    parts: ['text=Pear', 'text=Fruit', 'text=Leek', 'text=Root'],
  },
  {
    slide: { type: 'missing-word', title: 'Lock the door at night', words: ['door', 'night'] },
    parts: ['.draggy >> text=door', '.droppy >> nth=0', '.draggy >> text=night', '.droppy >> nth=1'],
  },
  {
    // The answers come where the question was.
    slide: { type: 'game-jeopardy', categories: [category, category], game: { timer: { isDisabled: true } } },
    parts: ['.play-game >> nth=0', '.btn-question >> nth=1'],
    outcome: '.show-question:not(:has(.judged-right, .judged-wrong))',
  },
  {
    slide: { type: 'image', url: lampPicture, caption: { title: 'A lamp' } },
    parts: ['.img'],
    outcome: '.caption-true:not(:has(dialog))',
  },
  { slide: { type: 'multiple-choice-game', selectable: 2, answers }, parts: ['text=One', 'text=Two'] },
  { slide: { type: 'multiple-choice-survey', selectable: 2, answers }, parts: ['text=One', 'text=Two'] },
  { slide: { type: 'reorder', list: ['One', 'Two', 'Three'] }, parts: ['.draggy >> nth=0', '.draggy >> nth=2'] },
  { slide: { type: 'tap-in-order', list: [lampPicture, lampPicture] }, parts: ['.tappy >> nth=0', '.tappy >> nth=1'] },
];

/** Both halves at once: on a busy machine, who waits for the first is too late with the second. */
const doubleTaps = {
  mouse: (page: Page, place: Place) => page.mouse.dblclick(...place),
  touch: (page: Page, place: Place) => Promise.all([page.touchscreen.tap(...place), page.touchscreen.tap(...place)]),
};

for (const [way, tapTwice] of Object.entries(doubleTaps)) {
  test.describe(`by ${way}`, () => {
    // The touchscreen refuses to tap in a context without touch.
    test.use({ hasTouch: way === 'touch' });

    test('who taps everything twice gets on', async ({ page, backend }) => {
      const host = await PlayerHost.open(page, backend.address, { slides: tapped.map(({ slide }) => slide) });
      for (const [i, { slide, parts, outcome = '.state-touched' }] of tapped.entries()) {
        await host.send('subscribe:event:goToPage', i);
        // The pages count from 0, in the order of tapped. The space after the type keeps
        // "slide-image" from matching a longer name such as "slide-image-slider", and the wait
        // keeps the taps off the slide before.
        await expect(host.slide).toHaveClass(new RegExp(`slide-${slide.type} .*state-prompt`));
        // Each place is looked up just before its two taps, since earlier ones may have moved the
        // parts, as when a word goes into its gap.
        for (const part of parts) await tapTwice(page, await placeOf(host.slide.locator(part)));
        // Both locators must mean the same element: the current slide, in the state asked for. A
        // soft failure lets the remaining slides have their turn, and the type in the message
        // tells which one failed.
        await expect.soft(host.slide.and(host.player.locator(outcome)), slide.type).toBeVisible({ timeout: 3000 });
      }
    });
  });
}
