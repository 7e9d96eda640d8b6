/*
 * Reads the two values of the reminder slice for the workflows.
 */
import type { RootState } from '@/core/store/state';

export const getUpcomingLessonNotifications = ({ local_notification }: RootState) =>
  local_notification.upcomingLessonNotifications;

export const getLastLessonIdScheduled = ({ local_notification }: RootState) => local_notification.lastLessonIdScheduled;
