/*
 * Keeps the state of one registration at a time, from its start to success or failure.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { groupTrainingActions as actions } from './actions';
import { initialGroupTrainingState } from './state';

export const groupTrainingReducer = createReducer(initialGroupTrainingState, (on) => {
  // Returned whole and not patched, so that the error of the attempt before is gone: a retry after
  // a failure for 'a' gives { sessionId: 'a', isLoading: true, registered: false }.
  on.addCase(actions.registerGroupTrainingSession, (_state, { payload }) => ({
    sessionId: payload.sessionId,
    isLoading: true,
    registered: false,
  }));
  on.addCase(actions.registerGroupTrainingSessionSuccess, (state) => {
    state.isLoading = false;
    state.registered = true;
  });
  on.addCase(actions.registerGroupTrainingSessionFailure, (state, { payload }) => {
    state.isLoading = false;
    // A request without a reply brings no record, and has failed all the same.
    state.error = payload ?? { type: 'Error', ...describeFailure() };
  });
});
