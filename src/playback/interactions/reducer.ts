/*
 * Follows a save from start to success or failure. A start clears both outcomes but keeps
 * `retries`, so failures in a row add up until the workflow's limit; only a success sets the count
 * back to 0.
 */
import { createReducer } from '@reduxjs/toolkit';
import { interactionActions } from './actions';
import { initialInteractionsState } from './state';

export const interactionsReducer = createReducer(initialInteractionsState, (on) => {
  on.addCase(interactionActions.sendAttemptAndEmptyQueue, (state) => {
    Object.assign(state, { saving: true, success: false, error: false });
  });
  on.addCase(interactionActions.sendAttemptAndEmptyQueueSuccess, (state) => {
    Object.assign(state, { saving: false, success: true, error: false, retries: 0 });
  });
  on.addCase(interactionActions.sendAttemptAndEmptyQueueFailure, (state) => {
    Object.assign(state, { saving: false, error: true, retries: state.retries + 1 });
  });
});
