import { feature } from '@/core/feature';
import { initialLocalNotificationState } from './state';

/** Its workflows need to know the prizes: `src/app/late.ts` starts them. */
export const reminderFeature = feature({
  slices: { local_notification: initialLocalNotificationState },
  early: () => import('./early'),
});
