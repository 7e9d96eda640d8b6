import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { fixFileUrls, fixFileUrlsInDictionary } from '@/courseware/offlineFiles';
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
