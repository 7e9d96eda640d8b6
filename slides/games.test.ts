// @vitest-environment jsdom
import { showSlide } from '@pellum/slide/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameTrueOrFalseView } from './game-true-or-false/view';
import type { SlideViewClass } from './views';

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

/** Begins a game without a time limit. */
function play(View: SlideViewClass, data: object) {
  const { element, results } = showSlide(View, { ...data, game: { timer: { isDisabled: true } } });
  element.querySelector<HTMLElement>('.play-game')?.click();
  const find = (selector: string) => element.querySelector<HTMLElement>(selector);
  /** Presses something, and waits until the game goes on. */
  const press = (selector: string) => {
    find(selector)?.click();
    vi.advanceTimersByTime(1500);
  };
  return { element, results, find, press, total: () => (results[0]?.score as { total: number } | undefined)?.total };
}

test('each statement belongs to one side, and the last one ends the game', () => {
  const statements = [{ text: 'Yes', true: true }, { text: 'No' }, { text: 'Never', true: false }];
  const { find, press, total } = play(GameTrueOrFalseView, { statements });
  press(find('.game-statement')?.textContent === 'Yes' ? '.game-true' : '.game-false');
  press(find('.game-statement')?.textContent === 'Yes' ? '.game-true' : '.game-false');
  expect(total()).toBeUndefined();
  press(find('.game-statement')?.textContent === 'Yes' ? '.game-false' : '.game-true');
  expect(total()).toBe(2000);
});
