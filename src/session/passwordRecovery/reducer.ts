/*
 * Keeps the state of the two mail pages and of the form for a new password. One factory builds
 * both mail reducers, so they behave alike while each answers its own actions.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure, isRefusal } from '@/core/requests/errors';
import { sessionActions } from '../login/actions';
import { forgotPasswordActions, magicLinkActions, resetLostPasswordActions } from './actions';
import { initialEmailLinkState, initialResetPasswordState } from './state';

/**
 * The part each action plays, for either mail.
 */
type EmailLinkActions = {
  setEmail: typeof forgotPasswordActions.setEmail | typeof magicLinkActions.updateEmail;
  send: typeof forgotPasswordActions.resetPassword | typeof magicLinkActions.sendMagicLink;
  succeed: typeof forgotPasswordActions.resetPasswordSuccess | typeof magicLinkActions.sendMagicLinkSuccess;
  fail: typeof forgotPasswordActions.resetPasswordFailure | typeof magicLinkActions.sendMagicLinkFailure;
};

const emailLinkReducer = ({ setEmail, send, succeed, fail }: EmailLinkActions) =>
  createReducer(initialEmailLinkState, (on) => {
    on.addCase(setEmail, (state, { payload }) => {
      // Only a different address drops the error; setting the same one again leaves the refusal on
      // show.
      if (payload.email !== state.email) state.error = undefined;
      state.email = payload.email;
    });
    on.addCase(send, (state, { payload }) => ({ ...state, email: payload.email, loading: true, error: undefined }));
    on.addCase(succeed, (state) => ({ ...state, loading: false, error: undefined }));
    // The message of a failure is kept as ssoCompanyId whatever its code, but the page reads it
    // only for the SSO button. Without a payload it becomes empty.
    on.addCase(fail, (state, { payload }) => ({
      ...state,
      loading: false,
      // Also without a reply: nothing has been sent.
      error: payload ?? { type: 'Error', ...describeFailure() },
      ssoCompanyId: payload?.message ?? '',
    }));
  });

export const forgotPasswordReducer = emailLinkReducer({
  setEmail: forgotPasswordActions.setEmail,
  send: forgotPasswordActions.resetPassword,
  succeed: forgotPasswordActions.resetPasswordSuccess,
  fail: forgotPasswordActions.resetPasswordFailure,
});

export const magicLinkReducer = emailLinkReducer({
  setEmail: magicLinkActions.updateEmail,
  send: magicLinkActions.sendMagicLink,
  succeed: magicLinkActions.sendMagicLinkSuccess,
  fail: magicLinkActions.sendMagicLinkFailure,
});

export const resetPasswordReducer = createReducer(initialResetPasswordState, (on) => {
  // Replaces the whole state, so an error or isUnanswered left by an earlier link is gone.
  on.addCase(resetLostPasswordActions.setParams, (_state, { payload }) => ({ ...payload, loading: false }));
  // Loading outlasts the success of this request, which has no case here: the outcome of the
  // sign-in ends it, so the form does not reappear in between.
  on.addCase(resetLostPasswordActions.resetPassword, (state) => ({ ...state, loading: true, error: undefined }));
  // Once isUnanswered is true, a later refusal does not clear it; new parameters do.
  on.addCase(resetLostPasswordActions.resetPasswordFailure, (state, { payload }) => ({
    ...state,
    loading: false,
    isUnanswered: state.isUnanswered || !isRefusal(payload?.statusCode),
    error: describeFailure(payload).message,
  }));
  // The sign-in with the new password belongs to it.
  for (const { type } of [sessionActions.sessionLoginSuccess, sessionActions.sessionLoginFailure]) {
    on.addCase(type, (state) => ({ ...state, loading: false }));
  }
});
