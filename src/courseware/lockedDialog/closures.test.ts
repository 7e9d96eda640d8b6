// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { navigationActions } from '@/core/router/actions';
import { toPlainText } from '@/design/texts/toPlainText';
import { collectionActions } from '../collections/actions';
import { courseActions } from '../courses/actions';
import { lessonActions, lessonActivityActions } from '../lessons/actions';
import { closureOf } from './closures';

vi.stubGlobal('__router', {
  navigate: vi.fn(),
  getMain: () => ({ routeName: 'course', params: {} }),
  isSplitViewLayout: () => false,
});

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
  dispatch(lessonActivityActions.didOpenLessonActivity(id, 'Lesson'));
  await until('DID_OPEN_LESSON_ACTIVITY_COMPLETED');
}

const isOver = /^This course expired on /;
const needsService = 'To access this course, you need to complete Serving customers.';
const isInPath = 'This course belongs to a path. To unlock, complete the preceding courses.';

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
  for (const isListed of [false, true]) {
    const learner = startLearner();
    if (isListed) {
      learner.dispatch(collectionActions.fetchCollectionsWithProgress({ page: 1, pageSize: 999 }));
      await learner.until('FETCH_COLLECTIONS_WITH_PROGRESS_COMPLETED');
    }
    await (kind === 'course' ? openCourse(learner, id) : openLesson(learner, id));
    const closure = closureOf[kind](id, 'Lesson')(learner.getState());
    expect(toPlainText(closure?.contentText ?? '')).toMatch(reason);
    expect(closure?.wayOn?.text).toBe(wayOn);
  }
});
