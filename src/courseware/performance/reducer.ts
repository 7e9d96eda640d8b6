import { createReducer } from '@reduxjs/toolkit';
import { courseActions } from '../courses/actions';
import { documentActions } from '../documents/actions';
import { starRewardActions } from '../lessons/starRewards';
import { userPerformanceActions } from './actions';
import { initialPerformanceState, type PerformanceState } from './state';

const findCourse = ({ coursePerformances }: PerformanceState, id: string) =>
  coursePerformances.find(({ courseId }) => courseId === id);

export const userPerformanceReducer = createReducer(initialPerformanceState, (on) => {
  on.addCase(userPerformanceActions.resetCurrentPage, (state) => {
    state.currentPage = 1;
  });
  on.addCase(userPerformanceActions.fetchUserPerformance, (state) => {
    state.isFetching = true;
  });
  on.addCase(userPerformanceActions.fetchUserPerformanceSuccess, (state, { payload: { items, totalCount } }) => {
    state.coursePerformances = state.currentPage === 1 ? items : [...state.coursePerformances, ...items];
    state.totalCoursePerformances = totalCount;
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
    if (course) course.lessonsCompleted = payload.lessonsCompleted;
  });
  on.addCase(documentActions.openDocument, (state, { payload }) => {
    const course = findCourse(state, payload.courseId);
    if (course) course.documentsOpened += 1;
  });
});
