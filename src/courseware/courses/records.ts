import { createSelector } from 'reselect';
import { configSelectors } from '@/core/config/selectors';
import { platform } from '@/core/device/platform';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { fixFileUrlsInDictionary } from '@/courseware/offlineFiles';
import { recordOrCopy, withCopies } from '../offline/copies';
import type { CourseSummary } from '../records';
import type { CourseProgress, CoursesProgress } from './progress';
import type { Course } from './state';

const { isOnlineOrWeb } = configSelectors;

/** Lists go by the connection: without one they show what is on the device. */
export const getCourses = (state: RootState): Record<string, Course> =>
  isOnlineOrWeb(state)
    ? state.courseware.courses.courses
    : fixFileUrlsInDictionary(state.offline.courseware.courses.courses);

export const getCourse = (courseId: string, state: RootState): Course | undefined =>
  recordOrCopy(
    recordOf(state.courseware.courses.courses, courseId),
    recordOf(state.offline.courseware.courses.courses, courseId),
    state,
  );

/** Whether there is something to open in it without a connection. Browsers go on with what they have. */
export const isCourseOnDevice = (courseId: string, state: RootState): boolean =>
  Object.hasOwn((platform.isWeb() ? state.courseware : state.offline.courseware).courses.courses, courseId);

export const getCoursesProgress: (state: RootState) => CoursesProgress = createSelector(
  [
    ({ courseware }: RootState) => courseware.courses.coursesProgress,
    ({ offline }: RootState) => offline.courseware.courses.coursesProgress,
  ],
  withCopies,
);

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
