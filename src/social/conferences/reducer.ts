import { createReducer } from '@reduxjs/toolkit';
import { conferenceActions } from './actions';
import { initialConferencesState } from './state';

export const conferencesReducer = createReducer(initialConferencesState, (on) => {
  on.addCase(conferenceActions.fetchUpcomingConferencesSuccess, (state, { payload }) => {
    state.upcoming = payload;
  });
});
