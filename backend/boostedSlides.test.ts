/*
 * Checks the spacing of repeated questions through the data path the app uses: answers go in as
 * learning records and the due time is read back from the list of boosted slides.
 */
import { expect, test } from 'vitest';
import type { LearningRecord } from '@/core/tracking/records';
import { boostedSlides } from './boostedSlides';
import { cloneLearner } from './learners';
import { takeRecords } from './learning';

const DAY = 24 * 60 * 60 * 1000;

test.each([
  ['a wrong answer', [false], 1],
  ['a right one', [true], 2],
  ['two right ones', [true, true], 4],
  ['a right one after a wrong one', [true, true, false, true], 2],
  ['five right ones', [true, true, true, true, true], undefined],
])('after %s a question comes back in as many days as it takes to forget', (_, answers, days) => {
  const learner = cloneLearner('ada@example.com');
  const now = Date.now();
  takeRecords(
    learner,
    answers.map((correct, i) => {
      // The last answer lies one millisecond before `now`, and rounding to whole days hides that.
      const record = { type: 'slide', id: 'lifting-2', quiz_id: 'quiz', attempt: 'run', correct };
      return { ...record, ClientId: String(i), timestamp: now + i - answers.length } as LearningRecord;
    }),
  );
  // After five right answers the due time is infinite and the slide is filtered out, so `dueAt` is
  // undefined.
  const { dueAt } = boostedSlides(learner).find(({ slide }) => slide.id === 'lifting-2') ?? {};
  expect(dueAt && Math.round((dueAt - now) / DAY)).toBe(days);
});
