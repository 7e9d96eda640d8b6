/*
 * Runs lists of actions through the performance reducer and checks which courses are held
 * afterwards, and with what counts. The cases cover paging, renewing a list that is already there,
 * and counting what the learner does between loads.
 */
import { expect, test } from 'vitest';
import type { Action } from '@/core/store/actions';
import { courseActions } from '../courses/actions';
import { documentActions } from '../documents/actions';
import { starRewardActions } from '../lessons/starRewards';
import { userPerformanceActions } from './actions';
import { userPerformanceReducer } from './reducer';
import { type CoursePerformance, initialPerformanceState } from './state';

/**
 * All counts start at 0 with room up to 4, so any other number in a result comes from the actions.
 */
const course = (courseId: string): CoursePerformance => ({
  ...{ courseId, courseTitle: courseId },
  ...{ lessonsCompleted: 0, documentsOpened: 0, starsEarned: 0 },
  ...{ lessonsTotal: 4, documentsTotal: 4, starsTotal: 4 },
});

/**
 * Each page claims a total of 3, however many courses it brings.
 */
const page = (...ids: string[]) =>
  userPerformanceActions.fetchUserPerformanceSuccess({}, { items: ids.map(course), totalCount: 3 });

test('pages follow each other until the list begins anew; one that fails is asked for again', () => {
  // The page goes from 1 to 2, stays at 2 through the failure, and reaches 3 with the second
  // success.
  const loaded = [page('a', 'b'), userPerformanceActions.fetchUserPerformanceFailure({}), page('c')].reduce(
    userPerformanceReducer,
    initialPerformanceState,
  );
  expect(loaded).toMatchObject({ totalCoursePerformances: 3, currentPage: 3, isFetching: false });
  expect(loaded.coursePerformances.map(({ courseId }) => courseId)).toEqual(['a', 'b', 'c']);
  // The size is 25 here, so the new first page covers all three old courses and none of them is
  // left.
  const { coursePerformances } = [userPerformanceActions.resetCurrentPage(), page('d')].reduce(
    userPerformanceReducer,
    loaded,
  );
  expect(coursePerformances).toEqual([course('d')]);
});

test('a visit renews the list page by page, and takes away nothing that the learner may look at', () => {
  // With two to a page, a and b fill the first page and c stands on the second.
  const state = { ...initialPerformanceState, pageSize: 2 };
  const held = [page('a', 'b'), page('c')].reduce(userPerformanceReducer, state);
  // Each call starts from the same `held`, which the reducer leaves unchanged, so the expectations
  // do not build on each other.
  const idsAfter = (...actions: Action[]) =>
    actions.reduce(userPerformanceReducer, held).coursePerformances.map(({ courseId }) => courseId);
  const again = userPerformanceActions.resetCurrentPage();
  // The first page replaces places 0 and 1; c, in place 2, stays until its own page is renewed.
  expect(idsAfter(again, page('a', 'new'))).toEqual(['a', 'new', 'c']);
  expect(idsAfter(again, page('a', 'new'), page('b'))).toEqual(['a', 'new', 'b']);
  // The total of 1 cuts off what stood behind the first page, so the old c is not kept beside the
  // new one.
  const last = userPerformanceActions.fetchUserPerformanceSuccess({}, { items: [course('c')], totalCount: 1 });
  expect(idsAfter(again, last)).toEqual(['c']);
});

test('what the learner does counts at once, for its course only', () => {
  // The action for "elsewhere" finds no course in the list and must change nothing.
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
