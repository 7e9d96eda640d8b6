/*
 * Describes the screens that a learner meets before the app lets them in, with components that are
 * imported on demand. Entering some of them dispatches an action to which the session reducer and
 * the single sign-on workflows respond. While loading, a generator may return another route to go
 * to instead; undefined lets the screen open.
 */
import { configActions } from '@/core/config/actions';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';
import { navigationActions as did } from '@/core/router/actions';
import { route, type SplitViewLayout } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import type { TextKey } from '@/core/texts/keys';
import { to } from '../routeParts';
import { userSelectors } from '../user/selectors';

/** The panes around a form, with a picture beside it on a wide window. */
export const beforeSignIn = { main: { size: 'lg', toolbarBehaviour: 'none' }, parents: [] } satisfies SplitViewLayout;

/** One that is called otherwise than the sign-in form. */
export const beforeSignInTitled = (key: TextKey): SplitViewLayout => ({
  ...beforeSignIn,
  main: { ...beforeSignIn.main, getTitle: () => __l10n.t(key) },
});

/** Signed-in learners have no use for the screens for signing in. */
export function* goHomeWhenSignedIn() {
  // Both are needed: a failed sign-in may have left tokens without a learner.
  const isSignedIn = (yield* select(userSelectors.getToken)) && (yield* select(userSelectors.getId));
  // Tokens without an id give undefined here, so the form stays open for another try.
  return isSignedIn ? to('home')() : undefined;
}

export const loginRoutes = [
  route('login', {
    component: lazyWithRetry(() => import('./Login'), 'Login'),
    stackIndex: 0,
    locked: true,
    transitionEffect: false,
    splitViewLayout: beforeSignIn,
    isPublic: true,
    isAlwaysOpen: true,
    // Besides storing the error to show, this action ends a company check that is still running,
    // so that its answer can't lead the learner away again.
    entered: ({ query }) => did.didNavigateToLogin(query.error, query.page),
    // With an error in the address, even a signed-in learner stays here, since the guard is not
    // asked. Only then are the two restrictions lifted.
    *load({ query }) {
      if (!query.error) return yield* goHomeWhenSignedIn();
      yield* put(configActions.setRestrictToCourseScreen(false));
      yield* put(configActions.setRestrictToLessonScreen(false));
    },
  }),
  route('ssoLogin', {
    component: lazyWithRetry(() => import('./SSOLogin'), 'SSOLogin'),
    stackIndex: 0,
    locked: true,
    transitionEffect: false,
    splitViewLayout: beforeSignInTitled('sso-login.title'),
    isPublic: true,
  }),
  route('ssoLoginFailure', {
    component: lazyWithRetry(() => import('./SSOLoginFailure'), 'SSOLoginFailure'),
    stackIndex: 1,
    locked: true,
    splitViewLayout: beforeSignIn,
    isPublic: true,
    entered: () => did.didNavigateToSSOLoginFailure(),
    loaded: ({ query: { error } }) => Monitoring.captureEvent('SSO Login Failure', 'error', { error }),
    parent: to('ssoLogin'),
  }),
  route('userNotVerified', {
    component: lazyWithRetry(() => import('./UserNotVerified'), 'UserNotVerified'),
    stackIndex: 0,
    locked: true,
    isAlwaysOpen: true,
    // A learner who is already verified goes home from here. A change that arrives while the
    // screen is open is handled by routeByVerificationSaga.
    *load() {
      const user = yield* select(userSelectors.getUser);
      return userSelectors.isUserUnverified(user) ? undefined : to('home')();
    },
  }),
] as const;
