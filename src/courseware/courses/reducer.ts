/*
 * Keeps what the store knows of courses: their records, the learner's progress, certificates,
 * ratings, and which loads are under way or have failed. Requests clear old failures, and replies
 * merge into what is there instead of replacing it. In replies, `askedFor` is the request that
 * they answer, which gives the key where the reply has none or another one. Actions without a case
 * here go on to `courseRecordsReducer`.
 */
import { createReducer } from '@reduxjs/toolkit';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { recordOf } from '@/core/utilities';
import { failureCode } from '../failures';
import { noteAbsent, stored, storeProgress } from '../progress';
import { ratingDialogActions } from '../ratings/actions';
import { courseActions } from './actions';
import { type CourseProgress, courseProgressUpdaters } from './progress';
import { courseRecordsReducer } from './progressReducer';
import { type Course, type CoursesState, initialCoursesState } from './state';

/**
 * Shared by the sync, which brings one record, and the bulk load, which brings many, so that both
 * merge by the same rule.
 */
const takeProgress = (state: CoursesState, progress: CourseProgress[]) =>
  storeProgress(state.coursesProgress, progress, 'courseId', courseProgressUpdaters.mergeCourseProgress);

/** What the store learns of a course from elsewhere, too. A sync that doesn't know it must not take it away. */
const learnedBeside = [
  'certificateUrl',
  'certificateShareUrl',
  'certificateLogo',
  'userRating',
  'userReview',
  'hasBeenPromptRating',
] as const satisfies (keyof Course)[];

/**
 * With `||` an empty, zero or false value in the reply gives way to the known one: a reply with
 * rating 0 leaves a stored 4 as it is. A sync can therefore set these fields but not clear them.
 */
const renewed = (course: Course, known?: Course): Course => ({
  ...course,
  ...Object.fromEntries(learnedBeside.map((field) => [field, course[field] || known?.[field]])),
});

export const coursesReducer = createReducer(initialCoursesState, (on) => {
  on.addCase(courseActions.fetchSyncCourse, (state, { payload }) => {
    // Asking again takes the old failure away, so that the screen can wait for the new outcome.
    delete state.courseSyncErrorCode[payload.courseId];
    state.awaitedCourses.push(payload.courseId);
  });
  on.addCase(courseActions.fetchSyncCourseCompleted, ({ awaitedCourses }, { payload }) => {
    // Takes out a single entry: if the same course was asked for twice, it stays awaited until the
    // second sync completes too. The id has to be in the list, which holds because the request is
    // stored before its workflow completes it.
    awaitedCourses.splice(awaitedCourses.indexOf(payload.courseId), 1);
  });
  const fail = (state: CoursesState, { courseId }: { courseId: string }, code: string) => {
    state.courseSyncErrorCode[courseId] = code;
  };
  on.addCase(courseActions.fetchSyncCourseSuccess, (state, { payload: { courseInfo, courseProgress }, askedFor }) => {
    if (courseInfo) {
      const { id } = courseInfo;
      // Stored under the id of the reply. If `c1` was asked for and `c2` came, the record is
      // `courses.c2` and `newIds.c1` becomes `c2`, by which selectors find it under either id.
      state.courses[id] = renewed(courseInfo, recordOf(stored(state.courses), id));
      // A translation or a newer edition may have taken the place of the one that was asked for.
      if (id !== askedFor.courseId) state.newIds[askedFor.courseId] = id;
    }
    // A reply without the course is a failure: otherwise the screen would wait for ever.
    else if (!recordOf(state.courses, askedFor.courseId)) fail(state, askedFor, ServerErrorCode.NotSpecified);
    if (courseProgress) takeProgress(state, [courseProgress]);
  });
  // The sync workflow also sends this after a reply that did bring the course, when the loads that
  // decide its locks have failed. A course can thus have a record and a failure code at once.
  on.addCase(courseActions.fetchSyncCourseFailure, (state, { payload, askedFor }) =>
    fail(state, askedFor, failureCode(payload)),
  );
  on.addCase(courseActions.fetchCourseTitleSuccess, (state, { payload, askedFor }) => {
    state.courseTitles[askedFor.courseId] = payload;
  });
  on.addCase(courseActions.fetchCourseTitleFailure, (state, { askedFor }) => {
    state.courseTitles[askedFor.courseId] = '';
  });
  on.addCase(courseActions.fetchCoursesProgress, ({ missingProgress }, { payload }) => {
    // Cleared on asking, so a success needs no step of its own for it.
    for (const id of payload.ids) delete missingProgress[id];
  });
  on.addCase(courseActions.fetchCoursesProgressFailure, ({ missingProgress }, { askedFor }) => {
    for (const id of askedFor.ids) missingProgress[id] = true;
  });
  // Done for each batch, not for the merged reply: that one leaves out failed batches, and a
  // course missing from it may simply not have been answered.
  on.addCase(courseActions.fetchCoursesProgressBatchSuccess, ({ withoutProgress }, { payload, askedFor }) => {
    const received = payload.items.map(({ courseId }) => courseId);
    noteAbsent(withoutProgress, askedFor.courseIds, received);
  });
  on.addCase(courseActions.fetchCoursesProgressSuccess, (state, { payload }) => takeProgress(state, payload.items));
  // `certificateUrl` has three states: undefined while nothing has been said, an empty string
  // after a failure, and otherwise the address. `getCertificateWait` tells them apart.
  on.addCase(courseActions.fetchCourseCertificateSuccess, ({ courses }, { payload }) => {
    // Only these fields: the certificate's `id` and `title` are not the course's.
    const { courseId, certificateUrl, certificateShareUrl, certificateLogo } = payload;
    const course = recordOf(stored(courses), courseId);
    // A reply that doesn't say where it is counts as a failure.
    if (course)
      courses[courseId] = { ...course, certificateUrl: certificateUrl ?? '', certificateShareUrl, certificateLogo };
  });
  on.addCase(courseActions.fetchCourseCertificate, ({ courses }, { payload: { courseId } }) => {
    const course = recordOf(stored(courses), courseId);
    // Turns an earlier failure back into waiting, but keeps an address that is already known.
    if (course) courses[courseId] = { ...course, certificateUrl: course.certificateUrl || undefined };
  });
  on.addCase(courseActions.fetchCourseCertificateFailure, ({ courses }, { askedFor: { courseId } }) => {
    const course = recordOf(stored(courses), courseId);
    // Nobody waits for it any longer.
    if (course) courses[courseId] = { ...course, certificateUrl: course.certificateUrl ?? '' };
  });
  on.addCase(courseActions.hasBeenPromptRating, ({ courses }, { payload }) => {
    const course = recordOf(stored(courses), payload.courseId);
    if (course) Object.assign(courses, courseProgressUpdaters.markCourseRatingPrompted(course));
  });
  // Rating and review are read from the request, so the reply need not repeat them.
  on.addCase(ratingDialogActions.setCourseRatingSuccess, ({ courses }, { askedFor: { courseId, rating, review } }) => {
    const course = recordOf(stored(courses), courseId);
    if (course) Object.assign(courses, courseProgressUpdaters.setCourseUserRating(course, rating, review));
  });
  // Runs only for actions that have no case above, such as star rewards. The result of the inner
  // reducer is dropped, so it has to change the draft in place.
  on.addDefaultCase((state, action) => {
    courseRecordsReducer(state, action);
  });
});
