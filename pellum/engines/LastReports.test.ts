// @vitest-environment jsdom
import type { PlayerInteraction } from '@slides/messages';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LastReports } from './LastReports';

/**
 * The id has to equal the key "slide" in the states below: `note` skips a state whose slide has no
 * result filed yet.
 */
const result = { id: 'slide', attempt: 'a', isScormAttempt: true, score: 0.5 } as unknown as PlayerInteraction;
const open = (attempt = 'a', userId = 'ada') => {
  globalThis.__ = { slidedeck: { id: 'lesson', userId, attempt } } as typeof globalThis.__;
};

// Fake timers come first, so that the timeout set by `note` can be advanced by hand. What stays
// stored is page 3, with pages 1 and 2 as `before`.
beforeEach(() => {
  vi.useFakeTimers();
  open();
  const reports = new LastReports({ slide: { page: 1, time: 9 } });
  reports.note(result);
  for (const page of [2, 3]) reports.note({ isLessonUserState: true, state: { slide: { page } } });
});
afterEach(() => {
  vi.useRealTimers();
  localStorage.clear();
  globalThis.__ = undefined;
});

const state = { isLessonUserState: true, state: { slide: { page: 3 } } };

// The first case names `time` ahead of `page`, unlike the setup, and still matches because
// `textOf` sorts names. Page 7 is not in `before`, so the held state wins.
test.each([
  ['the host has missed both reports', { time: 9, page: 1 }, 'a', [result, state]],
  ['it has heard the first', { page: 2 }, 'a', [result, state]],
  ['another attempt has begun', { time: 9, page: 1 }, 'b', [state]],
  ['the learner has gone on elsewhere', { page: 7 }, 'a', []],
])('what a package said last is told later, when %s', (_, held, attempt, missed) => {
  open(attempt);
  const reports = new LastReports({ slide: held });
  expect(reports.missed).toEqual(missed);
  expect(reports.states.slide).toEqual(missed.length ? { page: 3 } : held);
});

test('it takes little room, however often a package reports', () => {
  const reports = new LastReports({});
  reports.note(result);
  const text = 'x'.repeat(1000);
  // `before` keeps five states, so about six texts of 1000 characters remain, not a hundred.
  for (let page = 0; page < 100; page += 1) reports.note({ isLessonUserState: true, state: { slide: { page, text } } });
  expect(JSON.stringify(localStorage).length).toBeLessThan(10_000);
});

// 5000 ms exceeds the 2000 ms of `arrivalTime`, so the timeout has emptied the store.
test('what has arrived is forgotten', () => {
  vi.advanceTimersByTime(5000);
  expect(new LastReports({ slide: { page: 1, time: 9 } }).missed).toEqual([]);
});

test('the next learner finds nothing of it', () => {
  open('b', 'ben');
  new LastReports({});
  expect(localStorage).toHaveLength(0);
});
