/*
 * Plays a minimal game through the whole cycle of GameView with fake timers: countdown, play,
 * outro and replay. Its one button scores 100 points and adds a second per tap, so points, time
 * left and stars follow from the number of taps alone. The tests then compare what the slide shows
 * and reports.
 */
import { gameStateTemplate, gameTemplate } from '@slides/markup/game';
import { markup } from '@slides/markup/markup';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameView } from './GameView';
import { showSlide } from './testing';

/** A whole game: whoever taps scores. */
class TappingGame extends GameView<'game-true-or-false'> {
  protected readonly template = (locals: Parameters<typeof gameStateTemplate>[0]) =>
    gameTemplate(locals, markup`${gameStateTemplate(locals)}<button class="target"></button>`);

  protected begin() {}

  override render() {
    super.render();
    this.onTap('.target', (target) => {
      this.note(undefined, { content: 'tapped', correct: true });
      this.judge(target, true, 100);
      this.addTime(1);
    });
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  // Vitest runs a function returned from beforeEach as the cleanup after each test.
  return () => vi.useRealTimers();
});

const worth = (nb_stars: number, min: number, max: number) => ({
  challenge_configuration: { nb_stars },
  game: { timer: { limit: 10 }, stars: { min, max } },
});

test('a game is played against the clock, again and again, and rests when the learner does', () => {
  const { element, results, view } = showSlide(TappingGame, worth(3, 100, 500));
  const press = (name: string) => element.querySelector<HTMLElement>(name)?.click();
  // As where the browser translates the page.
  element.querySelector('.game-total')?.replaceChildren(document.createElement('font'));
  press('.play-game');
  // Still in the countdown, so this tap must leave no answer in the results.
  press('.target');
  vi.advanceTimersByTime(2200 + 5000);
  // Five of the ten seconds are left; this tap makes them six.
  press('.target');
  view.rest(true);
  press('.target');
  // A minute of rest takes nothing from the six seconds.
  vi.advanceTimersByTime(60_000);
  expect(element.className).toContain('game-paused');
  expect(element.querySelector('.game-timer')?.textContent).toMatch(/0:0[67]/);
  view.rest(false);
  vi.advanceTimersByTime(9000);
  expect(element.querySelector('.game-total')?.textContent).toBe('100');
  press('.play-game');
  // Countdown and untouched limit take 12.2 seconds, so the second game ends with 0 points, while
  // the record stays at 100.
  vi.advanceTimersByTime(13_000);
  expect(results).toEqual([
    {
      game: 'a',
      score: { total: 100 },
      nb_stars_earned: 1,
      answerDetails: [{ answer: { content: 'tapped', correct: true } }],
    },
    { game: 'a', score: { total: 0 }, nb_stars_earned: 0, answerDetails: [] },
  ]);
  expect(element.querySelector('.game-record')?.textContent).toBe('100');
});

// Between the thresholds, the share is rounded down: 400 points give 5 * 300 / 400 = 3.75, so 3
// stars. With equal thresholds it is all or nothing.
test.each([
  [2, 5, 300, 300, 0],
  [3, 5, 300, 300, 5],
  [2, 5, 100, 500, 1],
  [4, 5, 100, 500, 3],
  [1, 0, 0, 0, 0],
])('%i hundred points of a slide with %i stars, between %i and %i, earn %i', (taps, stars, min, max, earned) => {
  const { element, results } = showSlide(TappingGame, worth(stars, min, max));
  element.querySelector<HTMLElement>('.play-game')?.click();
  vi.advanceTimersByTime(2200);
  for (let i = 0; i < taps; i++) element.querySelector<HTMLElement>('.target')?.click();
  // Long enough even for four taps, which stretch ten seconds to fourteen.
  vi.advanceTimersByTime(20_000);
  expect(results).toMatchObject([{ nb_stars_earned: earned }]);
});

test.each([
  [3, true, true],
  [0, true, false],
  [3, false, false],
])('a game worth %i stars, in a lesson with stars: %s, speaks of stars: %s', (stars, hasStars, speaks) => {
  const { element } = showSlide(TappingGame, worth(stars, 0, 0), undefined, hasStars);
  expect(element.querySelector('.game-stars') !== null).toBe(speaks);
});
