/** A lesson of which the learner may be reminded. */
export type UpcomingLessonNotification = {
  lessonId: string;
  lessonTitle: string;
  courseId: string;
  lessonStartDate?: string;
  lessonEndDate?: string;
  courseStartDate?: string;
  courseEndDate?: string;
  availableOnAndroid: boolean;
  availableOnIos: boolean;
  /**
   * Ids that are compared with the `lessonId` of other candidates; `coursePrerequisites` likewise
   * with their `courseId`.
   */
  lessonPrerequisites: string[];
  coursePrerequisites: string[];
};

export type LocalNotificationState = {
  /**
   * Empty when no lesson counts as scheduled; the next run then schedules whichever lesson it
   * picks.
   */
  lastLessonIdScheduled: string;
  /**
   * In order of rank, the best one first.
   */
  upcomingLessonNotifications: UpcomingLessonNotification[];
};

export const initialLocalNotificationState: LocalNotificationState = {
  lastLessonIdScheduled: '',
  upcomingLessonNotifications: [],
};

/**
 * Declaration merging makes the slice known to selectors of the whole state.
 */
declare module '@/core/store/state' {
  interface RootState {
    local_notification: LocalNotificationState;
  }
}
