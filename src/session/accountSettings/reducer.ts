/*
 * Tracks the requests of the account settings: which are running, why linking was refused, and
 * which picture address is still unsaved. The start, success and failure actions drive it, and
 * selectors read the result. The cases change the state in place, which `createReducer` allows
 * because it hands them an Immer draft.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { sessionActions } from '../login/actions';
import { accountSettingsActions, linkAccountActions } from './actions';
import { initialAccountSettingsState } from './state';

export const accountSettingsReducer = createReducer(initialAccountSettingsState, (on) => {
  on.addCase(linkAccountActions.linkAccount, (state) => {
    Object.assign(state, { linkAccountLoading: true, linkAccountError: null });
  });
  on.addCase(linkAccountActions.linkAccountSuccess, (state) => {
    state.linkAccountLoading = false;
  });
  // Only the code is kept, which the form passes on to `ServerErrorMessage`.
  on.addCase(linkAccountActions.linkAccountFailure, (state, { payload }) => {
    Object.assign(state, { linkAccountLoading: false, linkAccountError: describeFailure(payload).code });
  });
  on.addCase(linkAccountActions.clearLinkAccountError, (state) => {
    state.linkAccountError = null;
  });
  // After a success it goes on, until the other session has begun and is stored: a reload would end it before.
  on.addCase(linkAccountActions.switchAccount, (state) => {
    state.switchAccountLoading = true;
  });
  // Either ends the switch. An ordinary sign-in also comes by here, and finds the flag already
  // false.
  for (const { type } of [linkAccountActions.switchAccountFailure, sessionActions.sessionLoginSuccess]) {
    on.addCase(type, (state) => {
      state.switchAccountLoading = false;
    });
  }
  // Success has no case, so the flag stays set after it and only a failure clears it.
  on.addCase(accountSettingsActions.deleteIndividualLearner, (state) => {
    state.deleteAccountLoading = true;
  });
  on.addCase(accountSettingsActions.deleteIndividualLearnerFailure, (state) => {
    state.deleteAccountLoading = false;
  });
  on.addCase(accountSettingsActions.updateAvatar, (state) => {
    state.unsavedAvatarUrl = null;
  });
  on.addCase(accountSettingsActions.updateAvatarSuccess, (state) => {
    state.unsavedAvatarUrl = null;
  });
  // `askedFor` carries what the request was started with. A failed removal leaves an empty string
  // here, which is not the same as null.
  on.addCase(accountSettingsActions.updateAvatarFailure, (state, { askedFor }) => {
    state.unsavedAvatarUrl = askedFor.avatarUrl;
  });
});
