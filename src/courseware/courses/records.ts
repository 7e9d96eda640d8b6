import { createSelector, weakMapMemoize } from 'reselect';
import { configSelectors } from '@/core/config/selectors';
import { platform } from '@/core/device/platform';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { fixFileUrlsInDictionary } from '@/courseware/offlineFiles';
import { recordOrCopy, showsCopies, withCopies } from '../offline/copies';
import type { CourseSummary } from '../records';
import type { CourseProgress, CoursesProgress } from './progress';
import type { Course } from './state';

const { isOnlineOrWeb } = configSelectors;

type Ids = Record<string, string>;

const joinIds = weakMapMemoize((ids: Ids, others: Ids): Ids => ({ ...others, ...ids }));

/** A copy keeps the id that it came under, also when a newer edition has another. */
function getNewIds(state: RootState): Ids {
  const [ids, copied] = [state.courseware.courses.newIds, state.offline.courseware.courses.newIds];
  return isOnlineOrWeb(state) ? joinIds(ids, copied) : joinIds(copied, ids);
}

/** Lists go by the connection: without one they show what is on the device. */
export const getCourses = (state: RootState): Record<string, Course> =>
  showsCopies(state.courseware.courses.courses, state)
    ? fixFileUrlsInDictionary(state.offline.courseware.courses.courses)
    : state.courseware.courses.courses;

/** A course may be known by two ids: this is the one that it has come under. */
export const newIdOf = (courseId: string, state: RootState): string => recordOf(getNewIds(state), courseId) ?? courseId;

/** And these those that lists may still give it. */
export const oldIdsOf = (courseId: string, state: RootState): string[] =>
  Object.entries(getNewIds(state)).flatMap(([oldId, id]) => (id === courseId ? oldId : []));

export const isSameCourse = (id: string, other: string, state: RootState): boolean =>
  id === other || newIdOf(id, state) === newIdOf(other, state);

const recordByEitherId = (courses: Record<string, Course>, courseId: string, state: RootState) =>
  recordOf(courses, courseId) ?? recordOf(courses, newIdOf(courseId, state));

/** As the back end has sent it, without regard to copies. */
export const getCourseRecord = (courseId: string, state: RootState): Course | undefined =>
  recordByEitherId(state.courseware.courses.courses, courseId, state);

export const getCourse = (courseId: string, state: RootState): Course | undefined =>
  recordOrCopy(
    getCourseRecord(courseId, state),
    recordByEitherId(state.offline.courseware.courses.courses, courseId, state),
    state,
  );

/** Whether there is something to open in it without a connection. Browsers go on with what they have. */
export const isCourseOnDevice = (courseId: string, state: RootState): boolean =>
  Boolean(
    recordByEitherId((platform.isWeb() ? state.courseware : state.offline.courseware).courses.courses, courseId, state),
  );

/** Under its old id a course has the progress of the new one, which the learner makes. */
function withOldIds(progress: CoursesProgress, newIds: Ids): CoursesProgress {
  const renamed = Object.entries(newIds).filter(([, id]) => Object.hasOwn(progress, id));
  return renamed.length
    ? { ...progress, ...Object.fromEntries(renamed.map(([oldId, id]) => [oldId, progress[id] as CourseProgress])) }
    : progress;
}

export const getCoursesProgress: (state: RootState) => CoursesProgress = createSelector(
  [
    ({ courseware }: RootState) => courseware.courses.coursesProgress,
    ({ offline }: RootState) => offline.courseware.courses.coursesProgress,
    getNewIds,
  ],
  (records, copies, newIds) => withOldIds(withCopies(records, copies), newIds),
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
