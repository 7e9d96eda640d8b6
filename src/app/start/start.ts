import { IS_DEVICE_BUILD, loadDeviceBridge } from '@/core/device/loadDeviceBridge';
import { startMonitoring } from '@/core/monitoring/startMonitoring';
import type { AppRouter } from '@/core/router/AppRouter';
import { getCurrentLocation } from '@/core/router/location';
import type { StoreHandles } from '@/core/store/createAppStore';
import { rootSaga } from '../rootSaga';
import { applicationResume } from './actions';
import { startApp } from './startApp';

export type StartOptions = Pick<StoreHandles, 'store' | 'runSaga'> & {
  router: AppRouter;
  /** The web build runs embedded in the host platform. */
  isQdz: boolean;
};

/** Every workflow runs before the start routine dispatches anything. */
async function runRootSaga(runSaga: StoreHandles['runSaga']) {
  const task = runSaga(rootSaga);
  await startApp();
  return task;
}

/** The chain from the first render to the first screen. Fails only when the device's services can't be loaded. */
export async function start({ store, runSaga, router }: StartOptions): Promise<void> {
  startMonitoring();
  if (IS_DEVICE_BUILD) await loadDeviceBridge({ store, router });
  await runRootSaga(runSaga);
  store.dispatch(applicationResume());
  router.trigger(getCurrentLocation());
}
