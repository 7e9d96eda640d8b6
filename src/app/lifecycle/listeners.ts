import { configActions } from '@/core/config/actions';
import { configSelectors } from '@/core/config/selectors';
import { bridge } from '@/core/device/bridge';
import { isNetworkOnline } from '@/core/device/network';
import { platform } from '@/core/device/platform';
import { AppEventBus } from '@/core/eventBus';
import type { AppStore } from '@/core/store/createAppStore';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import { interactionTracker } from '@/core/tracking/interactionTracker';

/** Views are timed only while the learner can see them. */
export function listenTrackingPauseResume(): void {
  const pause = () => {
    interactionTracker.pause();
    AppEventBus.emit('pause-tracking');
  };
  const resume = () => {
    interactionTracker.resume();
    AppEventBus.emit('resume-tracking');
  };
  // The app may start in a tab that nobody looks at yet.
  if (document.hidden) pause();
  if (platform.isDevice()) {
    document.addEventListener('pause', pause);
    document.addEventListener('resume', resume);
  } else {
    document.addEventListener('visibilitychange', () => (document.hidden ? pause() : resume()));
  }
}

export function listenOnlineStatus({ getState, dispatch }: AppStore): void {
  const update = () => dispatch(configActions.setOnline(isNetworkOnline(), configSelectors.isOnline(getState())));
  window.addEventListener('online', update);
  window.addEventListener('offline', update);
}

/** Only on devices: in browsers the layout follows the width of the window. */
export function listenOrientationChange({ getState, dispatch }: AppStore): void {
  if (!platform.isDevice()) return;
  const update = () => {
    const type = bridge.screen?.orientation?.type;
    if (type && type !== configSelectors.getOrientation(getState())) dispatch(configActions.setOrientation(type));
  };
  // Android names the new orientation only after the event.
  const isLate = platform.get() === 'Android';
  window.addEventListener('orientationchange', () => (isLate ? setTimeout(update) : update()));
}

/** Browsers ask before they close a page with results that the back end doesn't have yet. */
export function listenToUnsentRecords(): void {
  window.addEventListener('beforeunload', interactionQueue.requestInProgress);
  window.addEventListener('unhandledrejection', interactionQueue.unhandledPromiseRejection);
}
