import { bridge } from '@/core/device/bridge';
import { isNetworkOnline } from '@/core/device/network';

/** What the app knows about the device and the connection at this moment. Built anew at every start. */
export type ConfigState = {
  restrictToCourseScreen: boolean;
  restrictToLessonScreen: boolean;
  /** "ios", "android" or "browser", when the address asked for it. */
  platform?: string;
  devicePushNotificationToken: string;
  isOnline: boolean;
  /** The line has been gone for more than a moment. */
  isCutOff: boolean;
  isSlowConnection: boolean;
  orientation: string;
};

export const initialConfigState: ConfigState = {
  restrictToCourseScreen: false,
  restrictToLessonScreen: false,
  devicePushNotificationToken: '',
  isOnline: isNetworkOnline(),
  isCutOff: !isNetworkOnline(),
  isSlowConnection: false,
  orientation: bridge.screen?.orientation?.type ?? '',
};

declare module '@/core/store/state' {
  interface RootState {
    config: ConfigState;
  }
}
