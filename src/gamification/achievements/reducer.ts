/*
 * Keeps the custom achievements slice in step with its request, from start to success or failure.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { customAchievementActions } from './actions';
import { initialCustomAchievementsState } from './state';

export const customAchievementsReducer = createReducer(initialCustomAchievementsState, (on) => {
  on.addCase(customAchievementActions.fetchCustomAchievementsList, (state) => {
    state.isLoading = true;
    state.error = undefined;
  });
  // Returns a new state instead of changing the draft, so no earlier `error` is carried over.
  on.addCase(customAchievementActions.fetchCustomAchievementsListSuccess, (_state, { payload }) => ({
    customAchievementsList: payload,
    isLoading: false,
  }));
  // Merges into the draft, so a list loaded before stays available after a failed refresh.
  on.addCase(customAchievementActions.fetchCustomAchievementsListFailure, (state, { payload }) => {
    Object.assign(state, { isLoading: false, error: describeFailure(payload).message });
  });
});
