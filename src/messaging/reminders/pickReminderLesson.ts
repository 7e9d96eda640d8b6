/*
 * Picks the lesson to remind of. Finished lessons and courses are dropped first; of the rest, the
 * first that passes the checks of dates, platform and prerequisites wins, so the order of the
 * candidates is their rank.
 */
import { platform } from '@/core/device/platform';
import { recordOf } from '@/core/utilities';
import { isCourseInAvailableDates, isInAvailableDates } from '@/courseware/availability';
import type { UpcomingLessonNotification } from './state';

type Progress = Record<string, { completed?: boolean }>;

/**
 * On a platform other than these two no lesson passes, and so none is picked.
 */
export function isReminderPlatformAvailable(candidate: UpcomingLessonNotification): boolean {
  const name = platform.get();
  return (name === 'Android' && candidate.availableOnAndroid) || (name === 'iOS' && candidate.availableOnIos);
}

/** The first lesson that can be done now. What has to be done before it counts only while it is a candidate too. */
export function pickReminderLesson(
  candidates: UpcomingLessonNotification[],
  lessonsProgress: Progress,
  coursesProgress: Progress,
): UpcomingLessonNotification | undefined {
  const open = candidates.filter(
    ({ lessonId, courseId }) =>
      !recordOf(lessonsProgress, lessonId)?.completed && !recordOf(coursesProgress, courseId)?.completed,
  );
  // Taken before dates and platform are checked: a candidate that can't be done now still holds
  // back the lessons that require it.
  const openLessons = new Set(open.map(({ lessonId }) => lessonId));
  const openCourses = new Set(open.map(({ courseId }) => courseId));
  return open.find(
    (candidate) =>
      isInAvailableDates(candidate.lessonStartDate, candidate.lessonEndDate) &&
      isCourseInAvailableDates(candidate.courseStartDate, candidate.courseEndDate) &&
      isReminderPlatformAvailable(candidate) &&
      !candidate.lessonPrerequisites?.some((id) => openLessons.has(id)) &&
      !candidate.coursePrerequisites?.some((id) => openCourses.has(id)),
  );
}
