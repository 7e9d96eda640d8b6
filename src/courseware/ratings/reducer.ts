import { createReducer } from '@reduxjs/toolkit';
import { followLoads } from '@/core/requests/loads';
import { ratingDialogActions } from './actions';
import { initialRatingDialogState } from './state';

export const ratingDialogReducer = createReducer(initialRatingDialogState, (on) => {
  on.addCase(ratingDialogActions.openRatingDialog, (_state, { payload }) => ({
    ...initialRatingDialogState,
    isOpen: true,
    ...payload,
  }));
  on.addCase(ratingDialogActions.closeRatingDialog, (state) => {
    state.isOpen = false;
  });
  followLoads(on, { setCourseRating: ratingDialogActions.setCourseRating });
});
