/*
 * Holds two slices that share one request. The first follows the sign-up screen through the check
 * of the address and then of the code; the second keeps the registration form and what became of
 * sending it. A successful `checkInviteCode` clears the first and fills the second.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { sessionActions } from '../login/actions';
import { INVITED, inviteCodeSignUpActions, registerActions } from './actions';
import { initialInviteCodeSignUpState, initialRegisterState, type RegistrationSettings } from './state';

export const inviteCodeSignUpReducer = createReducer(initialInviteCodeSignUpState, (on) => {
  for (const { type } of [sessionActions.userVerify, registerActions.checkInviteCode]) {
    on.addCase(type, (state) => {
      state.loading = true;
    });
  }
  // The saga may stop after this success, as it does for an address with a `companyId`, and no
  // code is checked then. Without this case `loading` would stay on.
  on.addCase(sessionActions.userVerifySuccess, (state) => {
    state.loading = false;
  });
  on.addCase(registerActions.checkInviteCodeSuccess, () => initialInviteCodeSignUpState);
  for (const { type } of [sessionActions.userVerifyFailure, registerActions.checkInviteCodeFailure]) {
    // A failure may come without a payload or without a code. The fallback makes sure that an
    // error is set either way.
    on.addCase(type, (_state, { payload }: ReturnType<typeof sessionActions.userVerifyFailure>) => ({
      loading: false,
      error: payload?.code || ServerErrorCode.NullResponse,
    }));
  }
  on.addCase(inviteCodeSignUpActions.verifyEmailExists, () => ({
    loading: false,
    error: ServerErrorCode.EmailAlreadyRegistered,
  }));
  on.addCase(inviteCodeSignUpActions.reset, () => initialInviteCodeSignUpState);
});

export const registerReducer = createReducer(initialRegisterState, (on) => {
  for (const { type } of [registerActions.checkInviteCode, registerActions.registerWithInviteCode]) {
    // The settings stay while the request runs: the form is drawn from them, and sending it needs
    // their `applicationId`.
    on.addCase(type, (state) => ({ ...state, loading: true, error: null }));
  }
  // Replaces the whole state, so `refusedFields` of an earlier form goes too. The settings and
  // their code change together, which `hasSettings` relies on.
  const opened = (settingsCode: string, registrationSettings: RegistrationSettings) => ({
    loading: false,
    error: null,
    registrationSettings,
    settingsCode,
  });
  on.addCase(registerActions.checkInviteCodeSuccess, (_state, { askedFor, payload }) =>
    opened(askedFor.inviteCode, payload),
  );
  // No code was asked for here, so the form is kept under `INVITED`, the code that the register
  // route compares with.
  on.addCase(registerActions.fetchInviteCodeSettingsSuccess, (_state, { payload }) => opened(INVITED, payload));
  for (const action of [
    registerActions.checkInviteCodeFailure,
    registerActions.fetchInviteCodeSettingsFailure,
    registerActions.registerWithInviteCodeFailure,
  ]) {
    // With `validationErrors` of `{ email: …, store: … }` the refused fields are `['email',
    // 'store']`. Without any the list is empty, which clears those of the last attempt.
    on.addCase(action, (state, { payload }) => ({
      ...state,
      loading: false,
      error: describeFailure(payload).code,
      refusedFields: Object.keys(payload?.validationErrors ?? {}),
    }));
  }
  // After a success `loading` stays: whoever pressed again while the session begins would be refused, as a learner with an
  // account, and end at the sign-in form.
});
