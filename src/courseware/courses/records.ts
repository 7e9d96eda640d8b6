import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { fixFileUrls, fixFileUrlsInDictionary } from '@/courseware/offlineFiles';
import type { CourseSummary } from '../records';
import type { CourseProgress, CoursesProgress } from './progress';
import type { Course } from './state';

const { isOnlineOrWeb } = configSelectors;

/** Without a connection the copies on the device take the place of the store's records. */

export const getCourses = (state: RootState): Record<string, Course> =>
  isOnlineOrWeb(state)
    ? state.courseware.courses.courses
    : fixFileUrlsInDictionary(state.offline.courseware.courses.courses);

export function getCourse(courseId: string, state: RootState): Course | undefined {
  if (isOnlineOrWeb(state)) return recordOf(state.courseware.courses.courses, courseId);
  const copy = recordOf(state.offline.courseware.courses.courses, courseId);
  return copy && fixFileUrls(copy);
}

export const getCoursesProgress = (state: RootState): CoursesProgress =>
  (isOnlineOrWeb(state) ? state.courseware : state.offline.courseware).courses.coursesProgress;

export const getCourseProgress = (courseId: string, state: RootState): CourseProgress | undefined =>
  recordOf(getCoursesProgress(state), courseId);

/** Until the learner's progress has been told, nobody knows whether a course is open. Copies on the device open anyway. */
export const isCourseProgressKnown = (courseId: string, state: RootState): boolean =>
  !isOnlineOrWeb(state) ||
  Object.hasOwn(state.courseware.courses.withoutProgress, courseId) ||
  getCourseProgress(courseId, state) !== undefined;

/** For a collection or a playlist. */
export const areLocksKnown = (list: { courses: CourseSummary[] } | undefined, state: RootState): boolean =>
  list?.courses.every(({ courseId }) => isCourseProgressKnown(courseId, state)) ?? false;
