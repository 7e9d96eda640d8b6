/*
 * Runs the sign-up with an invite code in two parts, joined by the register route. The first
 * checks the address, then the code, and opens the form. The second sends the form, begins the
 * session with the tokens of the reply, adds a course if the address named one, and only then
 * redirects.
 */
import { Monitoring } from '@/core/monitoring/monitoring';
import { carryOut, hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { whileShown } from '@/core/router/leaving';
import { call, put, select, take, takeLatest } from '@/core/store/effects';
import { trackingPlan } from '@/core/tracking/tracking';
import { goToLoginRedirect } from '../login/redirect';
import { enterSession, verifyUsername } from '../login/sessionSteps';
import { userSelectors } from '../user/selectors';
import { inviteCodeSignUpActions, registerActions } from './actions';

type SignUp = ReturnType<typeof inviteCodeSignUpActions.verifyInviteCodeSignUp>;

/** Whether somebody new may register with the code. */
function* checkInvitation({ email, inviteCode }: SignUp['payload']) {
  const verified = yield* call(verifyUsername, email);
  if (!hasSucceeded(verified)) return false;
  const { companyId, exists } = verified.payload;
  // Comes before `exists`: an address with both a `companyId` and an account is tracked as the
  // first only, and `verifyEmailExists` is not sent.
  if (companyId) {
    trackingPlan.failedSignUpSso();
    return false;
  }
  if (exists) {
    yield* put(inviteCodeSignUpActions.verifyEmailExists());
    trackingPlan.failedSignUpEmailExists();
    return false;
  }
  return hasSucceeded(yield* waitForOutcome(registerActions.checkInviteCode(inviteCode)));
}

function* verifyInviteCodeSignUpSaga({ payload }: SignUp) {
  const { email, inviteCode } = payload;
  if (!email || !inviteCode) return;
  if (!(yield* whileShown(checkInvitation(payload)))) return;
  trackingPlan.enterInviteCodeOnCreateAccount({ code: inviteCode, email });
  // The route's own `load` checks the code again and so brings the form also when somebody opens
  // the address directly.
  __router.navigate('register', { code: inviteCode, query: { email } });
}

/** Adds a course to those that the learner has chosen, if they may choose. */
export function* enroll(courseId: string) {
  yield* put(registerActions.selfEnroll(courseId));
  // Waits until somebody answers, and the caller waits with it. A handler of `selfEnroll`
  // therefore has to answer even if it adds nothing, or the redirect after a registration never
  // comes.
  yield* take(registerActions.selfEnrollCompleted);
}

function* registerWithInviteCodeSaga(action: ReturnType<typeof registerActions.registerWithInviteCode>) {
  const { inviteCode } = action.payload;
  // Read before the request, as the main route may be another one by the time the session has
  // begun.
  const courseId = __router.getMain().params.query?.courseId;
  const outcome = yield* carryOut(action);
  if (!outcome) return;
  if (!hasSucceeded(outcome)) {
    trackingPlan.registerViaInviteCodeFailure({ code: inviteCode, error_code: outcome.payload?.code ?? '' });
    return;
  }
  const { tokens, email } = outcome.payload;
  trackingPlan.registerViaInviteCode({ code: inviteCode, email });
  // The redirect is held back because the course has to be added first. If the session fails, the
  // account exists all the same, so the learner is sent to sign in instead of registering again.
  if (!(yield* call(enterSession, tokens, { redirect: false }))) {
    const tokenTypes = tokens.map(({ type }) => type);
    Monitoring.captureEvent('Registered user but failed session login', 'error', { tokenTypes, email, inviteCode });
    trackingPlan.failedRegistration();
    __router.navigate('login', { query: { error: 'credentials' } });
    return;
  }
  if (courseId) yield* call(enroll, courseId);
  goToLoginRedirect(yield* select(userSelectors.getId));
}

export function* registrationWatchers() {
  // A newer action of the same type cancels the saga that still runs for the one before.
  yield* takeLatest(inviteCodeSignUpActions.verifyInviteCodeSignUp, verifyInviteCodeSignUpSaga);
  yield* takeLatest(registerActions.registerWithInviteCode, registerWithInviteCodeSaga);
}
