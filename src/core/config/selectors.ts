import { bridge } from '@/core/device/bridge';
import { platform } from '@/core/device/platform';
import type { RootState } from '@/core/store/state';

type State = Pick<RootState, 'config'>;

export const configSelectors = {
  getRestrictToCourseScreen: ({ config }: State) => config.restrictToCourseScreen,
  getRestrictToLessonScreen: ({ config }: State) => config.restrictToLessonScreen,
  /** The app was opened for a single course or lesson: it has no menus, stars or games. */
  isRestricted: ({ config }: State) => config.restrictToCourseScreen || config.restrictToLessonScreen,
  isSlowConnection: ({ config }: State) => config.isSlowConnection,
  isOnline: ({ config }: State) => config.isOnline,
  /** What is only shown goes by this, so that it stays as it is in a tunnel. */
  isCutOff: ({ config }: State) => config.isCutOff,
  /**
   * Chooses between the store's records and the copies on the device. Browsers have no copies, so there it is always
   * true.
   */
  isOnlineOrWeb: ({ config }: State) => platform.isWeb() || config.isOnline,
  getOrientation: ({ config }: State) => config.orientation,
  getDevicePushNotification: ({ config }: State) => config.devicePushNotificationToken,

  /** Class names of the page's outer element, which the global styles build on. */
  getPlatformClassNames:
    (locked: boolean) =>
    ({ config }: State) => {
      const name = bridge.device?.platform?.toLowerCase() || config.platform || 'browser';
      return `is-${name} ${platform.isTouch() ? 'is-pointer' : 'is-mouse'} ${locked ? 'locked' : ''}`;
    },
};
