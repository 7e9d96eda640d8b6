import { createReducer } from '@reduxjs/toolkit';
import { brainBoostActions } from './actions';
import { initialBrainBoostState } from './state';

export const brainBoostReducer = createReducer(initialBrainBoostState, (on) => {
  on.addCase(brainBoostActions.fetchBrainBoostSession, (state) => {
    state.isFetching = true;
  });
  on.addCase(brainBoostActions.fetchBrainBoostSessionFailure, (state) => {
    state.isFetching = false;
  });
  on.addCase(brainBoostActions.fetchBrainBoostSessionSuccess, (state, { payload }) => {
    const { slideCount, courses, availableFrom } = payload;
    Object.assign(state, { slideCount, courses, availableFrom, isFetching: false });
  });
});
