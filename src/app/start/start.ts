import { appConfig } from '@/core/config/appConfig';
import { IS_DEVICE_BUILD } from '@/core/device/deviceBuild';
import { loadDeviceBridge } from '@/core/device/loadDeviceBridge';
import { platform } from '@/core/device/platform';
import { featureFlagActions } from '@/core/featureFlags/actions';
import { FEATURE_FLAGS_LIMIT } from '@/core/featureFlags/flags';
import { areFeatureFlagsReady } from '@/core/featureFlags/selectors';
import { startMonitoring } from '@/core/monitoring/startMonitoring';
import type { AppRouter } from '@/core/router/AppRouter';
import { getCurrentLocation } from '@/core/router/location';
import type { AppStore, StoreHandles } from '@/core/store/createAppStore';
import { localization } from '@/core/texts/localization';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import { loadTrackingPlan } from '@/core/tracking/trackingPlan';
import { forgetReportsAtSignOut } from '@/playback/player/lastReports';
import { signsIn } from '@/session/login/redirect';
import { userSelectors } from '@/session/user/selectors';
import { nameLearner } from '@/session/user/traces';
import { loadEarlyFeatures } from '../loadFeatures';
import { rootSaga } from '../rootSaga';
import { getFallbackRoute, routeGuards } from '../routes/guards';
import { routeRecords } from '../routes/records';
import { applicationResume } from './actions';
import { startApp } from './startApp';

type StartOptions = Pick<StoreHandles, 'store' | 'runSaga'> & {
  router: AppRouter;
  /** The web build runs embedded in the host platform. */
  isQdz: boolean;
};

/** Every workflow runs before the start routine dispatches anything. */
async function runRootSaga({ runSaga, store }: Pick<StoreHandles, 'runSaga' | 'store'>) {
  const task = runSaga(rootSaga);
  await startApp(store);
  return task;
}

function waitForFeatureFlags(store: AppStore): Promise<void> {
  return new Promise((done) => {
    const finish = () => {
      clearTimeout(timer);
      stop();
      done();
    };
    const check = () => areFeatureFlagsReady(store.getState()) && finish();
    const timer = setTimeout(finish, FEATURE_FLAGS_LIMIT);
    const stop = store.subscribe(check);
    check();
  });
}

/** Loads the code of the first screen while the start still waits for something else. */
function preloadFirstScreen(store: AppStore, router: AppRouter) {
  const state = store.getState();
  const wanted = router.findMatch(getCurrentLocation())?.routeName;
  const routeName = wanted && routeGuards.checkRouteLogin(state, wanted) ? wanted : getFallbackRoute(state);
  const preload = async () => routeRecords[routeName].component.preload?.();
  // A late feature names its screen only once it is there. The screen itself says so when it fails.
  return preload()
    .then(preload)
    .catch(() => undefined);
}

/** Not by a reload, nor by the browser's way back to the app. */
function wasEntered(): boolean {
  const [opening] = performance.getEntriesByType('navigation');
  return (opening as PerformanceNavigationTiming | undefined)?.type === 'navigate';
}

/** The chain from the first render to the first screen. Fails only when the device's services can't be loaded. */
export async function start({ store, runSaga, router, isQdz }: StartOptions): Promise<void> {
  const opened = getCurrentLocation();
  startMonitoring();
  loadTrackingPlan();
  forgetReportsAtSignOut();
  interactionQueue.start();
  // The sign-in form waits for neither.
  if (userSelectors.getToken(store.getState())) {
    nameLearner(userSelectors.getUser(store.getState()));
    // What earlier visits have left to send belongs to the first reply, too.
    await Promise.all([loadEarlyFeatures(), localization.change(), interactionQueue.whenRead()]);
  }
  const firstScreen = preloadFirstScreen(store, router);
  if (IS_DEVICE_BUILD) await loadDeviceBridge({ store, router });
  await runRootSaga({ runSaga, store });
  if (!isQdz) {
    store.dispatch(featureFlagActions.fetchFeatureFlags());
    // Not before signing in: no screen there reads the flags, and the learner's own are fetched with the session.
    if (userSelectors.getToken(store.getState())) await waitForFeatureFlags(store);
  }
  await firstScreen;
  store.dispatch(applicationResume());
  router.followBrowser();
  // Where a session was kept that has ended, the sign-in form may have taken the place of a link that signs in by itself.
  const address = () => (signsIn(opened) ? opened : getCurrentLocation());
  const triggerCurrentRoute = () => (wasEntered() ? router.enter(address()) : router.trigger(address()));
  // Links of the deep-link service exist only on devices, and where the service has a key.
  const canHaveLink = !isQdz && (IS_DEVICE_BUILD || appConfig.PUBLIC_BRANCH_KEY);
  const links = canHaveLink ? await import('./deepLinks').catch(() => undefined) : undefined;
  if (links) await links.startDeepLinks({ fallback: triggerCurrentRoute });
  else triggerCurrentRoute();
  if (platform.isDevice()) (await import('@/messaging/phone/phone')).openTapped();
}
