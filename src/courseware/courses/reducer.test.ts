/*
 * Checks how the courses reducer settles what syncs, ratings, certificates and star rewards tell
 * it. A test folds a list of actions over the reducer from `initialCoursesState`, so their order
 * is the history of the store. The assertions then look at the stored course or at its failure
 * code.
 */
import { expect, test } from 'vitest';
import { starRewardActions } from '@/courseware/lessons/starRewards';
import { ratingDialogActions } from '../ratings/actions';
import { courseActions } from './actions';
import { coursesReducer } from './reducer';
import { type Course, initialCoursesState } from './state';

const course = { id: 'c', title: 'Old', lessonSummaries: [{ lessonId: 'a', remainingStars: 3 }] } as Course;
/**
 * The first argument is the request and the second the reply. Both name course `c`, so no new id
 * is noted.
 */
const synced = (courseInfo: Course) =>
  courseActions.fetchSyncCourseSuccess({ courseId: 'c', withLoading: true }, { courseInfo });

test('a sync renews a course and keeps what it does not bring', () => {
  const actions = [
    synced(course),
    courseActions.fetchCourseCertificateSuccess({ courseId: 'c' }, {
      id: 'x',
      certificateUrl: 'https://example.com/c',
    } as object),
    courseActions.hasBeenPromptRating('c'),
    ratingDialogActions.setCourseRatingSuccess({ courseId: 'c', rating: 4, review: 'Good' }, {}),
    synced({ ...course, title: 'New', userRating: 5 }),
  ];
  // The second sync brings neither a certificate nor the rating prompt, so these survive from
  // before, while its rating of 5 replaces the learner's 4. The `id` shows that the certificate's
  // own `x` has not leaked in.
  expect(actions.reduce(coursesReducer, initialCoursesState).courses.c).toMatchObject({
    id: 'c',
    title: 'New',
    userRating: 5,
    certificateUrl: 'https://example.com/c',
    hasBeenPromptRating: true,
  });
});

test('a reply without the course is a failure only where there is none', () => {
  const empty = courseActions.fetchSyncCourseSuccess({ courseId: 'c', withLoading: true }, {});
  const errorAfter = (...actions: (typeof empty)[]) =>
    actions.reduce(coursesReducer, initialCoursesState).courseSyncErrorCode.c;
  expect([errorAfter(empty), errorAfter(synced(course), empty)]).toEqual(['NotSpecified', undefined]);
});

test('a course has failed until it is asked for again, whatever becomes of others', () => {
  const codeAfter = (...actions: { type: string }[]) =>
    actions.reduce(coursesReducer, initialCoursesState).courseSyncErrorCode.c;
  const failed = courseActions.fetchSyncCourseFailure({ courseId: 'c', withLoading: true });
  const others = courseActions.fetchSyncCourseFailure({ courseId: 'd', withLoading: false });
  // The request and the failure of `d` touch only the entry of `d`. A failure without a payload
  // gets the code `NullResponse`.
  expect(codeAfter(failed, courseActions.fetchSyncCourse('d'), others)).toBe('NullResponse');
  expect(codeAfter(failed, courseActions.fetchSyncCourse('c'))).toBeUndefined();
});

test('stars of an unknown course change nothing', () => {
  const state = coursesReducer(initialCoursesState, synced(course));
  // `toBe` asks for the very same object: a reducer that changes nothing must not hand out a new
  // state.
  expect(coursesReducer(state, starRewardActions.rewardStarsFromSlide('x', 'a', 's', 1, 1, 1))).toBe(state);
  const { courses } = coursesReducer(state, starRewardActions.rewardStarsFromSlide('c', 'a', 's', 1, 1, 1));
  expect(courses.c?.lessonSummaries[0]?.remainingStars).toBe(2);
});
