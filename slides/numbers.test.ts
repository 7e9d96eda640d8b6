/*
 * Answers slides as a learner would, with clicks and keys on the rendered element, and compares
 * the results they record. `open` loads the view of a type and shows it with its data, `press`
 * plays a list of inputs, and a click on `.btn-done` hands in the answer. Timers are fake: time
 * stands still until a test advances it, so clicks in a row fall into the same instant.
 */
import { showSlide } from '@pellum/slide/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { SlideData } from './lesson';
import { loadSlideViews, type SlideViewClass } from './views';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * A new map for each call, so the view is loaded by its type name, and one slide shares no element
 * with the next.
 */
async function open(type: string, data: SlideData) {
  const views = new Map<string, SlideViewClass>();
  await loadSlideViews([type], views);
  return showSlide(views.get(type) as SlideViewClass, data);
}

/** What is pressed, and how often: a key on a knob, or a button. */
type Presses = [selector: string, key: string, times: number][];

/**
 * Enter becomes a click, while other keys are sent as bubbling keydown events, which listeners
 * further up receive as well. A selector that finds nothing is passed over in silence.
 */
function press(slide: HTMLElement, presses: Presses) {
  for (const [selector, key, times] of presses) {
    for (let i = 0; i < times; i++) {
      // Looked up again for each press, because the one before may have changed which element
      // matches.
      const target = slide.querySelector<HTMLElement>(selector);
      if (key === 'Enter') target?.click();
      else target?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    }
  }
}

const knob = '[role="slider"]';
const numbers = [{ number: 10 }, { number: 100, correct: true }];
const bars = [{ value: 70 }, { value: 30 }];

// Each row has the type, the data, the presses that lead to the right answer, and the content to
// be recorded. A plain wheel selector finds the first wheel, the one with `+` the second: two
// steps down on the tens and two up on the ones give -20 + 2 = -18. With the answer 150 there are
// three wheels although two were asked for, so one step on the first leads from 50 to 150.
test.each<[string, SlideData, Presses, unknown]>([
  ['dial', { dial: { max: 20 }, answer: { value: 3 } }, [[knob, 'ArrowRight', 3]], 3],
  ['slider', { slider: { max: 1, increment: 0.1 }, answer: { value: 0.3 } }, [[knob, 'ArrowRight', 3]], 0.3],
  ['pie-chart', { pie: {}, answer: { value: 20 } }, [[knob, 'PageUp', 2]], 20],
  [
    'dial-distribution',
    { dial: { correct: 100, incorrect: [0, 1, 1000] }, distribution: 'Logarithmic' },
    [[knob, 'ArrowRight', 2]],
    100,
  ],
  [
    'number-picker',
    { number: { digits: 2 }, answer: { value: 11 } },
    [
      ['.number-picker-arr-up', 'Enter', 1],
      ['.number-picker + .number-picker .number-picker-arr-up', 'Enter', 1],
    ],
    11,
  ],
  // Below 0, and with more digits than the author has asked for
  [
    'number-picker',
    { number: { digits: 2 }, answer: { value: -18 } },
    [
      ['.number-picker-arr-down', 'Enter', 2],
      ['.number-picker + .number-picker .number-picker-arr-up', 'Enter', 2],
    ],
    -18,
  ],
  [
    'number-picker',
    { number: { digits: 2, initial: 50 }, answer: { value: 150 } },
    [['.number-picker-arr-up', 'Enter', 1]],
    150,
  ],
  ['number-sentence', { title: 'We sold ##', numbers }, [['.btn-up .btn', 'Enter', 2]], 100],
  ['ratio', { ratio: { bars, increment: 10 } }, [[knob, 'ArrowRight', 7]], 70],
])('%s takes the right number, and no other', async (type, data, presses, content) => {
  const { element, results } = await open(type, data);
  press(element, [...presses, ['.btn-done', 'Enter', 1]]);
  // An array has to match in length too, so this also proves that there is just one result.
  expect(results).toMatchObject([{ isCorrect: true, answerDetails: expect.arrayContaining([]) }]);
  // A ratio records two answers, of which only the number is checked here.
  expect(results[0]?.answerDetails).toMatchObject(
    type === 'ratio' ? [{}, {}] : [{ answer: { content, correct: true } }],
  );

  // The second round has to miss the answer, so it plays just one press of the first entry: the
  // dial stops at 1 instead of 3. Where a single press would already be right, it takes two, and
  // the picker goes from 50 to 250.
  const again = await open(type, data);
  const [[selector, key, times]] = presses as [[string, string, number]];
  press(again.element, [
    [selector, key, times === 1 && presses.length === 1 ? 2 : 1],
    ['.btn-done', 'Enter', 1],
  ]);
  expect(again.results).toMatchObject([{ isCorrect: false }]);
});

/**
 * The value 7.75 lies on a step of 0.25 but needs two decimals, one more than the labels have.
 */
const price = { min: 6.5, max: 11.5, increment: 0.25, prefix: '$', decimals: 1 };

test.each<[string, SlideData]>([
  ['dial', { dial: price, answer: { value: 7.75 } }],
  ['slider', { slider: price, answer: { value: 7.75 } }],
  ['dial-distribution', { dial: { ...price, correct: 7.75, incorrect: [5] } }],
])('%s shows the right value as it is, whatever decimals its labels have', async (type, data) => {
  const { element } = await open(type, data);
  // Read without any press, since the right value is in the markup from the start.
  expect(element.querySelector('[class*="knob-answer"]')?.textContent?.trim()).toBe('$7.75');
});

// Bars without a value, or both with 0, favour no side. The seven steps are an arbitrary amount
// that has to be accepted.
test.each([{}, { value: 0 }])('tied bars with %j take any amount', async (amount) => {
  const named = ['Tea', 'Coffee'].map((title) => ({ title, ...amount }));
  const { element, results } = await open('ratio', { ratio: { bars: named } });
  press(element, [
    [knob, 'ArrowRight', 7],
    ['.btn-done', 'Enter', 1],
  ]);
  expect(results).toMatchObject([{ isCorrect: true }]);
});

const pairs = ['a', 'b'].map((text) => ({ left: text, right: text.toUpperCase() }));
/**
 * The names come from the place in the group, so both groups below have a `0.png` and a `1.png`.
 */
const images = (correct: boolean[]) => ({
  images: correct.map((isRight, i) => ({ image: `${i}.png`, correct: isRight })),
});

test('pictures are tapped in their order; a later tap takes one back, and the second half of a double tap none', async () => {
  const { element, results } = await open('tap-in-order', { list: ['a', 'b', 'c'] });
  const card = (place: number) => `.tappy[data-true-index="${place}"]`;
  // Two clicks without time between them count as one tap, so card 1 is now taken first.
  press(element, [[card(1), 'Enter', 2]]);
  // Long enough for the next tap on the same card to count by itself.
  vi.advanceTimersByTime(400);
  // The first tap takes card 1 back, and then all three follow in order. Had the double tap
  // counted twice, card 1 would be free here, this tap would take it, and the numbers below would
  // not be 1, 2, 3.
  press(
    element,
    [1, 0, 1, 2].map((place) => [card(place), 'Enter', 1]),
  );
  expect([0, 1, 2].map((place) => element.querySelector(`${card(place)} .number`)?.textContent)).toEqual([
    '1',
    '2',
    '3',
  ]);
  press(element, [['.btn-done', 'Enter', 1]]);
  expect(results).toMatchObject([{ isCorrect: true, answerDetails: [{ answer: { content: 'a | b | c' } }] }]);
});

test('of a pair of pictures none, one or both can be right, and wrong ones can be refused', async () => {
  const { element, results } = await open('image-pair', {
    multi: true,
    reject: true,
    groups: [images([true, true]), images([false, false])],
  });
  // Wrong pictures are clicked as well, and with `reject` they must not spoil the result.
  for (const card of element.querySelectorAll<HTMLElement>('.image-container')) card.click();
  press(element, [['.btn-done', 'Enter', 1]]);
  expect(results).toMatchObject([{ isCorrect: true }]);
  // Of the second pair, nothing was the right answer.
  const recorded = results[0]?.answerDetails?.map(({ answer }) => [answer.content, answer.correct]);
  // Sorted, so that the order in which the answers are recorded doesn't matter.
  expect(recorded?.sort()).toEqual([
    ['', true],
    ['0.png', true],
    ['1.png', true],
  ]);
});

test('keys put a list into its order, which it never has at the start', async () => {
  const { element, results } = await open('reorder', { list: ['a', 'b'] });
  const [first] = element.querySelectorAll<HTMLElement>('.draggy');
  // Two items have just one other order, so b has to come first.
  expect(first?.dataset.content).toBe('b');
  // Enter picks up b, ArrowDown moves it below a, and the second Enter puts it down. If it were
  // still held, ArrowUp would bring it back above a, and the result would be wrong.
  press(element, [
    ['.draggy .btn', 'Enter', 1],
    ['.held .btn', 'ArrowDown', 1],
    // Put down at once, it stays there.
    ['.held .btn', 'Enter', 1],
    ['.held .btn', 'ArrowUp', 1],
    ['.btn-done', 'Enter', 1],
  ]);
  expect(results).toMatchObject([{ isCorrect: true, answerDetails: [{ answer: { content: 'a | b' } }] }]);
});

test('items that share a name may lie on it together', async () => {
  const list = [
    { image: 'a', name: 'Letter' },
    { image: 'b', name: 'Letter' },
    { image: '1', name: 'Number' },
  ];
  const { element, results } = await open('drag-to-match', { list });
  for (const { name } of list) {
    // The first item of this name that does not lie on a target yet. Without the second condition,
    // the other letter would never get its turn.
    const item = [...element.querySelectorAll<HTMLElement>('.draggy')].find(
      (one) => one.dataset.name === name && !one.closest('.droppy'),
    );
    item?.click();
    element.querySelector<HTMLElement>(`.droppy[data-name="${name}"]`)?.click();
  }
  // Three items but two names, hence two targets.
  expect(element.querySelectorAll('.droppy')).toHaveLength(2);
  expect(element.classList).toContain('state-touched');
  press(element, [['.btn-done', 'Enter', 1]]);
  expect(results).toMatchObject([{ isCorrect: true }]);
});

// The item is put on its target, but `.btn-done` is never pressed, so the timer ends the slide.
// With `reject` the finished work counts as right; without it, the answer is too slow and not
// right.
test.each([true, false])('done, but time has run out: right where wrong answers are refused (%s)', async (reject) => {
  const list = [{ image: 'a', name: 'Letter' }];
  const { element, results } = await open('drag-to-match', { list, reject, game: { timer: { limit: 20 } } });
  vi.advanceTimersByTime(3000);
  press(element, [
    ['.draggy', 'Enter', 1],
    ['.droppy', 'Enter', 1],
  ]);
  vi.advanceTimersByTime(20_000);
  expect(results).toMatchObject([{ isCorrect: reject, isTooSlow: !reject }]);
});

test('keys join the halves of pairs, also when each is pressed twice, and each half has one line', async () => {
  const { element, results } = await open('connect', { pairs });
  for (const [i, box] of element.querySelectorAll<HTMLElement>('.connect-box').entries()) {
    // Gives the boxes places in two columns and in rows 100 apart: the fourth one, at i = 3, gets
    // `300 100 100 50`.
    box.dataset.box = `${i % 2 ? 300 : 0} ${100 * Math.floor(i / 2)} 100 50`;
  }
  const half = (text: string) =>
    [...element.querySelectorAll<HTMLElement>('.connect-box')].find(({ textContent }) => textContent === text);
  // First a is joined to B, which is wrong, then a to A and b to B. The result can only be right
  // if the later lines replace the first one, and if the second press of each half undoes nothing.
  for (const text of ['a', 'a', 'B', 'B', 'a', 'a', 'A', 'A', 'b', 'b', 'B', 'B']) half(text)?.click();
  expect(element.classList).toContain('state-touched');
  press(element, [['.btn-done', 'Enter', 1]]);
  expect(results).toMatchObject([
    { isCorrect: true, answerDetails: [{ answer: { content: 'A' } }, { answer: { content: 'B' } }] },
  ]);
});
