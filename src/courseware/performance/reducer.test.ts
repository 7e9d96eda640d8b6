import { expect, test } from 'vitest';
import { courseActions } from '../courses/actions';
import { documentActions } from '../documents/actions';
import { starRewardActions } from '../lessons/starRewards';
import { userPerformanceActions } from './actions';
import { userPerformanceReducer } from './reducer';
import { type CoursePerformance, initialPerformanceState } from './state';

const course = (courseId: string) =>
  ({ courseId, lessonsCompleted: 0, documentsOpened: 0, starsEarned: 0 }) as CoursePerformance;

const page = (...ids: string[]) =>
  userPerformanceActions.fetchUserPerformanceSuccess({}, { items: ids.map(course), totalCount: 3 });

test('pages follow each other until the list begins anew; one that fails is asked for again', () => {
  const loaded = [page('a', 'b'), userPerformanceActions.fetchUserPerformanceFailure({}), page('c')].reduce(
    userPerformanceReducer,
    initialPerformanceState,
  );
  expect(loaded).toMatchObject({ totalCoursePerformances: 3, currentPage: 3, isFetching: false });
  expect(loaded.coursePerformances.map(({ courseId }) => courseId)).toEqual(['a', 'b', 'c']);
  const { coursePerformances } = [userPerformanceActions.resetCurrentPage(), page('d')].reduce(
    userPerformanceReducer,
    loaded,
  );
  expect(coursePerformances).toEqual([course('d')]);
});

test('what the learner does counts at once, for its course only', () => {
  const { coursePerformances } = [
    page('a', 'b'),
    starRewardActions.rewardStarsFromSlide('b', 'lesson', 'slide', 2, 2, 4),
    courseActions.updateCourseCompleted('b', false, false, 0.5, 3, 4),
    documentActions.openDocument('b', 'document'),
    documentActions.openDocument('elsewhere', 'document'),
  ].reduce(userPerformanceReducer, initialPerformanceState);
  const changed = { ...course('b'), starsEarned: 2, lessonsCompleted: 3, documentsOpened: 1 };
  expect(coursePerformances).toEqual([course('a'), changed]);
});
