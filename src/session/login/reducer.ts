/*
 * Keeps what the sign-in forms show while the workflows run: which step is busy, what went wrong
 * and which step comes next. The password form and single sign-on have loading flags and errors of
 * their own, so ending one leaves the other alone. An action that begins a request sets a flag,
 * and its outcome or a move away from the form clears it again.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { navigationActions } from '@/core/router/actions';
import { sessionActions } from './actions';
import { initialSessionState, type SessionState } from './state';

const start = (state: SessionState) => {
  state.loginLoading = true;
  state.loginError = undefined;
};

/**
 * Called without an error, it also wipes the one from an earlier attempt.
 */
const end = (state: SessionState, error?: string) => {
  state.loginLoading = false;
  state.loginError = error;
};

const stopSso = (state: SessionState) => {
  state.ssoCheckLoading = false;
  state.ssoLoginLoading = false;
};

export const sessionReducer = createReducer(initialSessionState, (on) => {
  on.addCase(sessionActions.ssoCheck, (state) => {
    state.ssoCheckLoading = true;
    state.ssoCheckError = undefined;
  });
  on.addCase(sessionActions.ssoCheckSuccess, (state) => {
    state.ssoCheckLoading = false;
    state.ssoCheckError = undefined;
  });
  // This error is kept as a message, but loginError below as a code: the two can't be read in the
  // same way.
  on.addCase(sessionActions.ssoCheckFailure, (state, { payload }) => {
    state.ssoCheckLoading = false;
    state.ssoCheckError = describeFailure(payload).message;
  });
  on.addCase(sessionActions.redirectToSSO, stopSso);
  on.addCase(sessionActions.loginWithSSO, (state) => {
    state.ssoLoginLoading = true;
  });
  const ends = [sessionActions.loginWithSSOSuccess, sessionActions.loginWithSSOFailure];
  for (const { type } of [...ends, navigationActions.didNavigateToSSOLoginFailure]) {
    on.addCase(type, (state) => {
      state.ssoLoginLoading = false;
    });
  }
  on.addCase(sessionActions.ssoAuthenticationInProgress, (state) => {
    state.ssoAuthenticationInProgress = true;
  });
  on.addCase(sessionActions.ssoAuthenticationFinished, (state) => {
    state.ssoAuthenticationInProgress = false;
  });
  // An address without the parameter gives false, so a magic link opened earlier doesn't mark a
  // later sign-in.
  on.addCase(navigationActions.didNavigateToSSOLogin, (state, { payload }) => {
    state.ssoIsMagicLink = Boolean(payload.magicLink);
  });
  on.addCase(navigationActions.didNavigateToLogin, (state, { payload }) => {
    state.loginRouteError = payload.error;
    // After the way back from the form for companies, that one is as new.
    stopSso(state);
    state.ssoCheckError = undefined;
  });
  on.addCase(sessionActions.login, (state) => start(state));
  on.addCase(sessionActions.loginSuccess, (state) => end(state));
  on.addCase(sessionActions.loginCheckSuccess, (state) => end(state));
  on.addCase(sessionActions.loginFailure, (state, { payload }) => end(state, describeFailure(payload.error).code));
  on.addCase(sessionActions.loginCheckFailure, (state, { payload }) => end(state, describeFailure(payload.error).code));
  for (const { type } of [sessionActions.loginCheck, sessionActions.forgotPassword, sessionActions.magicLink]) {
    on.addCase(type, (state, { payload }: ReturnType<typeof sessionActions.loginCheck>) => {
      start(state);
      // requestTokens compares this with the username that is sent, to see whether it has to be
      // checked again.
      state.loginLastCheckedUsername = payload.username;
    });
  }
  // A change of step also cancels a check or token request that is still waiting, and its outcome
  // then never arrives. Without the end here, the form would stay busy.
  on.addCase(sessionActions.setLoginFormStep, (state, { payload }) => {
    end(state);
    state.loginFormStep = payload.formStep;
  });
  for (const { type } of [sessionActions.forgotPasswordSuccess, sessionActions.magicLinkSuccess]) {
    on.addCase(type, (state) => {
      end(state);
      state.loginFormStep = 'initial';
    });
  }
  // A malformed address and a check that failed show the same code as an unknown learner.
  for (const { type } of [sessionActions.forgotPasswordFailure, sessionActions.magicLinkFailure]) {
    on.addCase(type, (state) => end(state, ServerErrorCode.InvalidUsername));
  }
});
