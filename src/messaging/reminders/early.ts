/*
 * Provides the reducer under the same key as its slice.
 */
import { localNotificationReducer } from './reducer';

export const reducers = { local_notification: localNotificationReducer };
