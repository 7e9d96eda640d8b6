/*
 * Keeps the config state by copying each action's payload into its field. The cases assign to a
 * draft, from which Redux Toolkit makes a new state, so the previous one is untouched.
 */
import { createReducer } from '@reduxjs/toolkit';
import { configActions } from './actions';
import { initialConfigState } from './state';

export const configReducer = createReducer(initialConfigState, (on) => {
  on.addCase(configActions.setPlatform, (state, { payload }) => {
    state.platform = payload.platform;
  });
  on.addCase(configActions.setRestrictToCourseScreen, (state, { payload }) => {
    state.restrictToCourseScreen = payload.restricted;
  });
  on.addCase(configActions.setRestrictToLessonScreen, (state, { payload }) => {
    state.restrictToLessonScreen = payload.restricted;
  });
  on.addCase(configActions.setMobilePushToken, (state, { payload }) => {
    state.devicePushNotificationToken = payload.token;
  });
  on.addCase(configActions.setOnline, (state, { payload }) => {
    state.isOnline = payload.online;
    // Only a returning connection clears the flag; going offline does not set it, as that takes
    // setCutOff.
    if (payload.online) state.isCutOff = false;
  });
  // Leaves isOnline as it is: the two flags are reported separately.
  on.addCase(configActions.setCutOff, (state) => {
    state.isCutOff = true;
  });
  on.addCase(configActions.setIsSlowConnection, (state, { payload }) => {
    state.isSlowConnection = payload.isSlowConnection;
  });
  on.addCase(configActions.setOrientation, (state, { payload }) => {
    state.orientation = payload.orientation;
  });
});
