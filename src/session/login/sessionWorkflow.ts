import { configSelectors } from '@/core/config/selectors';
import { refreshFeatureFlags } from '@/core/featureFlags/workflows';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __persistedStore } from '@/core/store/createAppStore';
import { call, delay, put, race, select, take } from '@/core/store/effects';
import { localization } from '@/core/texts/localization';
import { appTracker, trackingPlan } from '@/core/tracking/tracking';
import { logoutActions } from '../logout/actions';
import { UserActionType, userActions } from '../user/actions';
import { userSelectors } from '../user/selectors';
import { getTqUserId, nameLearner, removeTqUserId, setTqUserId } from '../user/traces';
import { sessionActions } from './actions';
import { prepareForLearner } from './preparation';
import { goToLoginRedirect } from './redirect';

const SYNC_TRIES = 5;

/** How long a sign-in waits at most until the session is stored on the device. */
const SAVING_TIME = 5000;

/** Whether the learner's record has arrived, from whichever request. */
function* syncUser() {
  for (let tries = 0; tries < SYNC_TRIES; tries++) {
    yield* put(userActions.syncUser());
    const { type } = yield* take([userActions.syncUserSuccess, userActions.syncUserFailure]);
    if (type === UserActionType.FETCH_SYNC_USER_SUCCESS) return true;
  }
  return false;
}

type SessionLogin = ReturnType<typeof sessionActions.sessionLogin>['payload'];

/** Whether the tokens of a sign-in reply, which the store already holds, have become a signed-in learner. */
function* startSession({ tokens, options }: SessionLogin, previousId: string) {
  if (!tokens.some(({ type }) => type === 'CampusToken')) {
    const tokenTypes = tokens.map(({ type }) => type);
    const message = 'Token array missing campus token but this app version still needs one';
    Monitoring.captureEvent(message, 'critical', { tokenTypes });
    return false;
  }
  if (!(yield* call(syncUser))) {
    Monitoring.captureEvent('Session Login Failure: 5 tries', 'critical', { options });
    return false;
  }
  yield* call(prepareForLearner);
  // Home must not show before the session is stored: a reload would sign the learner out.
  __persistedStore.persist();
  yield* race({ isSaved: call(__persistedStore.flush), isLate: delay(SAVING_TIME) });
  const user = yield* select(userSelectors.getUser);
  if (user.id !== previousId) yield* call(refreshFeatureFlags);
  if (user.locale) yield* call(localization.change, user.locale);
  // Only once the session has begun: kept after a failed sign-in, it would make the next link take somebody else for
  // this learner.
  if (options.platformId) setTqUserId(options.platformId);
  else if (user.id !== previousId) removeTqUserId();
  nameLearner(user);
  const pushToken = yield* select(configSelectors.getDevicePushNotification);
  appTracker.trackVisit({ type: 'visit' }, user, pushToken, __l10n.language, getTqUserId());
  appTracker.trackEvent({ type: 'event', name: 'successful-login' });
  trackingPlan.successfulLogin();
  if (options.redirect) goToLoginRedirect(user.id);
  return true;
}

/** Code that waits for a session hears how it went, whatever happens. What was not finished is undone. */
export function* sessionLoginSaga({ payload }: ReturnType<typeof sessionActions.sessionLogin>) {
  const previousId = yield* select(userSelectors.getId);
  // Saving pauses until the sign-in has succeeded.
  if (!previousId) __persistedStore.pause();
  let hasStarted: boolean | undefined;
  try {
    // The new session may end before it has started, when its credential is refused.
    ({ hasStarted } = yield* race({
      hasStarted: call(startSession, payload, previousId),
      end: take(logoutActions.userDidLogout),
    }));
  } catch (error) {
    Monitoring.captureException(error);
  }
  if (hasStarted) {
    yield* put(sessionActions.sessionLoginSuccess());
    return;
  }
  if (!previousId) yield* put(logoutActions.userDidLogout());
  yield* put(sessionActions.sessionLoginFailure());
}
