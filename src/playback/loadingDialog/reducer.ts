/*
 * Holds the loading dialog's part of the store. Opening replaces the whole record, so a timeout
 * from an earlier opening doesn't linger.
 */
import { createReducer } from '@reduxjs/toolkit';
import { lessonDialogActions } from './actions';
import { lessonDialogInitialState } from './state';

export const lessonDialogReducer = createReducer(lessonDialogInitialState, (on) => {
  on.addCase(lessonDialogActions.openLessonLoadingDialog, (_state, { payload }) => ({
    loadingDialogIsOpen: true,
    loadingDialogTitle: payload.title,
    loadingDialogState: 'loading',
    loadingDialogOpenTimestamp: Date.now(),
  }));
  // The timestamp stays: the dialog still needs it to work out how long to remain visible.
  on.addCase(lessonDialogActions.closeLessonLoadingDialog, (state) => {
    state.loadingDialogIsOpen = false;
  });
  on.addCase(lessonDialogActions.setLessonLoadingDialogState, (state, { payload }) => {
    state.loadingDialogState = payload.state;
  });
});
