/*
 * Defines the actions by which courses and the learner's progress are fetched and changed, and the
 * shape of the replies. For a fetch, load takes the payload creator, the request built from
 * payload and state, and, where needed, a function that reshapes the reply. Course and progress
 * replies are passed through the withUncounted functions with the time of asking before reducers
 * see them. The plain actions only carry their arguments as a payload.
 */
import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import type { BriefcaseDocument, DocumentProgress } from '../documents/state';
import type { UnlockPayloadItem } from '../records';
import { withUncountedCourseProgress, withUncountedStars } from '../uncountedWork';
import type { CourseProgress } from './progress';
import type { Course, CourseCertificate } from './state';

/** A course with the learner's progress in it. Its id may differ from the one that was asked for. */
export type SyncCoursePayload = {
  /**
   * May be missing: fetchCourseTitle then yields an empty title, and courseRecordsReducer keeps to
   * the id that was asked for.
   */
  courseInfo?: Course;
  /**
   * Independent of courseInfo; without it the stored progress is left alone.
   */
  courseProgress?: CourseProgress;
  /**
   * This and the documents' progress pass through fetchSyncCourse unchanged, by way of its rest
   * parameter.
   */
  briefcaseDocuments?: BriefcaseDocument[];
  briefcaseDocumentsProgress?: DocumentProgress[];
};

/**
 * courseRecordsReducer reads only the items.
 */
export type CoursesProgressReply = { totalCount: number; items: CourseProgress[] };

/**
 * Merged into the Replies interface, with the same names as the functions in endpoints. It is
 * checked at compile time only: a reply of another shape is not noticed at run time.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    course: SyncCoursePayload;
    courseProgress: CoursesProgressReply;
    courseCertificate: CourseCertificate;
    courseLessons: { lessonId: string }[];
  }
}

/**
 * Shared by fetchSyncCourse and fetchCourseTitle, so the title costs a request for the whole
 * course. Only reviewers ask for drafts.
 */
const courseRequest = ({ courseId }: { courseId: string }, { user }: RootState) => ({
  uri: endpoints.course(courseId),
  data: { includeDrafts: userSelectors.isReviewer(user) },
});

/**
 * Each spread load adds several creators named after its first argument, such as
 * fetchSyncCourseSuccess, so these names must not clash with the plain actions.
 * withUncountedCourseProgress works on lists, hence the single record is wrapped and taken out
 * again with [0]; a missing one stays undefined. Items of a batch are adjusted in
 * fetchCoursesProgressBatch, not in fetchCoursesProgress. In fetchCourseCertificate the reply is
 * spread after courseId, so a courseId in the reply would win.
 */
export const courseActions = {
  /** Whatever becomes of it, it ends with `fetchSyncCourseCompleted`. */
  ...load(
    'fetchSyncCourse',
    'FETCH_SYNC_COURSE',
    (courseId: string, withLoading: boolean = true) => ({ courseId, withLoading }),
    inSteps(courseRequest),
    ({ courseInfo, courseProgress, ...documents }, _askedFor, askedAt) => ({
      ...documents,
      courseInfo: courseInfo && withUncountedStars(courseInfo, askedAt),
      courseProgress: courseProgress && withUncountedCourseProgress([courseProgress], askedAt)[0],
    }),
  ),
  fetchSyncCourseCompleted: actionCreator('FETCH_SYNC_COURSE_COMPLETED', (courseId: string) => ({ courseId })),
  ...load(
    'fetchCourseTitle',
    'FETCH_COURSE_TITLE',
    (courseId: string) => ({ courseId }),
    courseRequest,
    ({ courseInfo }) => courseInfo?.title ?? '',
  ),

  /** Sent in batches; the outcome is that of them all. */
  ...load(
    'fetchCoursesProgress',
    'FETCH_COURSES_PROGRESS',
    (ids: string[]) => ({ ids }),
    inSteps<CoursesProgressReply>(),
  ),
  ...load(
    'fetchCoursesProgressBatch',
    'FETCH_COURSES_PROGRESS_BATCH',
    (courseIds: string[]) => ({ courseIds }),
    (data, { user }) => ({
      uri: endpoints.courseProgress(),
      data: { ...data, includeDrafts: userSelectors.isReviewer(user) },
    }),
    (reply, _askedFor, askedAt) => ({ ...reply, items: withUncountedCourseProgress(reply.items, askedAt) }),
  ),

  calculateCourseCompletion: actionCreator('CALCULATE_COURSE_COMPLETION', (courseId: string) => ({
    courseId,
  })),
  didOpenCourse: actionCreator('DID_OPEN_COURSE', (courseId: string) => ({ courseId })),
  updateCourseOpened: actionCreator('UPDATE_COURSE_OPENED', (courseId: string, courseVersionNumber: number) => ({
    courseId,
    courseVersionNumber,
  })),
  updateCourseCompleted: actionCreator(
    'UPDATE_COURSE_COMPLETED',
    (
      courseId: string,
      completed: boolean,
      wasCompletedBefore: boolean,
      percentageCompleted: number,
      lessonsCompleted: number,
      lessonsUnlocked: number,
    ) => ({ courseId, completed, wasCompletedBefore, percentageCompleted, lessonsCompleted, lessonsUnlocked }),
  ),
  updateCoursesUnlock: actionCreator('UPDATE_COURSES_UNLOCK', (items: UnlockPayloadItem[]) => ({
    items,
  })),
  hasBeenPromptRating: actionCreator('HAS_BEEN_PROMPT_RATING', (courseId: string) => ({ courseId })),

  ...load(
    'fetchCourseCertificate',
    'FETCH_COURSE_CERTIFICATE',
    (courseId: string) => ({ courseId }),
    ({ courseId }, { user }) => ({ uri: endpoints.courseCertificate(courseId, user.id) }),
    (details, { courseId }) => ({ courseId, ...details }),
  ),
  /** Only which lessons a course has, for one that the store doesn't hold. */
  ...load(
    'fetchCourseLessons',
    'FETCH_COURSE_LESSONS',
    (courseId: string) => ({ courseId }),
    ({ courseId }) => ({ uri: endpoints.courseLessons(courseId) }),
  ),
};
