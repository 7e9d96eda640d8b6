// @vitest-environment jsdom
import { markup } from '@slides/markup/markup';
import { beforeEach, expect, test, vi } from 'vitest';
import { TimedView } from './TimedView';
import { showSlide } from './testing';

/** A sketch of a playing type: all of it but its markup. */
class TappingGame extends TimedView<'list'> {
  protected readonly template = () => markup`
    <button class="play-game"></button><button class="target"></button><b class="game-timer"></b>`;
  private total = 0;

  override show() {
    super.show();
    this.enter('game-intro');
    this.onTap('.play-game', () => this.countDown(() => this.play()));
    this.onTap('.target', () => {
      this.total += 100;
      this.clock.addTime(1000);
    });
  }

  private play() {
    this.enter('game-playing');
    this.beginAnew();
    // Each round counts from zero, so neither a tap during the count-down nor the score of the
    // round before carries over.
    this.total = 0;
    this.clock.start(this.limit ?? 0, () => {
      this.enter('game-outro');
      // Keeps the highest score across rounds: after 100, a round of 0 still leaves 100.
      const best = Math.max(this.total, Number(this.options.remembered ?? 0));
      this.remember(best);
      this.finish({ game: 'tapping', score: { total: this.total }, nb_stars_earned: 0 });
    });
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  // Vitest runs a function returned from beforeEach as cleanup after the test.
  return () => vi.useRealTimers();
});

test('a game is played against the clock, again and again, and rests when the learner does', () => {
  const { element, results, view } = showSlide(TappingGame, { game: { timer: { limit: 10 } } });
  const press = (name: string) => element.querySelector<HTMLElement>(name)?.click();
  press('.play-game');
  press('.target');
  // The count-down takes 3 × 700 = 2100 ms, so 5100 ms of the 10 s round are gone; the next tap
  // lifts the remaining 4.9 s to 5.9 s.
  vi.advanceTimersByTime(2200 + 5000);
  press('.target');
  view.rest(true);
  // Must not score while resting, or the first total would be 200.
  press('.target');
  vi.advanceTimersByTime(60_000);
  expect(element.className).toContain('game-paused');
  expect(element.querySelector('.game-timer')?.textContent).toMatch(/0:0[67]/);
  view.rest(false);
  vi.advanceTimersByTime(7000);
  press('.play-game');
  // Enough for a whole untouched round: 2.1 s + 10 s.
  vi.advanceTimersByTime(13_000);
  expect(results.map(({ score }) => score)).toEqual([{ total: 100 }, { total: 0 }]);
  expect(view.options.remembered).toBe(100);
});
