/*
 * Checks the functions that compute new progress records for courses and lessons: merging,
 * completing, failing, unlocking, resetting and taking stars away. The clock stands still during
 * each test, so that dates written by these functions can be compared exactly. The lesson
 * functions return a map by lesson id, from which a test reads one record or which it compares as
 * a whole.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { courseProgressUpdaters } from './courses/progress';
import type { Course } from './courses/state';
import { type LessonProgress, lessonProgressUpdaters } from './lessons/progress';

const now = '2026-03-04T10:00:00.000Z';
/**
 * Lies before the frozen clock, so that a date kept from before can be told from one written
 * during the test.
 */
const earlier = '2026-03-01T10:00:00.000Z';

beforeEach(() => void vi.useFakeTimers({ now: new Date(now) }));
afterEach(() => void vi.useRealTimers());

/**
 * Starts from a locked, unopened and incomplete lesson; each test names only the fields that
 * matter to it.
 */
const lesson = (changes: Partial<LessonProgress> = {}): LessonProgress => ({
  lessonId: 'a',
  unlocked: false,
  opened: false,
  completed: false,
  ...changes,
});

const lessonUpdaters = lessonProgressUpdaters;

// The device has 3 of 4 lessons, thus 0.75. A record not marked isBehind wins and is returned as
// the same object. One marked so leaves the device's numbers standing, except for the new total of
// 5. At 0.8 the back end is further than 0.75, and its record wins although it is marked.
test('a course keeps its numbers as long as the back end may lack some of its lessons', () => {
  const record = { courseId: 'c', unlocked: true, opened: true, completed: false, lessonsTotal: 5 };
  const client = { ...record, lessonsCompleted: 3, percentageCompleted: 0.75, lessonsTotal: 4 };
  const { mergeCourseProgress } = courseProgressUpdaters;
  expect(mergeCourseProgress(client, record)).toBe(record);
  expect(mergeCourseProgress(client, { ...record, isBehind: true })).toMatchObject({ ...client, lessonsTotal: 5 });
  const further = { ...record, isBehind: true, percentageCompleted: 0.8 };
  expect(mergeCourseProgress(client, further)).toBe(further);
});

// Each row holds a name, the fields before, the new score and the fields expected after. The
// previous best is the best score before this attempt, so a 40 after a 70 leaves both at 70. A
// first score of 0 is stored as a score.
test.each<[string, Partial<LessonProgress>, number, Partial<LessonProgress>]>([
  ['a first score', {}, 0, { bestScore: 0 }],
  ['a better one', { bestScore: 40 }, 70, { bestScore: 70, previousBestScore: 40 }],
  ['a worse one', { bestScore: 70 }, 40, { bestScore: 70, previousBestScore: 70 }],
])('completing a lesson with %s', (_, before, score, after) => {
  const dates = { completed: true, completedDate: now, numberOfTimesCompletionHasBeenReset: 0 };
  expect(lessonUpdaters.completeLessonProgress(lesson(before), 'a', score).a).toEqual(lesson({ ...dates, ...after }));
});

// A missing count of failures starts at 0 and becomes 1. The score of 20 leaves the best of 60
// alone, and the completed lesson keeps its earlier date. A lesson never completed gets the date
// of the attempt, yet stays incomplete.
test('a failed attempt counts, and does not take a completion away', () => {
  const before = lesson({ completed: true, completedDate: earlier, bestScore: 60 });
  const failed = { ...before, numberOfFailedAttempts: 1, lastFailedAttemptDate: now };
  expect(lessonUpdaters.failLessonAttemptProgress(before, 'a', 20).a).toEqual(failed);
  expect(lessonUpdaters.failLessonAttemptProgress(lesson(), 'a', 20).a).toMatchObject({
    completed: false,
    completedDate: now,
  });
});

// Comparing the whole result shows what is left out: 'b' is already unlocked and keeps its earlier
// date, and an id without a record creates none.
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

// Taking 5 from the 2 stars of lesson 'a' stops at 0 instead of reaching -3, and lesson 'b' keeps
// its 2.
test('no more stars remain than there were', () => {
  const lessonSummaries = [
    { lessonId: 'a', remainingStars: 2 },
    { lessonId: 'b', remainingStars: 2 },
  ];
  const course = { id: 'c', lessonSummaries } as Course;
  const { c } = courseProgressUpdaters.reduceRemainingStars(course, 'a', 5);
  expect(c?.lessonSummaries.map(({ remainingStars }) => remainingStars)).toEqual([0, 2]);
});
