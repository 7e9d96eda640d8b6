/*
 * Runs the sign-in form: it checks the username, exchanges the password for tokens, hands these to
 * the session workflow and reports the outcome to the reducer, which frees the form again.
 * Recovering a password and asking for a magic link begin with the same check of the username.
 * Requests made for the form race against a change of step, so their code must tell a failure from
 * an answer that is no longer wanted.
 */
import { Monitoring } from '@/core/monitoring/monitoring';
import { postUnauthed } from '@/core/requests/actions';
import type { KsErrorResponse } from '@/core/requests/errors';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { pathTo } from '@/core/requests/paths';
import { getServerErrorMessage, ServerErrorCode } from '@/core/requests/serverErrors';
import { sendRequest } from '@/core/requests/workflows';
import { call, put, race, type Step, select, take, takeEvery, takeLatest } from '@/core/store/effects';
import { trackingPlan } from '@/core/tracking/tracking';
import { magicLinkActions } from '../passwordRecovery/actions';
import { INVITED, registerActions } from '../registration/actions';
import { userActions } from '../user/actions';
import { userSelectors } from '../user/selectors';
import { sessionActions } from './actions';
import { isEmail } from './isEmail';
import { sessionSelectors } from './selectors';
import { enterSession, verifyUsername } from './sessionSteps';
import { sessionLoginSaga } from './sessionWorkflow';

/** What a form shows when the server gave no reason. */
const unspecifiedError = (): KsErrorResponse => ({
  type: 'Error',
  code: ServerErrorCode.NotSpecified,
  message: getServerErrorMessage(),
});

/** Nothing, when the learner has left the form or gone back a step: a late answer would lead them away from there. */
function* unlessLeft<Answer>(answer: Step<Answer>) {
  // The generator passed in has not begun yet: the race runs it, and cancels it if the step
  // changes first. The loser's key is then undefined.
  return (yield* race({ answer, hasLeft: take(sessionActions.setLoginFormStep) })).answer;
}

function* loginCheckSaga({ payload }: ReturnType<typeof sessionActions.loginCheck>) {
  const outcome = yield* unlessLeft(verifyUsername(payload.username));
  // The change of step has already ended the loading state, so nothing is left to report.
  if (!outcome) return;
  if (hasSucceeded(outcome)) {
    // The race is over by now, so this change of step doesn't cancel the check that causes it.
    yield* put(sessionActions.setLoginFormStep('show-password'));
    yield* put(sessionActions.loginCheckSuccess());
  } else {
    const { type, payload: error } = outcome;
    Monitoring.captureEvent('Unable to verify users', 'warning', { type, error });
    // The server's own error goes to monitoring only; the form gets the general one.
    yield* put(sessionActions.loginCheckFailure(unspecifiedError()));
  }
}

function* requestTokens({ username, password }: ReturnType<typeof sessionActions.login>['payload']) {
  // After a check of "ann", sending "ben" asks about "ben" first, which may start a redirect to a
  // company. Sending "ann" again, or a username when none was checked before, skips this.
  const checkedUsername = yield* select(sessionSelectors.getLoginLastCheckedUsername);
  // Doesn't use the form's own check, whose end would enable the button for a second sign-in.
  if (checkedUsername && checkedUsername !== username) yield* call(verifyUsername, username);
  return yield* sendRequest(
    postUnauthed({
      uri: pathTo('api/login/learner'),
      data: { username, password },
      successAction: sessionActions.loginRequestSuccess,
      // The second argument tells trackFailedLogin which way in has failed.
      failureAction: (error?: KsErrorResponse) => sessionActions.loginFailure(error, 'login'),
    }),
  );
}

function* loginSaga({ payload }: ReturnType<typeof sessionActions.login>) {
  const { username } = payload;
  const outcome = yield* unlessLeft(requestTokens(payload));
  // A refused request has its own failure action, and a learner who has left needs none, so both
  // end quietly here.
  if (!hasSucceeded(outcome)) return;
  const { tokens, invitationStatus, app } = outcome.payload;
  if (invitationStatus === 'invited') {
    // The form stays busy until loginUserInvitedSaga ends it, with a success or a failure.
    yield* put(sessionActions.loginUserInvited(username, app));
    return;
  }
  // No longer part of the race: once there are tokens, a change of step doesn't stop the session
  // from starting. The way to the page that the learner wanted is taken in here, before
  // loginSuccess.
  if (!(yield* call(enterSession, tokens, { redirect: true }))) {
    yield* put(sessionActions.loginFailure(unspecifiedError(), 'login'));
    return;
  }
  trackingPlan.mainLoginSuccess();
  yield* put(sessionActions.loginSuccess());
}

/** The learner has an invitation, but no account yet. */
function* loginUserInvitedSaga({ payload }: ReturnType<typeof sessionActions.loginUserInvited>) {
  trackingPlan.invitedUserLogin();
  const settings = yield* waitForOutcome(registerActions.fetchInviteCodeSettings(payload.app ?? ''));
  if (!hasSucceeded(settings)) {
    yield* put(sessionActions.loginFailure(unspecifiedError(), 'email-invite'));
    return;
  }
  // Ends the loading state of the form before the learner moves on to registration.
  yield* put(sessionActions.loginSuccess());
  __router.navigate('register', { code: INVITED, query: { email: payload.username } });
}

function trackFailedLogin({ payload: { error, from } }: ReturnType<typeof sessionActions.loginFailure>) {
  trackingPlan.failedLogin({ value: error?.code, from });
}

/** Both ways in without a password need the address of a learner whom the server knows. */
function* isKnownEmail(username: string) {
  // Spares the server a request for a username that can't be an address.
  if (!isEmail(username)) return false;
  const outcome = yield* call(verifyUsername, username);
  return hasSucceeded(outcome) && Boolean(outcome.payload.exists);
}

function* forgotPasswordSaga({ payload: { username } }: ReturnType<typeof sessionActions.forgotPassword>) {
  // There are three results: true goes on, false reports a failure, and undefined means that the
  // learner has left, so neither action is put.
  const isKnown = yield* unlessLeft(isKnownEmail(username));
  if (isKnown) {
    __router.navigate('forgotPassword', { query: { email: username } });
    // This also puts the form back to its first step, for a learner who returns to it.
    yield* put(sessionActions.forgotPasswordSuccess());
  } else if (isKnown === false) yield* put(sessionActions.forgotPasswordFailure());
}

function* magicLinkSaga({ payload: { username } }: ReturnType<typeof sessionActions.magicLink>) {
  const isKnown = yield* unlessLeft(isKnownEmail(username));
  if (isKnown) {
    trackingPlan.magicLinkSent();
    yield* put(magicLinkActions.sendMagicLink(username));
    __router.navigate('magicLink', { query: { email: username } });
    yield* put(sessionActions.magicLinkSuccess());
  } else if (isKnown === false) yield* put(sessionActions.magicLinkFailure());
}

/** An administrator may verify a learner, or take it back, while the app is open. */
function* routeByVerificationSaga() {
  // This runs after each successful sync, so it navigates only if the screen and the status
  // disagree. An unverified learner already on the notice stays there, and a verified one
  // elsewhere is not disturbed.
  const isUnverified = userSelectors.isUserUnverified(yield* select(userSelectors.getUser));
  const isOnNotice = __router.getMain().routeName === 'userNotVerified';
  if (isUnverified && !isOnNotice) __router.navigate('userNotVerified', {}, true);
  if (!isUnverified && isOnNotice) __router.navigate('home', {}, true);
}

/**
 * With takeLatest, a second sign-in cancels the workflow of the first. Failures and synced users
 * go through takeEvery, so that one doesn't cut short the handling of another.
 */
export function* sessionWatchers() {
  yield* takeLatest(sessionActions.sessionLogin, sessionLoginSaga);
  yield* takeLatest(sessionActions.loginCheck, loginCheckSaga);
  yield* takeLatest(sessionActions.login, loginSaga);
  yield* takeLatest(sessionActions.loginUserInvited, loginUserInvitedSaga);
  yield* takeEvery(sessionActions.loginFailure, trackFailedLogin);
  yield* takeLatest(sessionActions.forgotPassword, forgotPasswordSaga);
  yield* takeLatest(sessionActions.magicLink, magicLinkSaga);
  yield* takeEvery(userActions.syncUserSuccess, routeByVerificationSaga);
}
