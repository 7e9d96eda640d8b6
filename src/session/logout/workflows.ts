import { appConfig } from '@/core/config/appConfig';
import { configSelectors } from '@/core/config/selectors';
import { bridge, findReminders } from '@/core/device/bridge';
import { externalLinks, type ReservedPage } from '@/core/device/externalLinks';
import { AppEventBus } from '@/core/eventBus';
import { resetPersistedScrolls } from '@/core/layout/rememberScroll';
import { Monitoring } from '@/core/monitoring/monitoring';
import { postAuthed } from '@/core/requests/actions';
import { pathTo } from '@/core/requests/paths';
import { sendRequest } from '@/core/requests/workflows';
import { getCurrentLocation } from '@/core/router/location';
import { onlyScreen } from '@/core/router/onlyScreen';
import { routeRecords } from '@/core/router/records';
import type { Action } from '@/core/store/actions';
import { __persistedStore } from '@/core/store/createAppStore';
import { call, delay, put, race, select, take, takeLeading } from '@/core/store/effects';
import { isSameLocale } from '@/core/texts/languages';
import { localization } from '@/core/texts/localization';
import { findDeviceLanguage } from '@/core/texts/startLanguage';
import { appTracker, interactionQueue, trackingPlan } from '@/core/tracking/tracking';
import { accountSettingsActions } from '../accountSettings/actions';
import { storeLoginRedirect } from '../login/redirect';
import { sessionSelectors } from '../login/selectors';
import { userSelectors } from '../user/selectors';
import { removeTqUserId, removeUserCookie } from '../user/traces';
import { LogoutActionType, logoutActions } from './actions';
import { tellOtherTabs } from './logoutElsewhere';

type Logout = ReturnType<typeof logoutActions.userLogout>;

const QUEUE_LIMITS = { timeout: 10_000, minimum: 1000 };

/** Without an answer by then, the learner is signed out here alone. */
const TOKEN_TIME = 10_000;

const isImpatient = (action: Pick<Action, 'type'>) =>
  action.type === LogoutActionType.USER_LOGOUT && !(action as Logout).payload.waitSyncInteractions;

/** Whether everything has been sent. Where it can't be, the learner decides what is more important. */
function* sendWhatIsLeft(logoutRecord: string) {
  try {
    yield* call(interactionQueue.waitForQueueEmpty, QUEUE_LIMITS);
    return true;
  } catch (err) {
    Monitoring.captureEvent('Failed to wait for interactions at logout', 'error', { err });
    yield* put(logoutActions.openLogoutDialog());
    yield* call(interactionQueue.removeInteraction, logoutRecord);
    return false;
  }
}

/** The app returns to the device's language. */
function* returnToDeviceLanguage() {
  const locale = yield* select(userSelectors.getLocale);
  const language = findDeviceLanguage();
  if (isSameLocale(locale ?? '', language)) return;
  yield* put(accountSettingsActions.setLanguage(null));
  yield* call(localization.change, language);
}

/** Asks for a token that signs the learner out at the identity provider, while they are still signed in here. */
function* requestSsoLogoutToken() {
  const { id: userId, applicationId } = yield* select(userSelectors.getUser);
  const { outcome } = yield* race({
    outcome: sendRequest(
      postAuthed({
        uri: pathTo('api/manage/single-use-token'),
        data: { purpose: 'SsoLogout' },
        successAction: logoutActions.userLogoutSSOSuccess,
        failureAction: logoutActions.userLogoutSSOFailure,
      }),
    ),
    isLate: delay(TOKEN_TIME),
  });
  const token = outcome?.type === LogoutActionType.USER_LOGOUT_SSO_SUCCESS ? outcome.payload?.value : undefined;
  if (!token) {
    Monitoring.captureEvent('Could not get single-use token for SSO logout', 'error', { userId, applicationId });
  }
  return token;
}

/** The store starts saving again without the learner, so a record that can't be removed is written over. */
async function removeSavedState() {
  try {
    await __persistedStore.purge();
  } catch (error) {
    Monitoring.captureException(error);
  }
}

function* signOut({ redirect, cause }: Logout['payload'], providerPage?: ReservedPage) {
  const { id, applicationId } = yield* select(userSelectors.getUser);
  // What the tabs of this browser share is left alone by one that has no session, or that only follows another.
  const endsSession = Boolean(id) && cause !== 'elsewhere';
  AppEventBus.emit('logout');
  // Lets the listeners of the event finish while the learner is still in the store.
  yield* delay(0);
  if (endsSession) {
    removeUserCookie();
    removeTqUserId();
  }
  if (cause !== 'elsewhere') {
    trackingPlan.logout();
    trackingPlan.reset();
  }
  Monitoring.clearUserContext();
  yield* call(returnToDeviceLanguage);
  // Until the store has forgotten the learner nothing may be saved again.
  if (id) __persistedStore.pause();
  if (endsSession) {
    yield* call(removeSavedState);
    // A learner who only signs in again goes on with what they have reached.
    if (!cause) yield* call(interactionQueue.forgetAccepted, { userId: id, applicationId });
    tellOtherTabs();
  }
  bridge.navigator?.app?.clearHistory?.();

  const ssoToken = endsSession && providerPage ? yield* call(requestSsoLogoutToken) : undefined;
  yield* put(logoutActions.userDidLogout());
  // Only now no workflow of the learner schedules another reminder.
  findReminders()?.cancelAll?.();
  resetPersistedScrolls();
  if (endsSession) __persistedStore.persist();
  // After a refused session the entry is replaced: otherwise the back button would lead to the page that sends the
  // learner here again.
  if (redirect) __router.navigate('login', {}, cause === 'refused');
  if (ssoToken) {
    providerPage?.open(`${appConfig.OSTRA_API}/trigger-idp-logout?token=${encodeURIComponent(ssoToken)}`);
  } else providerPage?.close();
}

/** The learner goes on there after signing in again. A sign-in that is under way knows better where it leads. */
function* keepWantedPage() {
  const id = yield* select(userSelectors.getId);
  const isSigningIn = yield* select(sessionSelectors.getSSOAuthenticationProgress);
  const isForm = routeRecords[__router.getMain().routeName].isPublic;
  if (id && !isSigningIn && !isForm) storeLoginRedirect(onlyScreen.getAddress(id) ?? getCurrentLocation(), id);
}

function* logoutSaga({ payload }: Logout) {
  console.warn('USER_LOGOUT', payload);
  const isElsewhere = payload.cause === 'elsewhere';
  if (payload.cause === 'refused') yield* call(keepWantedPage);
  const value = yield* select(configSelectors.getDevicePushNotification);
  // The tab that ended the session has told of it. A second record would stay on the device for good.
  const logoutRecord = isElsewhere ? '' : appTracker.trackEvent({ type: 'event', name: 'logout', value });
  const { provisioningType, ssoLogoutUrl, hasLoggedInWithSSO } = yield* select(userSelectors.getUser);
  // A learner who came by way of an identity provider is signed out there too.
  const isSso = Boolean(ssoLogoutUrl && hasLoggedInWithSSO) && !isElsewhere;
  const providerPage = isSso ? externalLinks.reservePage() : undefined;
  if (payload.waitSyncInteractions && provisioningType !== 'external') {
    const { isSent, impatient } = yield* race({
      isSent: call(sendWhatIsLeft, logoutRecord),
      impatient: take(isImpatient),
    });
    if (!isSent && !impatient) {
      providerPage?.close();
      return;
    }
    yield* call(signOut, (impatient as Logout | undefined)?.payload ?? payload, providerPage);
  } else yield* call(signOut, payload, providerPage);
}

/** One sign-out at a time: what it does along the way may ask for another. Only one that waits gives way. */
export function* logoutWatchers() {
  yield* takeLeading(logoutActions.userLogout, logoutSaga);
}
