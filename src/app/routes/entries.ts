/*
 * Runs a step for some routes once they are entered. It sends people on to home who are already
 * signed in or need no verification, tells the hosting page which screen has appeared, and turns
 * old or indirect addresses into the routes they stand for. Entries that need the store are
 * generators, the others plain functions.
 */
import { configActions } from '@/core/config/actions';
import { configSelectors } from '@/core/config/selectors';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { Monitoring } from '@/core/monitoring/monitoring';
import { navigationActions } from '@/core/router/actions';
import type { RouteEntries } from '@/core/router/enteredActions';
import { put, select } from '@/core/store/effects';
import { userSelectors } from '@/session/user/selectors';

/** What each route does when it is entered, after the store has learned of it. */
export const routeEntries: RouteEntries = {
  // An error in the query wins over a token: the learner then stays on the login screen, with both
  // one-screen restrictions lifted, and is not sent home.
  *login({ query }) {
    if (query.error) {
      yield* put(configActions.setRestrictToCourseScreen(false));
      yield* put(configActions.setRestrictToLessonScreen(false));
    } else if (yield* select(userSelectors.getToken)) {
      __router.navigate('home', {});
    }
  },
  *signup() {
    if (yield* select(userSelectors.getToken)) __router.navigate('home', {});
  },
  // The failure is reported only when there is no token. With one, the error is passed over and
  // home opens.
  *ssoLoginFailure({ query: { error } }) {
    if (yield* select(userSelectors.getToken)) __router.navigate('home', {});
    else Monitoring.captureEvent('SSO Login Failure', 'error', { error });
  },
  *userNotVerified() {
    const user = yield* select(userSelectors.getUser);
    if (!userSelectors.isUserUnverified(user)) __router.navigate('home', {});
  },

  home() {
    HostedWebviewUtils.triggerEvent('homeScreenRendered');
    return undefined;
  },
  course() {
    HostedWebviewUtils.triggerEvent('courseScreenRendered');
    return undefined;
  },

  *launchLesson({ query: { lesson } }) {
    if (!lesson) {
      yield* put(navigationActions.fallbackDefaultRoute());
      return;
    }
    const isRestricted = yield* select(configSelectors.getRestrictToLessonScreen);
    // With lesson 7 and the restriction on, this leads to lesson 7 with restrictToLessonScreen as
    // the text 'true', the form that findWithinReach compares with. With it off, the query stays
    // empty.
    const query = isRestricted ? { restrictToLessonScreen: 'true' } : {};
    __router.navigate('lesson', { id: lesson, query }, true, isRestricted);
  },
  oldConferenceRoute({ conferenceId }) {
    __router.navigate('conference', { id: conferenceId }, true);
  },
  oldPlaylist({ id }) {
    __router.navigate('playlist', { id }, true);
  },
  // The player cannot open at a slide yet.
  peerAuthoringLesson({ id }) {
    __router.navigate('lesson', { id }, true);
  },
};
