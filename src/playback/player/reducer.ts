/*
 * Keeps what the store knows of the lesson player. Opening a lesson makes its id the current one,
 * and closing or finishing counts only for that id. The remaining cases copy one value from the
 * payload or switch navigation on or off.
 */
import { createReducer } from '@reduxjs/toolkit';
import { lessonActions } from '@/courseware/lessons/actions';
import { pellumActions } from './actions';
import { initialPellumState } from './state';

export const pellumReducer = createReducer(initialPellumState, (on) => {
  on.addCase(lessonActions.openLesson, (state, { payload: { lessonId } }) => ({ ...state, lessonId, isOpen: true }));
  // When lesson B was opened after A, a late closeLesson for A returns the same state object, so B
  // stays open.
  on.addCase(lessonActions.closeLesson, (state, { payload }) =>
    payload.lessonId === state.lessonId ? { ...state, isOpen: false } : state,
  );
  // Back to the start values. With -1 as the last completed index, the first slide (0) is again
  // the next one to do.
  on.addCase(lessonActions.finishedPellumLesson, (state, { payload }) =>
    payload.lessonId === state.lessonId ? { ...state, slideIndex: 0, lastCompletedSlideIndex: -1 } : state,
  );
  on.addCase(pellumActions.setQuizOpen, (state, { payload }) => ({ ...state, isQuizOpen: payload.isOpen }));
  on.addCase(pellumActions.setSlideIndex, (state, { payload }) => ({ ...state, slideIndex: payload.index }));
  on.addCase(pellumActions.setIsOpenMenu, (state, { payload }) => ({ ...state, isMenuOpen: payload.isOpen }));
  on.addCase(pellumActions.disableNavigation, (state) => ({ ...state, isNavigationEnabled: false }));
  on.addCase(pellumActions.enableNavigation, (state) => ({ ...state, isNavigationEnabled: true }));
  on.addCase(pellumActions.setLastCompletedSlideIndex, (state, { payload }) => ({
    ...state,
    lastCompletedSlideIndex: payload.index,
  }));
});
