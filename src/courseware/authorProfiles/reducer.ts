/*
 * Keeps the learner's own view of author profiles: a single one that can be edited, and a
 * collection by id that grows with each batch. A save shows at once and is taken back if it fails.
 */
import { createReducer } from '@reduxjs/toolkit';
import { followLoads } from '@/core/requests/loads';
import { authorProfileActions } from './actions';
import { initialAuthorProfileState } from './state';

export const authorProfileReducer = createReducer(initialAuthorProfileState, (on) => {
  on.addCase(authorProfileActions.fetchAuthorProfileSuccess, (state, { payload }) => {
    // Starts from the defaults, not from the profile before, so fields missing in the reply don't
    // keep old values.
    state.profile = { ...initialAuthorProfileState.profile, ...payload };
  });
  on.addCase(authorProfileActions.fetchAuthorProfilesSuccess, (state, { payload }) => {
    Object.assign(state.authorProfiles, payload.authorProfiles);
  });
  on.addCase(authorProfileActions.saveAuthorProfile, (state, { payload }) => {
    state.currentProfile = state.profile;
    state.profile = { ...state.profile, ...payload };
  });
  on.addCase(authorProfileActions.saveAuthorProfileFailure, (state) => {
    state.profile = state.currentProfile ?? state.profile;
  });
  followLoads(on, {
    fetchAuthorProfile: authorProfileActions.fetchAuthorProfile,
    mutateAuthorProfile: authorProfileActions.saveAuthorProfile,
  });
  // Under the same name as the single profile, so both loads move one status.
  followLoads(on, { fetchAuthorProfile: authorProfileActions.fetchAuthorProfiles });
});
