import { toastActions } from '@/core/config/toast';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';
import { isRefusal } from '@/core/requests/errors';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { call, put, select } from '@/core/store/effects';
import { localization } from '@/core/texts/localization';
import { trackingPlan } from '@/core/tracking/tracking';
import { beforeSignIn, beforeSignInTitled, goHomeWhenSignedIn } from '../login/routes';
import { leaveSession } from '../login/sessionSteps';
import { to } from '../routeParts';
import { userSelectors } from '../user/selectors';
import { INVITED, inviteCodeSignUpActions, registerActions } from './actions';
import { enroll } from './workflows';

/** Loads the form for the code. Brings where else the learner belongs, or whether they have the form to fill it in. */
function* loadRegistration(code: string) {
  if (code === INVITED) {
    // A reload loses what the sign-in had told of the invitation: the learner has to sign in again.
    const isKnown = yield* select(({ register }) => Boolean(register.registrationSettings.applicationId));
    return isKnown || to('login')();
  }
  const outcome = yield* waitForOutcome(registerActions.checkInviteCode(code));
  if (!hasSucceeded(outcome)) {
    // Without a word of the back end the invitation still holds.
    if (!isRefusal(outcome.payload?.statusCode)) return false;
    yield* put(toastActions.showToast(true, localization.generateTitle('dialog.error.titles')));
    return to('login')();
  }
  if (!(yield* select(userSelectors.getToken))) return true;
  const isMember = outcome.payload.applicationId === (yield* select(userSelectors.getApplicationId));
  if (isMember) return to('home')();
  yield* call(leaveSession);
  return false;
}

export const registrationRoutes = [
  route('signup', {
    component: lazyWithRetry(() => import('./SignUp'), 'SignUp'),
    stackIndex: 0,
    locked: true,
    transitionEffect: false,
    splitViewLayout: beforeSignInTitled('sign-up.invite-code'),
    isPublic: true,
    // An invitation that was refused elsewhere says nothing of what is typed here.
    entered: inviteCodeSignUpActions.reset,
    load: goHomeWhenSignedIn,
  }),
  route('register', {
    component: lazyWithRetry(() => import('./Register'), 'Register'),
    stackIndex: 0,
    locked: true,
    splitViewLayout: beforeSignIn,
    isPublic: true,
    entered: ({ code, query }) => did.didNavigateToRegister(code, query.email, query.courseId),
    *load({ code, query: { courseId } }) {
      if (courseId && (yield* select(userSelectors.getToken))) yield* call(enroll, courseId);
      return yield* loadRegistration(code);
    },
    *loaded({ code, query: { email } }) {
      if (!email) return;
      // Imported only here: the first screen should not wait for them.
      const { validators } = yield* call(() => import('@/design/validators'));
      if (!validators.email(email)) return;
      Monitoring.captureEvent('Register without email', 'critical', { email, code });
      trackingPlan.registerWithoutEmail({ code, email });
    },
  }),
] as const;
