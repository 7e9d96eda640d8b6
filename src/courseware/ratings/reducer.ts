import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { ratingDialogActions } from './actions';
import { initialRatingDialogState, type RatingDialogState } from './state';

export const ratingDialogReducer = createReducer(initialRatingDialogState, (on) => {
  on.addCase(ratingDialogActions.openRatingDialog, (_state, { payload }) => ({
    ...initialRatingDialogState,
    isOpen: true,
    ...payload,
  }));
  on.addCase(ratingDialogActions.closeRatingDialog, (state) => {
    state.isOpen = false;
  });
  // What was sent from a dialog that the learner has left says nothing of the one that is open now.
  const isAnswered = (state: RatingDialogState, courseId: string) =>
    state.setCourseRatingLoading && state.courseId === courseId;
  on.addCase(ratingDialogActions.setCourseRating, (state) => {
    Object.assign(state, { setCourseRatingLoading: true, setCourseRatingError: '' });
  });
  on.addCase(ratingDialogActions.setCourseRatingSuccess, (state, { askedFor }) => {
    if (isAnswered(state, askedFor.courseId)) Object.assign(state, { setCourseRatingLoading: false, isOpen: false });
  });
  // It is still there to be sent again: the dialog stays, and says so.
  on.addCase(ratingDialogActions.setCourseRatingFailure, (state, { askedFor, payload }) => {
    if (!isAnswered(state, askedFor.courseId)) return;
    const setCourseRatingError = describeFailure(payload).message;
    Object.assign(state, { setCourseRatingLoading: false, setCourseRatingError });
  });
});
