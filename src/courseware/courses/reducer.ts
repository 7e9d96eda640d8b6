import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { stored, storeProgress } from '../progress';
import { ratingDialogActions } from '../ratings/actions';
import { courseActions } from './actions';
import { type CourseProgress, courseProgressUpdaters } from './progress';
import { courseRecordsReducer } from './progressReducer';
import { type Course, type CoursesState, initialCoursesState } from './state';

const takeProgress = (state: CoursesState, progress: CourseProgress[]) =>
  storeProgress(state.coursesProgress, progress, 'courseId', courseProgressUpdaters.mergeCourseProgress);

/** What the store has learned of a course from elsewhere than its sync. */
const learnedBeside = ({ certificateUrl, certificateShareUrl, certificateLogo, hasBeenPromptRating }: Course) => ({
  certificateUrl,
  certificateShareUrl,
  certificateLogo,
  hasBeenPromptRating,
});

export const coursesReducer = createReducer(initialCoursesState, (on) => {
  on.addCase(courseActions.fetchSyncCourse, (state) => {
    state.courseSyncErrorCode = undefined;
  });
  on.addCase(courseActions.fetchSyncCourseSuccess, (state, { payload: { courseInfo, courseProgress } }) => {
    if (courseInfo) {
      const known = stored(state.courses)[courseInfo.id];
      state.courses[courseInfo.id] = { ...(known && learnedBeside(known)), ...courseInfo };
    }
    if (courseProgress) takeProgress(state, [courseProgress]);
  });
  on.addCase(courseActions.fetchSyncCourseFailure, (state, { payload }) => {
    state.courseSyncErrorCode = describeFailure(payload).code;
  });
  on.addCase(courseActions.fetchCoursesProgressSuccess, (state, { payload }) => takeProgress(state, payload.items));
  on.addCase(courseActions.fetchCourseCertificateSuccess, (state, { payload }) => {
    const course = state.courses[payload.courseId];
    if (!course) return;
    // The reply is a record of its own, with an id and a title of its own.
    const { certificateUrl, certificateShareUrl, certificateLogo } = payload;
    Object.assign(course, { certificateUrl, certificateShareUrl, certificateLogo });
  });
  on.addCase(courseActions.hasBeenPromptRating, ({ courses }, { payload }) => {
    const course = stored(courses)[payload.courseId];
    if (course) Object.assign(courses, courseProgressUpdaters.markCourseRatingPrompted(course));
  });
  on.addCase(ratingDialogActions.setCourseRatingSuccess, ({ courses }, { askedFor: { courseId, rating, review } }) => {
    const course = stored(courses)[courseId];
    if (course) Object.assign(courses, courseProgressUpdaters.setCourseUserRating(course, rating, review));
  });
  on.addDefaultCase((state, action) => {
    courseRecordsReducer(state, action);
  });
});
