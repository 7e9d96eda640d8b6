/*
 * Checks the offline reducer on its own, without store, workflows or device. Each test folds a
 * list of actions over the initial state and looks at the resulting copies, progress and download
 * status. The records are cast from fragments that hold little more than the fields a test relies
 * on.
 */
import { expect, test } from 'vitest';
import type { Action } from '@/core/store/actions';
import type { CourseCollection } from '@/courseware/collections/state';
import { courseActions } from '@/courseware/courses/actions';
import type { CourseProgress } from '@/courseware/courses/progress';
import type { Course } from '@/courseware/courses/state';
import { lessonActions } from '@/courseware/lessons/actions';
import type { LessonProgress } from '@/courseware/lessons/progress';
import { starRewardActions } from '@/courseware/lessons/starRewards';
import type { Lesson } from '@/courseware/lessons/state';
import { initialOfflineState, type OfflineState } from '@/courseware/offline/state';
import { offlineActions } from './actions';
import { offlineReducer } from './reducer';

/**
 * Applies the actions from left to right. The reducer answers with new states, so
 * `initialOfflineState` stays as it was for the next test.
 */
const after = (...actions: Action[]): OfflineState => actions.reduce(offlineReducer, initialOfflineState);

/**
 * `needed` has progress but neither a copy nor a place in the summaries of course `c`, so it shows
 * what a deletion must leave alone.
 */
const progress = { a: { lessonId: 'a' }, needed: { lessonId: 'needed' } } as unknown as Record<string, LessonProgress>;
const saved = offlineActions.saveDataOffline(
  { id: 'a' } as Lesson,
  progress,
  { id: 'c', lessonSummaries: [{ lessonId: 'a', remainingStars: 2 }] } as Course,
  { courseId: 'c' } as CourseProgress,
  { id: 'l' } as CourseCollection,
);

test('a download is over once its lesson is saved, and the next one may still run', () => {
  // Saving lifts `a` from 95 to 100, while `b` has only begun, at 0.
  const state = after(
    offlineActions.downloadLessonOffline('a'),
    offlineActions.downloadLessonOfflineProgress('a', 95),
    offlineActions.downloadLessonOfflineProgress('b', 0),
    saved,
  );
  expect(state.status).toEqual({ a: { progress: 100, expiryDate: expect.any(String) }, b: { progress: 0 } });
  // Only `b` at 0 is left, which is below 100, so `downloading` holds. Deleting `b` as well,
  // further down, leaves no status and turns it off.
  const withoutA = offlineReducer(state, offlineActions.deleteLessonOfflineSuccess('a'));
  expect(withoutA.downloading).toBe(true);
  // What was done in it counts for the rest of its course, as long as that is there.
  expect(withoutA.courseware.lessons).toEqual({ lessons: {}, lessonsProgress: progress });
  // The summaries of `c` name `a` alone, so only the progress of `a` goes with the course.
  const withoutCourse = offlineReducer(withoutA, offlineActions.deleteCourseOfflineSuccess('c'));
  expect(withoutCourse.courseware.lessons.lessonsProgress).toEqual({ needed: progress.needed });
  expect(offlineReducer(withoutA, offlineActions.deleteLessonOfflineSuccess('b')).downloading).toBe(false);
});

test('what the learner does reaches the copies, and only those that there are', () => {
  const state = after(saved);
  // `toBe` asks for the very same object: an action about a lesson without a copy must not even
  // produce a new state.
  expect(offlineReducer(state, lessonActions.updateLessonCompleted('unknown', 80))).toBe(state);
  const { lessons, courses } = after(
    saved,
    lessonActions.updateLessonCompleted('a', 80),
    starRewardActions.rewardStarsFromSlide('c', 'a', 's', 3, 3, 3),
  ).courseware;
  expect(lessons.lessonsProgress.a).toMatchObject({ completed: true, bestScore: 80, earnedStars: 3 });
  // Two stars remained and three were earned; the rest stops at 0 instead of falling to -1.
  expect(courses.courses.c?.lessonSummaries[0]?.remainingStars).toBe(0);
});

test('what was done elsewhere reaches the copies, so that it counts after a restart without a connection', () => {
  const done = (lessonId: string) => ({ lessonId, unlocked: true, opened: true, completed: true });
  const { lessons, courses } = after(
    saved,
    lessonActions.updateLessonAttemptFailure('a', 20),
    lessonActions.fetchLessonsProgressSuccess({ ids: ['a', 'unknown'] }, [done('a'), done('unknown')]),
    courseActions.fetchCoursesProgressSuccess(
      { ids: ['c'] },
      { totalCount: 1, items: [{ courseId: 'c', unlocked: true, opened: true, completed: true }] },
    ),
  ).courseware;
  // The fetched record takes the place of what the failed attempt had left for `a`, and `unknown`
  // is not added.
  expect(lessons.lessonsProgress).toEqual({ a: done('a'), needed: progress.needed });
  expect(courses.coursesProgress.c?.completed).toBe(true);
});

test('with a lesson go the pictures that other copies have found in its folder, and no others', () => {
  const own = 'downloads/courses/c/own.png';
  // Lies in the folder of lesson `a`, though the course and the collection point to it.
  const shared = 'downloads/lessons/a/shared.png';
  const state = after(
    offlineActions.saveDataOffline(
      { id: 'a' } as Lesson,
      {},
      { id: 'c', brandingImage: own, thumbnail: shared } as Course,
      undefined,
      { id: 'l', courses: [{ courseId: 'c', brandingImage: shared }] } as unknown as CourseCollection,
    ),
    offlineActions.deleteLessonOfflineSuccess('a'),
  );
  // `toEqual` treats a property that is `undefined` like one that is absent, so it does not matter
  // which of the two becomes of `thumbnail`.
  expect(state.courseware.courses.courses.c).toEqual({ id: 'c', brandingImage: own });
  expect(state.courseware.collections.l?.courses).toEqual([{ courseId: 'c' }]);
});
