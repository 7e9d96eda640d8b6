/*
 * Keeps the conferences slice in step with the fetch actions. One loading flag and one error serve
 * all conferences, so a failure also records which session was asked for.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { failureCode } from '@/courseware/failures';
import { conferenceActions } from './actions';
import { initialConferencesState } from './state';

export const conferencesReducer = createReducer(initialConferencesState, (on) => {
  on.addCase(conferenceActions.fetchConference, (state, { payload }) => {
    state.isLoading = payload.options.showLoading;
    state.loadingError = '';
    state.loadingErrorCode = undefined;
  });
  // Replaces the whole record under its id and leaves the others. The error was already cleared
  // when the request went out.
  on.addCase(conferenceActions.fetchConferenceSuccess, (state, { payload }) => {
    state.byId[payload.id] = payload;
    state.isLoading = false;
  });
  on.addCase(conferenceActions.fetchConferenceFailure, (state, { payload, askedFor }) => {
    state.isLoading = false;
    state.loadingError = describeFailure(payload).message;
    state.loadingErrorCode = failureCode(payload);
    // Taken from the request, since a failure's payload is an error and not a conference.
    state.failedId = askedFor.id;
  });
  on.addCase(conferenceActions.fetchUpcomingConferencesSuccess, (state, { payload }) => {
    state.upcoming = payload;
  });
  on.addCase(conferenceActions.clearUpcomingConferences, (state) => {
    state.upcoming = initialConferencesState.upcoming;
  });
});
