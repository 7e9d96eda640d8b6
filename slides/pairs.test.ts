/*
 * Checks that halves which look the same can stand for each other, on slides that join pairs, in
 * the memory game and in the two helpers behind the comparison. The joining slides share one table
 * of answers: an entry in `slides` brings the view, the data and a `join` function that hides how
 * a pair is made there. The pairs hold "Fruit" twice with different partners, so either partner is
 * right for either fruit.
 */
import { showSlide } from '@pellum/slide/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { ConnectView } from './connect/view';
import { DragToMatchView } from './drag-to-match/view';
import { GameMemoryView } from './game-memory/view';
import { looksSame, placesIn } from './pairs';

// Vitest runs the returned function after each test, which brings the real timers back.
beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

const pairs = [
  ['Fruit', 'Apple'],
  ['Fruit', '<b>Pear</b>'],
  ['Leaf', 'Kale'],
] as const;

/**
 * Compares the visible text without tags, so `<b>Pear</b>` is found as "Pear".
 */
const withText = (slide: HTMLElement, selector: string, text = '') =>
  [...slide.querySelectorAll<HTMLElement>(selector)].filter(({ textContent }) => textContent?.trim() === text);

/**
 * How a pair is made on each slide: the first, second … half with this text, and the other one. Half a pair, as its author
 * may have left it, asks nothing.
 */
const slides = {
  connect: {
    View: ConnectView,
    data: { pairs: [...pairs.map(([left, right]) => ({ left, right })), { left: 'Fruit' }] },
    // Both fruits stay in the left column, so `i` tells which of them is meant.
    join: (slide: HTMLElement, left: string, i: number, right: string) => {
      for (const [row, box] of [...slide.querySelectorAll<HTMLElement>('.connect-box')].entries()) {
        box.dataset.box = `${row % 2 ? 300 : 0} ${100 * Math.floor(row / 2)} 100 50`;
      }
      withText(slide, '[data-type=left]', left)[i]?.click();
      withText(slide, '[data-type=right]', right)[0]?.click();
    },
  },
  'drag-to-match': {
    View: DragToMatchView,
    data: {
      list: [...pairs.map(([image, name]) => ({ image, imageType: 'text', name, nameType: 'text' })), { name: 'Kale' }],
    },
    // Takes the first item still waiting in `.draggies`. Once the first fruit has been placed, the
    // second is the first match, so its place is not needed.
    join: (slide: HTMLElement, left: string, _: number, right: string) => {
      withText(slide, '.draggies .draggy', left)[0]?.click();
      withText(slide, '.droppy', right)[0]?.click();
    },
  },
};

/** What is joined to the first and the second fruit, and to the leaf; and which of it is right. */
const answers: [string[], boolean[]][] = [
  [
    ['Apple', 'Pear', 'Kale'],
    [true, true, true],
  ],
  [
    ['Pear', 'Apple', 'Kale'],
    [true, true, true],
  ],
  [
    ['Kale', 'Apple', 'Pear'],
    [false, true, false],
  ],
];

for (const [type, { View, data, join }] of Object.entries(slides)) {
  test.each(answers)(`${type}: %j is %j`, (rights, verdicts) => {
    const { element, results } = showSlide(View, data);
    const lefts = [['Fruit', 0] as const, ['Fruit', 1] as const, ['Leaf', 0] as const];
    // The order matters for dragging: the fruits have to be joined one after the other.
    for (const [i, [left, place]] of lefts.entries()) join(element, left, place, rights[i] as string);
    element.querySelector<HTMLElement>('.btn-done')?.click();
    // One wrong pair makes the whole answer wrong, as with Kale on a fruit in the last row.
    expect(results).toMatchObject([{ isCorrect: verdicts.every(Boolean) }]);
    const recorded = results[0]?.answerDetails?.map(({ answer }) => answer.correct);
    // Both sides are sorted, because only the number of right and wrong pairs counts. The verdicts
    // are copied first, since `sort` would change the shared table.
    expect(recorded?.sort()).toEqual([...verdicts].sort());
  });
}

test('cards that look the same stand for each other, and each pair is there once', () => {
  const tiles = [...pairs.slice(0, 2).map(([left, right]) => ({ left, right })), { right: 'Kale' }];
  const { element, results } = showSlide(GameMemoryView, { tiles });
  element.querySelector<HTMLElement>('.play-game')?.click();
  // Leaves out cards that are already open, so asking for "Fruit" twice opens both fruit cards.
  // The time afterwards lets the game close or keep them.
  const open = (...texts: string[]) => {
    for (const text of texts) withText(element, '.tile:not(.active)', `?${text}`)[0]?.click();
    vi.advanceTimersByTime(3000);
  };
  vi.advanceTimersByTime(1000);
  // Two equal cards are no pair, so both have to be closed again.
  open('Fruit', 'Fruit');
  expect(element.querySelector('.tile.active')).toBeNull();
  open('Fruit', 'Pear');
  open('Fruit', 'Apple');
  // The result comes after two pairs, so the lone "Kale" is not waited for.
  expect(results).toMatchObject([{ score: { total: 1000 } }]);
});

// Tags alone make no difference, but pictures and colours do. Black text and a white background
// count like unstyled text, and the last row differs because another character has the colour.
test.each([
  ['<b>Bin</b>', '<span class="a">Bin</span>', true],
  ['Step <img src="a.png">', 'Step <img src="b.png">', false],
  ['<i style="color: red">⬤</i>', '<i style="color: green">⬤</i>', false],
  ['<i style="color: red"><b>⬤</b></i>', '<b><i style="color: red">⬤</i></b>', true],
  ['In paper', '<i style="color: rgb(0, 0, 0)">In paper</i>', true],
  ['In paper', '<p><i style="background: white">In </i><b style="background: white">paper</b></p>', true],
  ['<i style="background: red">1</i>2', '1<i style="background: red">2</i>', false],
])('whether %s looks like %s: %s', (one, other, isSame) => {
  expect(looksSame({ content: one }, { content: other })).toBe(isSame);
});

// For each part made, the result gives its place in the wanted order, and a place is given once:
// in "baa" the two a's get 0 and 2. A part that is not wanted, like x, gets undefined.
test.each([
  ['abc', 'abc', [0, 1, 2]],
  ['aba', 'baa', [1, 0, 2]],
  ['ab', 'xba', [undefined, 1, 0]],
])('of %s, the parts of %s belong at %j', (wanted, made, places) => {
  const halves = (text: string) => [...text].map((content) => ({ content }));
  expect(placesIn(halves(wanted), halves(made))).toEqual(places);
});
