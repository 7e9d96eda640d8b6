/*
 * Keeps the candidates of the last successful load, and the id of the lesson whose reminders the
 * phone holds.
 */
import { createReducer } from '@reduxjs/toolkit';
import { accountSettingsActions } from '@/session/accountSettings/actions';
import { localNotificationActions as actions } from './actions';
import { initialLocalNotificationState } from './state';

export const localNotificationReducer = createReducer(initialLocalNotificationState, (on) => {
  on.addCase(actions.setLastLessonScheduled, (state, { payload }) => {
    state.lastLessonIdScheduled = payload.lessonId;
  });
  on.addCase(actions.fetchLessonNotificationsSuccess, (state, { payload }) => {
    state.upcomingLessonNotifications = payload;
  });
  // What the device holds is in the language before.
  on.addCase(accountSettingsActions.setLanguage, (state) => {
    // With the id gone, the next run no longer takes the same lesson for already scheduled, and
    // writes its reminders anew.
    state.lastLessonIdScheduled = '';
  });
});
