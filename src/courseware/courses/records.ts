import { isOnlineOrWeb } from '@/core/device/network';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { fixFileUrls, fixFileUrlsInDictionary } from '@/courseware/offlineFiles';
import type { CourseProgress, CoursesProgress } from './progress';
import type { Course } from './state';

/** Without a connection the copies on the device take the place of the store's records. */

export const getCourses = ({ courseware, offline }: RootState): Record<string, Course> =>
  isOnlineOrWeb() ? courseware.courses.courses : fixFileUrlsInDictionary(offline.courseware.courses.courses);

export function getCourse(courseId: string, { courseware, offline }: RootState): Course | undefined {
  if (isOnlineOrWeb()) return recordOf(courseware.courses.courses, courseId);
  const copy = recordOf(offline.courseware.courses.courses, courseId);
  return copy && fixFileUrls(copy);
}

export const getCoursesProgress = ({ courseware, offline }: RootState): CoursesProgress =>
  (isOnlineOrWeb() ? courseware : offline.courseware).courses.coursesProgress;

export const getCourseProgress = (courseId: string, state: RootState): CourseProgress | undefined =>
  recordOf(getCoursesProgress(state), courseId);
