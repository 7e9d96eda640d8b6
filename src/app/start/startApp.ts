/*
 * Sets up listeners and device services once the root saga runs, and the start waits for it before
 * the first route opens. The listeners are registered outside the `try`, so they stay when a
 * service fails. An error inside it is reported and the promise still resolves.
 */
import { externalLinks } from '@/core/device/externalLinks';
import { keyboard } from '@/core/device/keyboard';
import { platform } from '@/core/device/platform';
import { SoundPlayer } from '@/core/device/soundPlayer';
import { statusBar } from '@/core/device/statusBar';
import { WakeLock } from '@/core/device/wakeLock';
import { prepareWritableFolders } from '@/core/device/writableFolders';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { AppStore } from '@/core/store/createAppStore';
import { listenForLogoutElsewhere } from '@/session/logout/logoutElsewhere';
import { keepUnsentOverReloads } from '@/session/unsent/unsent';
import { userSelectors } from '@/session/user/selectors';
import {
  listenOnlineStatus,
  listenOrientationChange,
  listenToUnsentRecords,
  listenTrackingPauseResume,
} from '../lifecycle/listeners';

/** Listens to what happens around the app, then readies the device services one after another. */
export async function startApp(store: AppStore): Promise<void> {
  listenTrackingPauseResume();
  listenOnlineStatus(store);
  listenForLogoutElsewhere(store);
  listenOrientationChange(store);
  listenToUnsentRecords();
  keepUnsentOverReloads(store);
  // A function, not a value: it reads the store at each call, so a later change of the setting
  // counts.
  const isSoundDisabled = () => userSelectors.getSoundDisabled(store.getState());
  // A service that fails ends the list, never the start.
  try {
    // Elsewhere `phone` stays undefined and the three optional calls on it do nothing.
    const phone = platform.isDevice() ? await import('@/messaging/phone/phone') : undefined;
    phone?.listenToTaps();
    statusBar.setDefault();
    // These three run side by side. If one rejects, the steps below are skipped, push registration
    // among them.
    await Promise.all([WakeLock.initialize(), SoundPlayer.initialize(isSoundDisabled), prepareWritableFolders()]);
    keyboard.initialize();
    phone?.setupAppRatePrompt();
    externalLinks.initialize();
    phone?.registerForPush();
  } catch (err) {
    Monitoring.captureEvent('Failed to start app', 'error', { err });
  }
}
