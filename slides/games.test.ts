/*
 * Plays whole rounds of the games on rendered slides and checks the total they report. The helper
 * play switches the time limit off, so that a round has to end by the game's own rule, and moves a
 * fake clock forward after each press so that delayed steps can run. As long as no result has come
 * in the total is undefined, which is how the tests tell a running game from one that ended with
 * 0.
 */
import { drag, showSlide } from '@pellum/slide/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameElevatorView } from './game-elevator/view';
import { GameImageWordMatchView } from './game-image-word-match/view';
import { GameJeopardyView } from './game-jeopardy/view';
import { GameJumbleView } from './game-jumble/view';
import { GameMemoryView } from './game-memory/view';
import { GameNextInOrderView } from './game-next-in-order/view';
import { GameTrueOrFalseView } from './game-true-or-false/view';
import type { SlideViewClass } from './views';

beforeEach(() => {
  vi.useFakeTimers();
  // Vitest runs a function returned from beforeEach after the test, so real timers are back even
  // when the test fails.
  return () => vi.useRealTimers();
});

/** Begins a game without a time limit. */
function play(View: SlideViewClass, data: object) {
  // The game settings stand after the spread and therefore replace a game key in the data.
  const { element, results } = showSlide(View, { ...data, game: { timer: { isDisabled: true } } });
  element.querySelector<HTMLElement>('.play-game')?.click();
  const find = (selector: string) => element.querySelector<HTMLElement>(selector);
  /** Presses something, and waits until the game goes on. */
  const press = (selector: string) => {
    // A selector that matches nothing is passed over without an error, and only the time moves on.
    // A misspelt one therefore shows up later, as a wrong total.
    find(selector)?.click();
    vi.advanceTimersByTime(1500);
  };
  // The total is a function so that it reads the results at the moment of the call, not at the
  // start of the round.
  return { element, results, find, press, total: () => (results[0]?.score as { total: number } | undefined)?.total };
}

test('each statement belongs to one side, and the last one ends the game', () => {
  // One statement has no flag at all and has to be treated like the one that is marked false.
  const statements = [{ text: 'Yes', true: true }, { text: 'No' }, { text: 'Never', true: false }];
  const { find, press, total } = play(GameTrueOrFalseView, { statements });
  // The order is shuffled, so the right side is worked out from the text that is showing.
  press(find('.game-statement')?.textContent === 'Yes' ? '.game-true' : '.game-false');
  press(find('.game-statement')?.textContent === 'Yes' ? '.game-true' : '.game-false');
  expect(total()).toBeUndefined();
  // The last answer is wrong on purpose: two right ones at 1000 each make 2000, and the third adds
  // nothing.
  press(find('.game-statement')?.textContent === 'Yes' ? '.game-false' : '.game-true');
  expect(total()).toBe(2000);
});

test('a mouse throws a card at any slant, and a finger that goes more up than aside scrolls', () => {
  const { find, total } = play(GameTrueOrFalseView, { statements: [{ text: 'Yes', true: true }] });
  // Going 60 aside is past the 56 that a swipe needs, so only the 90 upwards can keep it from
  // counting.
  const slant: [number, number][] = [[0, 0], [60, -90]]; // biome-ignore format: a line
  const card = find('.game-statement-container') as HTMLElement;
  drag(card, slant);
  vi.advanceTimersByTime(2000);
  expect(total()).toBeUndefined();
  drag(card, slant, 'pointerup', 'mouse');
  vi.advanceTimersByTime(2000);
  expect(total()).toBe(1000);
});

test('only tiles of one pair stay open, and the last pair ends the game', () => {
  const tiles = ['a', 'b'].map((name) => ({ left: name, right: name }));
  const { find, press, total } = play(GameMemoryView, { tiles });
  press('.tile[data-index="0"]');
  press('.tile[data-index="1"]');
  expect(find('.tile.active')).toBeNull();
  for (const pair of [0, 1]) {
    press(`.tile[data-index="${pair}"]`);
    // Both tiles of a pair carry the same index. The first press has opened one of them, so this
    // selector reaches the other.
    press(`.tile[data-index="${pair}"]:not(.active)`);
  }
  expect(total()).toBe(1000);
});

const question = { mix: [{ text: 'Yes', true: true }] };
const categories = ['A', 'B', 'C'].map((title) => ({ title, questions: [question, question] }));

test('questions further down bring more, and a wrong answer ends the game', () => {
  const { press, total } = play(GameJeopardyView, { categories });
  for (const row of [0, 1]) {
    press(`.btn-question[data-category="1"][data-question="${row}"]`);
    press('.btn-check[data-is-correct]');
  }
  // This opens the first question of another category, so the round ends by the wrong answer while
  // questions are still left.
  press('.btn-question[data-category="2"]');
  press('.btn-check:not([data-is-correct])');
  // The first row brings 200 and the second 400, which makes 600; the wrong answer leaves that as
  // it is.
  expect(total()).toBe(600);
});

test('a board ends with its last question, whatever authors have left empty', () => {
  // Only the middle question has an answer with text. It keeps its place in the second row, so it
  // is worth 400 although nothing above it can be played.
  const questions = [{ mix: [{ text: '' }] }, question, {}];
  const { press, total } = play(GameJeopardyView, { categories: [{ title: 'A', questions }] });
  press('.btn-question:not(.question-answered)');
  press('.btn-check[data-is-correct]');
  expect(total()).toBe(400);
});

test.each([
  GameElevatorView,
  GameImageWordMatchView,
  GameJeopardyView,
  GameJumbleView,
  GameMemoryView,
  GameNextInOrderView,
  GameTrueOrFalseView,
])('a game that its author has left empty is over as it begins: %o', (View) => {
  const { press, total } = play(View as SlideViewClass, {});
  // Nothing has to be pressed here, the call just lets time pass. A total of 0 shows that a result
  // was reported, where undefined would mean that the game still waits.
  press('.none');
  expect(total()).toBe(0);
});

test('each picture has its own word among the others, once', () => {
  // Two of the four titles read as the same word once the tags are gone, which leaves three words
  // and three rounds.
  const images = ['a', 'b', '<i>b</i>', 'c'].map((title, i) => ({ title, image: `${i}.png`, imageType: 'image' }));
  const { element, press, total } = play(GameImageWordMatchView, { images });
  press('.btn-word:not([data-is-correct])');
  for (let i = 0; i < 3; i++) {
    expect([...element.querySelectorAll('.btn-word')].map(({ textContent }) => textContent).sort()).toEqual([...'abc']);
    press('.btn-word[data-is-correct]');
  }
  expect(total()).toBe(1500);
});

test('a sequence gets its end back, and only the first try at a picture counts', () => {
  const { element, press, total } = play(GameNextInOrderView, { sequence: ['a', 'b', 'c', 'b'], imposters: ['d', ''] });
  expect(element.querySelectorAll('.btn-image')).toHaveLength(3);
  press('.btn-image:not([data-is-correct])');
  // The wrong press before has used up the first try at one of three steps, so only the other two
  // make up the 1000.
  for (let i = 0; i < 3; i++) press('.btn-image[data-is-correct]');
  expect(total()).toBe(1000);
});

test('statements count when the picture stands beside them, and what was true is told at the end', () => {
  const images = [{ title: 'Mug', correct: ['Holds coffee'], incorrect: 0, description: 'One.\nTwo.' }];
  const { element, press, total } = play(GameElevatorView, { images });
  press('.btn-attribute.aligned');
  // Each line of the description becomes a paragraph of its own, and the game reports its total
  // only after the button below them is pressed.
  expect(element.querySelectorAll('.game-description p')).toHaveLength(2);
  press('.btn-continue');
  expect(total()).toBe(400);
});
