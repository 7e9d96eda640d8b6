import { IS_DEVICE_BUILD, loadDeviceBridge } from '@/core/device/loadDeviceBridge';
import { featureFlagActions } from '@/core/featureFlags/actions';
import { areFeatureFlagsReady } from '@/core/featureFlags/selectors';
import { startMonitoring } from '@/core/monitoring/startMonitoring';
import type { AppRouter } from '@/core/router/AppRouter';
import { getCurrentLocation } from '@/core/router/location';
import type { AppStore, StoreHandles } from '@/core/store/createAppStore';
import { rootSaga } from '../rootSaga';
import { applicationResume } from './actions';
import { startApp } from './startApp';

export type StartOptions = Pick<StoreHandles, 'store' | 'runSaga'> & {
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

/** The first screens depend on the flags, but no learner waits for them longer than this. */
const FEATURE_FLAGS_LIMIT = 3000;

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

/** The chain from the first render to the first screen. Fails only when the device's services can't be loaded. */
export async function start({ store, runSaga, router, isQdz }: StartOptions): Promise<void> {
  startMonitoring();
  if (IS_DEVICE_BUILD) await loadDeviceBridge({ store, router });
  await runRootSaga({ runSaga, store });
  if (!isQdz) {
    store.dispatch(featureFlagActions.fetchFeatureFlags());
    await waitForFeatureFlags(store);
  }
  store.dispatch(applicationResume());
  router.followBrowser();
  router.trigger(getCurrentLocation());
}
