import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { courseProgressUpdaters } from './courses/progress';
import type { Course } from './courses/state';
import { type LessonProgress, lessonProgressUpdaters } from './lessons/progress';

const now = '2026-03-04T10:00:00.000Z';
const earliest = '2026-02-01T10:00:00.000Z';
const earlier = '2026-03-01T10:00:00.000Z';
const later = '2026-03-02T10:00:00.000Z';

beforeEach(() => void vi.useFakeTimers({ now: new Date(now) }));
afterEach(() => void vi.useRealTimers());

const lesson = (changes: Partial<LessonProgress> = {}): LessonProgress => ({
  lessonId: 'a',
  unlocked: false,
  opened: false,
  completed: false,
  ...changes,
});

const { mergeLessonProgress, ...lessonUpdaters } = lessonProgressUpdaters;

test.each<[string, Partial<LessonProgress>, Partial<LessonProgress>, Partial<LessonProgress>]>([
  [
    'a newer completion stays, with its score',
    { completed: true, completedDate: later, bestScore: 80 },
    { completedDate: earlier, bestScore: 30 },
    { completed: true, completedDate: later, bestScore: 80 },
  ],
  [
    'a tie goes to the back end, however the date is written',
    { completed: true, completedDate: '2026-03-02T11:00:00+01:00', bestScore: 80 },
    { completedDate: later, bestScore: 30 },
    { completedDate: later, bestScore: 30 },
  ],
  [
    'a date counts more than none',
    { opened: true, openedDate: earlier },
    { openedDate: null },
    { opened: true, openedDate: earlier },
  ],
  [
    'each group is judged by its own date',
    { unlocked: true, unlockedDate: later, opened: true, openedDate: earlier },
    { unlockedDate: earlier, openedDate: later },
    { unlocked: true, unlockedDate: later, openedDate: later },
  ],
  [
    'stars and the previous score are always those of the back end',
    { completedDate: later, earnedStars: 9 },
    { earnedStars: 2, previousBestScore: 10 },
    { completedDate: later, earnedStars: 2, previousBestScore: 10 },
  ],
  [
    'a reset on another device takes an earlier completion back',
    { completed: true, completedDate: earlier, bestScore: 80 },
    { completedDate: null, completionReset: true, completionResetDate: later, bestScore: 0 },
    { completedDate: null, completionReset: true, completionResetDate: later, bestScore: 0 },
  ],
  [
    'a completion after the reset holds',
    { completed: true, completedDate: later, bestScore: 80 },
    { completedDate: null, completionReset: true, completionResetDate: earlier, bestScore: 0 },
    { completed: true, completedDate: later, completionReset: true, completionResetDate: earlier, bestScore: 80 },
  ],
  [
    'a reset and a failure that the back end has not heard of hold',
    {
      completedDate: null,
      completionResetDate: earlier,
      bestScore: 0,
      numberOfFailedAttempts: 1,
      lastFailedAttemptDate: later,
    },
    { completed: true, completedDate: earliest, bestScore: 80, numberOfFailedAttempts: 3 },
    {
      completedDate: null,
      completionResetDate: earlier,
      bestScore: 0,
      numberOfFailedAttempts: 1,
      lastFailedAttemptDate: later,
    },
  ],
])('%s', (_, client, server, merged) => {
  expect(mergeLessonProgress(lesson(client), lesson(server))).toEqual(lesson(merged));
});

test('a completed course keeps its numbers, but takes the back end’s count of lessons', () => {
  const record = { courseId: 'c', unlocked: true, opened: true, completed: false };
  const client = { ...record, completed: true, completedDate: later, lessonsCompleted: 4, score: 90, lessonsTotal: 4 };
  expect(courseProgressUpdaters.mergeCourseProgress(client, { ...record, lessonsTotal: 5 })).toEqual({
    ...client,
    lessonsTotal: 5,
  });
});

test.each<[string, Partial<LessonProgress>, number, Partial<LessonProgress>]>([
  ['a first score', {}, 0, { bestScore: 0 }],
  ['a better one', { bestScore: 40 }, 70, { bestScore: 70, previousBestScore: 40 }],
  ['a worse one', { bestScore: 70 }, 40, { bestScore: 70, previousBestScore: 70 }],
])('completing a lesson with %s', (_, before, score, after) => {
  const dates = { completed: true, completedDate: now, numberOfTimesCompletionHasBeenReset: 0 };
  expect(lessonUpdaters.completeLessonProgress(lesson(before), 'a', score).a).toEqual(lesson({ ...dates, ...after }));
});

test('a failed attempt counts, and does not take a completion away', () => {
  const before = lesson({ completed: true, completedDate: earlier, bestScore: 60 });
  const failed = { ...before, numberOfFailedAttempts: 1, lastFailedAttemptDate: now };
  expect(lessonUpdaters.failLessonAttemptProgress(before, 'a', 20).a).toEqual(failed);
  expect(lessonUpdaters.failLessonAttemptProgress(lesson(), 'a', 20).a).toMatchObject({
    completed: false,
    completedDate: now,
  });
});

test('an unlock touches only the records whose lock changes', () => {
  const records = { a: lesson(), b: lesson({ unlocked: true, unlockedDate: earlier }) };
  const items = ['a', 'b', 'unknown'].map((id) => ({ id, title: '', unlocked: true }));
  expect(lessonUpdaters.unlockLessonsProgress(records, items)).toEqual({
    a: lesson({ unlocked: true, unlockedDate: now }),
  });
});

test('a reset takes completions and failures back, but not what was opened', () => {
  const before = lesson({ opened: true, completed: true, completedDate: earlier, bestScore: 60, earnedStars: 3 });
  expect(lessonUpdaters.resetLessonsCompletion({ a: before }, ['a', 'unknown'])).toEqual({
    a: {
      ...before,
      completed: false,
      completedDate: null,
      completionReset: true,
      completionResetDate: now,
      bestScore: 0,
      lastFailedAttemptDate: now,
      numberOfFailedAttempts: 0,
    },
  });
});

test('no more stars remain than there were', () => {
  const lessonSummaries = [
    { lessonId: 'a', remainingStars: 2 },
    { lessonId: 'b', remainingStars: 2 },
  ];
  const course = { id: 'c', lessonSummaries } as Course;
  const { c } = courseProgressUpdaters.reduceRemainingStars(course, 'a', 5);
  expect(c?.lessonSummaries.map(({ remainingStars }) => remainingStars)).toEqual([0, 2]);
});
