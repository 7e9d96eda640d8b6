/*
 * Checks which reason a closed course or lesson gives, and which one wins when several apply. The
 * first table runs the real loading steps through a started learner, once with only the item
 * itself loaded and once with the collections loaded before it. The second skips loading and puts
 * a hand-made state straight into the selector, for cases that hang on dates, half-known
 * prerequisites or paths. Both compare the reason as plain text.
 */
import { plainText } from '@slides/text';
import { formatISO } from 'date-fns';
import { expect, test } from 'vitest';
import { startLearner, stayAt } from '@/app/testing';
import { navigationActions } from '@/core/router/actions';
import { addDays } from '@/core/utilities';
import { collectionActions } from '../collections/actions';
import type { CourseCollection } from '../collections/state';
import { courseActions } from '../courses/actions';
import type { Course } from '../courses/state';
import { lessonActions, lessonActivityActions } from '../lessons/actions';
import type { PlaylistLocks } from '../playlists/state';
import type { CourseSummary } from '../records';
import { stateWith } from '../testing';
import { closureOf } from './closures';

stayAt('course');

type Learner = ReturnType<typeof startLearner>;

async function openCourse({ dispatch, until }: Learner, id: string) {
  dispatch(navigationActions.didNavigateToCourse(id, {}));
  dispatch(courseActions.fetchSyncCourse(id));
  await until('FETCH_SYNC_COURSE_COMPLETED');
}

async function openLesson({ dispatch, until }: Learner, id: string) {
  dispatch(navigationActions.didNavigateToLesson(id));
  dispatch(lessonActions.fetchLessonWithProgress(id));
  await until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
  // The lesson has to be loaded by now: opening an activity that has no row leads home and never
  // dispatches the completion awaited below.
  dispatch(lessonActivityActions.didOpenLessonActivity(id, 'Lesson'));
  await until('DID_OPEN_LESSON_ACTIVITY_COMPLETED');
}

/**
 * The date that follows varies, so only the start is matched.
 */
const isOver = /^This course expired on /;
const needsService = 'To access this course, you need to complete Serving customers.';
const isInPath = 'This course belongs to a path. To unlock, complete the preceding courses.';

// The fourth column is the reason, the fifth the text of the button that leads on. A row without
// the fifth expects no such text.
test.each<[string, keyof typeof closureOf, string, string | RegExp, string?]>([
  ['a course that is over', 'course', 'sale', isOver],
  ['a course that needs another first', 'course', 'till', needsService],
  ['a lesson of a course that is over', 'activity', 'sale', isOver],
  ['a lesson of a course that needs another first', 'activity', 'change', needsService],
  ['a lesson of a course in a path', 'activity', 'handover', isInPath, 'Go to path'],
  [
    'a lesson that needs another first',
    'activity',
    'complaints',
    'To access this lesson, you need to complete The first ten seconds.',
    'Go to lesson',
  ],
])('%s says why it is closed, with and without its lists', async (_, kind, id, reason, wayOn) => {
  // The reason must not depend on whether the lists came first, as they hold their own summaries
  // of the courses.
  for (const isListed of [false, true]) {
    const learner = startLearner();
    if (isListed) {
      learner.dispatch(collectionActions.fetchCollectionsWithProgress({ page: 1, pageSize: 999 }));
      await learner.until('FETCH_COLLECTIONS_WITH_PROGRESS_COMPLETED');
    }
    await (kind === 'course' ? openCourse(learner, id) : openLesson(learner, id));
    // A course's closure takes only the id and ignores the type.
    const closure = closureOf[kind](id, 'Lesson')(learner.getState());
    expect(plainText(closure?.contentText ?? '')).toMatch(reason);
    expect(closure?.wayOn?.text).toBe(wayOn);
  }
});

/**
 * Gives a date without a time, counted from today: -1 is yesterday.
 */
const day = (days: number) => formatISO(addDays(new Date(), days), { representation: 'date' });
/**
 * The id doubles as the title, so a reason that names the prerequisite ends in "complete A."
 */
const needs = (...prerequisites: string[]) => ({ prerequisites: prerequisites.map((id) => ({ id, title: id })) });
const inPath = { sequentialPlaylists: ['p'] };

// Without a summary no collection lists the course. An end date of today does not count as over,
// so that row falls through to its prerequisite. Of "done" and "A" only A is named, since the
// state below marks the other as completed. The lock entry with false says that path p does not
// hold course c back.
test.each<[string, Partial<Course>, Partial<CourseSummary> | undefined, PlaylistLocks, RegExp]>([
  ['not open yet', { planning: { start: day(7), end: day(9) } }, undefined, {}, /^This course will be available on/],
  ['over, as only its list knows', {}, { planning: { endDateTime: day(-1) } }, {}, /^This course expired on/],
  ['on its last day', {}, { planning: { endDateTime: day(0) }, ...needs('A') }, {}, /complete A\.$/],
  ['that begins later, but has no end', { planning: { start: day(7) } }, needs('A'), {}, /complete A\.$/],
  ['that needs two, of which one is done', {}, needs('done', 'A'), {}, /complete A\.$/],
  ['that needs another, whose name is on its way', { prerequisites: ['A'] }, undefined, {}, /^$/],
  ['in a path of which nobody knows more', {}, inPath, {}, /previous courses in the path$/],
  ['in a path that has let the learner in', {}, { ...inPath, ...needs('A') }, { c: { p: false } }, /complete A\.$/],
])('a closed course %s', (_, course, summary, playlistProgressesByCourseId, reason) => {
  const progress = { opened: false, completed: false, unlocked: false };
  const state = stateWith({
    collections: { items: summary ? { list: { courses: [{ courseId: 'c', ...summary }] } as CourseCollection } : {} },
    courses: {
      courses: { c: { id: 'c', ...course } as Course },
      awaitedCourses: ['c'],
      coursesProgress: {
        c: { courseId: 'c', ...progress },
        done: { courseId: 'done', ...progress, completed: true },
      },
    },
    playlists: { playlistProgressesByCourseId },
  });
  // The word "open" stands for a missing closure. Without it, the row that expects an empty reason
  // would also pass for a course that is not closed at all.
  expect(plainText(closureOf.course('c')(state)?.contentText ?? 'open')).toMatch(reason);
});
