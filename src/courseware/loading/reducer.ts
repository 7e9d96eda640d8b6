import { createReducer } from '@reduxjs/toolkit';
import { coursewareLoadingActions } from './actions';

declare module '@/courseware/state' {
  interface CoursewareState {
    /** Screens wait from the start, until a first load has ended. */
    isLoading: boolean;
  }
}

export const isLoadingReducer = createReducer(true, (on) => {
  on.addCase(coursewareLoadingActions.startLoading, () => true);
  on.addCase(coursewareLoadingActions.stopLoading, () => false);
});
