import { createReducer } from '@reduxjs/toolkit';
import { ratingDialogActions } from './actions';
import { initialRatingDialogState } from './state';

export const ratingDialogReducer = createReducer(initialRatingDialogState, (on) => {
  on.addCase(ratingDialogActions.openRatingDialog, (_state, { payload }) => ({ isOpen: true, ...payload }));
  on.addCase(ratingDialogActions.closeRatingDialog, (state) => {
    state.isOpen = false;
  });
});
