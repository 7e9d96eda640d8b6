import { createReducer } from '@reduxjs/toolkit';
import { initialLocalNotificationState } from './state';

export const localNotificationReducer = createReducer(initialLocalNotificationState, () => {});
