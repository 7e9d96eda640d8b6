import { feature } from '@/core/feature';
import { initialLocalNotificationState } from './state';

export const reminderFeature = feature({
  slices: { local_notification: initialLocalNotificationState },
});
