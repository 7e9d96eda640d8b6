/*
 * Defines the actions that carry the reminder times, the lesson last scheduled and the load of
 * candidate lessons.
 */
import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';

import { actionCreator } from '@/core/store/actions';
import type { UpcomingLessonNotification } from './state';

/**
 * The reply may be a bare list, a list under `items` or null. The load below makes a list of each:
 * null and `{}` both become [].
 */
type Candidates = UpcomingLessonNotification[] | { items?: UpcomingLessonNotification[] } | null;

/**
 * Declaration merging adds this reply to the shared map of replies.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    lessonNotifications: Candidates;
  }
}

const at = (hour: number, minute: number) => ({ hour, minute });

export const localNotificationActions = {
  scheduleLessonNotifications: actionCreator('SCHEDULE_LESSON_NOTIFICATIONS', at),
  schedulePrizingNotifications: actionCreator('SCHEDULE_PRIZING_NOTIFICATIONS', at),
  setLastLessonScheduled: actionCreator('SET_LAST_LESSON_SCHEDULED', (lessonId: string) => ({ lessonId })),
  /** The lessons worth a reminder, the best one first. */
  ...load(
    'fetchLessonNotifications',
    'FETCH_LESSON_NOTIFICATIONS',
    () => ({}),
    () => ({ uri: endpoints.lessonNotifications() }),
    (reply) => (Array.isArray(reply) ? reply : (reply?.items ?? [])),
  ),
};
