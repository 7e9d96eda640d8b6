import { createReducer } from '@reduxjs/toolkit';
import { courseActions } from '../courses/actions';
import { bannerActions } from './actions';
import { initialBannersState } from './state';

export const bannersReducer = createReducer(initialBannersState, (on) => {
  on.addCase(bannerActions.fetchBannersSuccess, (_state, { payload }) => ({
    // A poster whose picture is missing has nothing to show.
    items: payload.filter(({ bannerType, mediaUrl }) => bannerType === 'Course' || mediaUrl),
    isKnown: true,
  }));
  on.addCase(bannerActions.fetchBannersFailure, (state) => {
    state.isKnown = true;
  });
  // Nobody is invited to a course that they have completed.
  on.addCase(courseActions.updateCourseCompleted, (state, { payload: { courseId, completed } }) => {
    if (completed) state.items = state.items.filter((banner) => banner.courseId !== courseId);
  });
});
