import { appConfig } from '@/core/config/appConfig';
import type { ConfigState } from '@/core/config/state';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring } from '@/core/monitoring/monitoring';
import { bridge } from './bridge';
import { receiveLatePick } from './latePick';

declare module '@/core/eventBus' {
  /** What the device says of the app. */
  interface AppEvents {
    resume: undefined;
    active: undefined;
    pause: undefined;
  }
}

declare global {
  /** Set once the device bridge's script has loaded. */
  var __deviceBridgeReady: boolean | undefined;
}

/** What the hardware back button asks before it leads anywhere. */
type BackButtonContext = {
  store: { getState: () => { config: ConfigState; lockedDialog: { isOpen: boolean } } };
  router: { getMain: () => { routeName: string }; goBack: () => void };
};

function pressBackButton(event: Event, { store, router }: BackButtonContext): void {
  const { routeName } = router.getMain();
  const { config, lockedDialog } = store.getState();
  if (routeName === 'home' || routeName === 'login') {
    bridge.navigator?.app?.exitApp();
  } else if (
    config.restrictToCourseScreen ||
    config.restrictToLessonScreen ||
    lockedDialog.isOpen ||
    routeName === 'lessonPlay'
  ) {
    event.preventDefault();
  } else {
    router.goBack();
  }
}

/**
 * Loads the runtime of the app package that gives the page its device services, and passes the device's events on.
 * Resolves when the services are ready; rejects when the script can't be loaded.
 */
export function loadDeviceBridge(context: BackButtonContext): Promise<void> {
  return new Promise((ready, failed) => {
    bridge.skipLocalNotificationReady = true;
    const script = document.createElement('script');
    script.src = `${import.meta.env.BASE_URL}cordova.js`;
    script.onerror = (err) => {
      Monitoring.captureEvent('Device bridge failed to load', 'fatal', { err, china: appConfig.FOR_CHINA });
      failed(new Error('Device bridge failed to load'));
    };
    // The bridge answers only listeners that are added after its script has run.
    script.onload = () => {
      script.onerror = null;
      for (const name of ['resume', 'active', 'pause'] as const) {
        document.addEventListener(name, () => AppEventBus.emit(name));
      }
      document.addEventListener('resume', receiveLatePick);
      // iPhones tell the document alone of the line.
      for (const name of ['online', 'offline'])
        document.addEventListener(name, () => window.dispatchEvent(new Event(name)));
      document.addEventListener('backbutton', (event) => pressBackButton(event, context));
      document.addEventListener('deviceready', () => ready(), { once: true });
      globalThis.__deviceBridgeReady = true;
    };
    document.head.append(script);
  });
}
