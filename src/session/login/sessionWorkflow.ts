import { configSelectors } from '@/core/config/selectors';
import { featureFlagActions } from '@/core/featureFlags/actions';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __persistedStore } from '@/core/store/createAppStore';
import { call, put, select, take } from '@/core/store/effects';
import { localization } from '@/core/texts/localization';
import { appTracker, trackingPlan } from '@/core/tracking/tracking';
import { UserActionType, userActions } from '../user/actions';
import { userSelectors } from '../user/selectors';
import { getTqUserId, setUserCookie } from '../user/traces';
import { sessionActions } from './actions';
import { goToLoginRedirect } from './redirect';

const SYNC_TRIES = 5;

/** Whether the learner's record has arrived, from whichever request. */
function* syncUser() {
  for (let tries = 0; tries < SYNC_TRIES; tries++) {
    yield* put(userActions.syncUser());
    const { type } = yield* take([userActions.syncUserSuccess, userActions.syncUserFailure]);
    if (type === UserActionType.FETCH_SYNC_USER_SUCCESS) return true;
  }
  return false;
}

/** Turns the tokens of a sign-in reply, which the store already holds, into a signed-in learner. */
export function* sessionLoginSaga({ payload: { tokens, options } }: ReturnType<typeof sessionActions.sessionLogin>) {
  if (!tokens.some(({ type }) => type === 'CampusToken')) {
    const tokenTypes = tokens.map(({ type }) => type);
    const message = 'Token array missing campus token but this app version still needs one';
    Monitoring.captureEvent(message, 'critical', { tokenTypes });
    yield* put(sessionActions.sessionLoginFailure());
    return;
  }
  // A sign-out in another tab has stopped saving here.
  __persistedStore.persist();
  const previousId = yield* select(userSelectors.getId);
  if (!(yield* call(syncUser))) {
    Monitoring.captureEvent('Session Login Failure: 5 tries', 'critical', { options });
    yield* put(sessionActions.sessionLoginFailure());
    return;
  }
  // A learner who closes the page from here on stays signed in.
  __persistedStore.flush();
  const user = yield* select(userSelectors.getUser);
  if (user.id !== previousId) {
    yield* put(featureFlagActions.fetchFeatureFlags());
    yield* take([featureFlagActions.fetchFeatureFlagsSuccess, featureFlagActions.fetchFeatureFlagsFailure]);
  }
  if (user.locale) yield* call(localization.change, user.locale);
  const { applicationId, name, email, id, provisioningType } = user;
  Monitoring.setUserContext({ applicationId, name, email, id, provisioningType, tqUserId: getTqUserId() });
  setUserCookie(id);
  const pushToken = yield* select(configSelectors.getDevicePushNotification);
  appTracker.trackVisit({ type: 'visit' }, user, pushToken, __l10n.language, getTqUserId());
  appTracker.trackEvent({ type: 'event', name: 'successful-login' });
  trackingPlan.successfulLogin();
  if (options.redirect) goToLoginRedirect();
  yield* put(sessionActions.sessionLoginSuccess());
}
