/*
 * Checks how many stars a slide offers, when the banner for them comes and goes, and how earned
 * stars move out of what is left. Fake timers step through the delays: the offer shows 600 ms
 * after toggleStars and stays for 2100 ms, earned stars show after 300 ms. The helpers build a
 * bare shell with just the two places that Stars draws into.
 */
import type { Slide } from '@slides/lesson';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { PlayerSession } from '../lesson/session';
import { getExtraConfig, type ShellOptions } from '../lesson/shellOptions';
import { Stars } from './Stars';

const slide = (configuration: object, metadata = {}): Slide => ({
  id: 'first-slide',
  type: 'list',
  data: { challenge_configuration: configuration },
  metadata,
});

function starsOf(slides: Slide[], session: Partial<PlayerSession> = {}, options: Partial<ShellOptions> = {}) {
  const shell = document.createElement('div');
  shell.innerHTML = '<div id="stars-available"></div><div id="stars-earned"></div>';
  // Spread shallowly, so the entries a test passes in are the very objects that Stars changes.
  const all = { stars: {}, sessionId: '', ...session };
  return { shell, stars: new Stars(shell, getExtraConfig({ config: {}, slides, enableStars: true, ...options }), all) };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * With nb_stars at 3, a result of 2 shows that the entry's available count wins over the slide's
 * own number.
 */
const entry = { earned: 1, available: 2 };

// Session entries come in both forms that Stars reads: keyed by slide id, or as a list by page
// index.
test.each<[string, number, Slide, Partial<PlayerSession>?, Partial<ShellOptions>?]>([
  ['the number of stars', 3, slide({ nb_stars: 3, weighting: 5 })],
  ['the weight, without a number', 5, slide({ weighting: 5 })],
  ['none, when the number says so', 0, slide({ nb_stars: 0, weighting: 5 })],
  ['what is left to earn', 2, slide({ nb_stars: 3 }), { stars: { 'first-slide': entry } }],
  ['what is left, by page', 2, slide({ nb_stars: 3 }), { stars: [entry] }],
  ['none, once all are earned', 0, slide({ nb_stars: 3 }), { stars: [{ earned: 3, available: 0 }] }],
  ['none from a question pool', 0, slide({ nb_stars: 3 }, { oskvarType: 'QuestionPool' })],
  ['none while stars are off', 0, slide({ nb_stars: 3 }), {}, { enableStars: false }],
  ['none in a package', 0, slide({ nb_stars: 3 }), {}, { scorm: true }],
])('a slide offers %s', (_rule, count, offered, session, options) => {
  const { shell, stars } = starsOf([offered], session, options);
  stars.toggleStars(0);
  // Past the 600 ms delay, but well within the time the banner stays.
  vi.advanceTimersByTime(700);
  expect(shell.querySelectorAll('.star')).toHaveLength(count);
  expect(shell.classList.contains('display-stars-avail')).toBe(count > 0);
  // Now at 2800 ms, past the end of the banner at 600 + 2100 = 2700 ms.
  vi.advanceTimersByTime(2100);
  expect(shell.className).toBe('');
});

test('the next page cancels the banner, whichever step is pending', () => {
  const { shell, stars } = starsOf([slide({ nb_stars: 3 }), slide({})]);
  // At 300 ms the banner is still to come; at 1000 ms it is on show and waits to be removed. Both
  // steps share one timer, which the next toggleStars cancels.
  for (const wait of [300, 1000]) {
    stars.toggleStars(0);
    vi.advanceTimersByTime(wait);
    stars.toggleStars(1);
    expect(shell.className).toBe('');
    vi.advanceTimersByTime(3000);
    expect(shell.className).toBe('');
  }
});

test('stars that were earned are shown, and not offered again', () => {
  const standing = { earned: 0, available: 3 };
  const others = { id: 'next-slide', type: 'list', data: {} };
  const { shell, stars } = starsOf([slide({ nb_stars: 3 }), others], { stars: { 'first-slide': standing } });
  // With nothing earned, onNewStar returns before it sets its timer, so the entry stays as it was.
  stars.onNewStar({ earned: 0, score: 2, total: 3 }, 0);
  vi.advanceTimersByTime(5000);
  expect(standing).toEqual({ earned: 0, available: 3 });

  // Two stars are earned each time, but no more can move than are left: min(2, 3) = 2 leaves 1,
  // then min(2, 1) = 1 leaves 0. The second round passes page 1 as the current one, and slideId
  // still leads to the first slide's entry.
  for (const [index, after] of [
    { earned: 2, available: 1 },
    { earned: 3, available: 0 },
  ].entries()) {
    // The learner may be on the next slide by then.
    stars.onNewStar({ slideId: 'first-slide', earned: 2, score: 2, total: 3 }, index);
    vi.advanceTimersByTime(400);
    expect(shell.querySelectorAll('#stars-earned .star.active')).toHaveLength(2);
    expect(standing).toEqual(after);
  }
});
