/*
 * Reads conferences from the store for screens, routes and workflows. The lookups of a single
 * session come from the shared activity selectors, which are given this slice's records and its
 * error. The upcoming course is worked out from the first upcoming session, the course records and
 * the learner's progress.
 */
import type { RootState } from '@/core/store/state';
import { isCourseAvailable } from '@/courseware/courses/availability';
import { getCourse, getCourseProgress } from '@/courseware/courses/records';
import type { Course } from '@/courseware/courses/state';
import { activitySelectors } from '../activities/selectors';

const getConferencesById = ({ courseware }: RootState) => courseware.conferences.byId;

const { getItem, getTitle, getFetchErrorCode } = activitySelectors(
  getConferencesById,
  ({ courseware: { conferences } }) => ({ code: conferences.loadingErrorCode, id: conferences.failedId }),
  // Nothing holds it closed.
  () => ({}),
);

function isOpen({ id, planning, prerequisites = [] }: Course, state: RootState): boolean {
  // An empty list passes, so a course without prerequisites counts as prepared. If one of two
  // prerequisites has no progress record, its test gives undefined and the course stays closed.
  const isPrepared = prerequisites.every((courseId) => getCourseProgress(courseId, state)?.completed);
  // Without a record of the learner's progress, the course counts as closed.
  const options = { isLockedByDefault: true };
  return isPrepared && isCourseAvailable(id, planning?.start, planning?.end, state, options).isAvailable;
}

export const conferenceSelectors = {
  getConferencesById,
  makeGetConference: getItem,
  getTitle,
  getIsConferenceLoading: ({ courseware }: RootState) => courseware.conferences.isLoading,
  getConferenceLoadingError: ({ courseware }: RootState) => courseware.conferences.loadingError,
  getConferenceLoadingErrorCode: getFetchErrorCode,
  getUpcoming: ({ courseware }: RootState) => courseware.conferences.upcoming.items,
  /** The course of the next session, if the learner can go there. */
  getUpcomingCourse(state: RootState): Course | undefined {
    // The first item is taken as the next session, so the order of the list matters. An empty list
    // leaves next undefined, and the result is undefined too.
    const [next] = conferenceSelectors.getUpcoming(state);
    const course = next && getCourse(next.courseId, state);
    return course && isOpen(course, state) ? course : undefined;
  },
};
