/*
 * Keeps the list of the learner's courses as pages arrive and counts along in between. A
 * successful page replaces its own stretch of the list and moves `currentPage` on, while a reset
 * only moves it back and leaves the list in place. Documents and stars counted here survive a
 * reply with lower numbers, because `withLatest` compares each new item with the one held.
 */
import { createReducer } from '@reduxjs/toolkit';
import { courseActions } from '../courses/actions';
import { documentActions } from '../documents/actions';
import { starRewardActions } from '../lessons/starRewards';
import { userPerformanceActions } from './actions';
import { type CoursePerformance, initialPerformanceState, type PerformanceState } from './state';

/**
 * Inside the reducer this returns the draft itself, so changing the result changes the state. It
 * is undefined for a course that has not been loaded.
 */
const findCourse = ({ coursePerformances }: PerformanceState, id: string) =>
  coursePerformances.find(({ courseId }) => courseId === id);

/** Documents and stars are never taken back, and the back end may not have counted the newest. */
const withLatest = (item: CoursePerformance, held = item): CoursePerformance => ({
  ...item,
  documentsOpened: Math.max(item.documentsOpened, Math.min(held.documentsOpened, item.documentsTotal)),
  starsEarned: Math.max(item.starsEarned, held.starsEarned),
});

export const userPerformanceReducer = createReducer(initialPerformanceState, (on) => {
  on.addCase(userPerformanceActions.resetCurrentPage, (state) => {
    state.currentPage = 1;
  });
  on.addCase(userPerformanceActions.fetchUserPerformance, (state) => {
    state.isFetching = true;
  });
  on.addCase(userPerformanceActions.fetchUserPerformanceSuccess, (state, { payload: { items, totalCount } }) => {
    // With 60 courses held, 25 to a page, page 1 and a new total of 55, places 25 to 54 are kept
    // and the last five go.
    const { coursePerformances: held, currentPage, pageSize } = state;
    // The pages behind it stand until they are renewed, too: the learner may be looking at one.
    const later = held.slice(currentPage * pageSize, totalCount);
    // The held items are looked up before the new list is assigned; afterwards there would be no
    // earlier counts to compare with.
    state.coursePerformances = [
      ...held.slice(0, (currentPage - 1) * pageSize),
      ...items.map((item) => withLatest(item, findCourse(state, item.courseId))),
      ...later,
    ];
    state.totalCoursePerformances = totalCount;
    // Moves on only here, so the page that failed is the next one asked for.
    state.currentPage += 1;
    state.isFetching = false;
  });
  on.addCase(userPerformanceActions.fetchUserPerformanceFailure, (state) => {
    state.isFetching = false;
  });

  // What the learner does meanwhile.
  on.addCase(starRewardActions.rewardStarsFromSlide, (state, { payload }) => {
    const course = findCourse(state, payload.courseId);
    if (course) course.starsEarned += payload.stars;
  });
  on.addCase(courseActions.updateCourseCompleted, (state, { payload }) => {
    const course = findCourse(state, payload.courseId);
    // Set, not added, since the action carries the full number. A later page overrides it, even
    // with a lower one.
    if (course) course.lessonsCompleted = payload.lessonsCompleted;
  });
  on.addCase(documentActions.openDocument, (state, { payload }) => {
    const course = findCourse(state, payload.courseId);
    // Counts past `documentsTotal` if it comes to that; the next load caps it. With 5 held, a
    // total of 4 and 3 in the reply, 4 remains.
    if (course) course.documentsOpened += 1;
  });
});
