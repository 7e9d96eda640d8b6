/*
 * Defines the actions that report the platform, the connection and the restrictions of the app.
 * Each creator wraps its arguments in a named payload, which configReducer copies into the config
 * state; setCutOff carries none, as the reducer only raises a flag that setOnline(true) lowers
 * again.
 */
import { actionCreator } from '@/core/store/actions';

/**
 * Every reducer of a store sees every action, so these texts must differ from the types used
 * elsewhere, unless a shared reaction is wanted.
 */
enum ConfigActionType {
  SET_PLATFORM = 'SET_PLATFORM',
  SET_RESTRICT_TO_COURSE_SCREEN = 'SET_RESTRICT_TO_COURSE_SCREEN',
  SET_RESTRICT_TO_LESSON_SCREEN = 'SET_RESTRICT_TO_LESSON_SCREEN',
  SET_MOBILE_PUSH_TOKEN = 'SET_MOBILE_PUSH_TOKEN',
  SET_ONLINE = 'SET_ONLINE',
  SET_CUT_OFF = 'SET_CUT_OFF',
  SET_IS_SLOW_CONNECTION = 'SET_IS_SLOW_CONNECTION',
  SET_ORIENTATION = 'SET_ORIENTATION',
}

export const configActions = {
  setPlatform: actionCreator(ConfigActionType.SET_PLATFORM, (platform: string) => ({ platform })),
  setRestrictToCourseScreen: actionCreator(ConfigActionType.SET_RESTRICT_TO_COURSE_SCREEN, (restricted: boolean) => ({
    restricted,
  })),
  setRestrictToLessonScreen: actionCreator(ConfigActionType.SET_RESTRICT_TO_LESSON_SCREEN, (restricted: boolean) => ({
    restricted,
  })),
  setMobilePushToken: actionCreator(ConfigActionType.SET_MOBILE_PUSH_TOKEN, (token: string) => ({ token })),
  /** `wasOnline` is for workflows, which act when the connection comes or goes. */
  setOnline: actionCreator(ConfigActionType.SET_ONLINE, (online: boolean, wasOnline: boolean) => ({
    online,
    wasOnline,
  })),
  /** Until the line is back. */
  setCutOff: actionCreator(ConfigActionType.SET_CUT_OFF),
  setIsSlowConnection: actionCreator(ConfigActionType.SET_IS_SLOW_CONNECTION, (isSlowConnection: boolean) => ({
    isSlowConnection,
  })),
  setOrientation: actionCreator(ConfigActionType.SET_ORIENTATION, (orientation: string) => ({ orientation })),
};
