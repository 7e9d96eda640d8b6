/*
 * Passes success or error feedback to the device; without the plug-in nothing happens.
 */
import { bridge } from './bridge';

export const haptics = {
  notification: (type: 'success' | 'error') => bridge.TapticEngine?.notification({ type }),
};
