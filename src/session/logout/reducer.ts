/*
 * Keeps the dialog and loading flags in step with the sign-out actions.
 */
import { createReducer } from '@reduxjs/toolkit';
import { logoutActions } from './actions';
import { initialLogoutState } from './state';

export const logoutReducer = createReducer(initialLogoutState, (on) => {
  on.addCase(logoutActions.userLogout, (state) => {
    state.loading = true;
  });
  on.addCase(logoutActions.openLogoutDialog, () => ({ dialogOpen: true, loading: false }));
  // Leaves loading alone: on confirming, the dialog closes right after userLogout has set it.
  on.addCase(logoutActions.closeLogoutDialog, (state) => {
    state.dialogOpen = false;
  });
});
