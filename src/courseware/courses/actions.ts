import { failureCreator, outcomeCreator } from '@/core/requests/outcomes';
import { actionCreator } from '@/core/store/actions';
import type { BriefcaseDocument, DocumentProgress } from '../documents/state';
import type { UnlockPayloadItem } from '../records';
import type { CourseProgress } from './progress';
import type { Course, CourseCertificate } from './state';

export enum CourseActionType {
  FETCH_SYNC_COURSE = 'FETCH_SYNC_COURSE',
  FETCH_SYNC_COURSE_SUCCESS = 'FETCH_SYNC_COURSE_SUCCESS',
  FETCH_SYNC_COURSE_FAILURE = 'FETCH_SYNC_COURSE_FAILURE',
  FETCH_SYNC_COURSE_COMPLETED = 'FETCH_SYNC_COURSE_COMPLETED',
  FETCH_COURSES_PROGRESS = 'FETCH_COURSES_PROGRESS',
  FETCH_COURSES_PROGRESS_BATCH_SUCCESS = 'FETCH_COURSES_PROGRESS_BATCH_SUCCESS',
  FETCH_COURSES_PROGRESS_BATCH_FAILURE = 'FETCH_COURSES_PROGRESS_BATCH_FAILURE',
  FETCH_COURSES_PROGRESS_SUCCESS = 'FETCH_COURSES_PROGRESS_SUCCESS',
  FETCH_COURSES_PROGRESS_FAILURE = 'FETCH_COURSES_PROGRESS_FAILURE',
  CALCULATE_COURSE_COMPLETION = 'CALCULATE_COURSE_COMPLETION',
  UPDATE_COURSE_OPENED = 'UPDATE_COURSE_OPENED',
  UPDATE_COURSE_COMPLETED = 'UPDATE_COURSE_COMPLETED',
  UPDATE_COURSES_UNLOCK = 'UPDATE_COURSES_UNLOCK',
  DID_OPEN_COURSE = 'DID_OPEN_COURSE',
  HAS_BEEN_PROMPT_RATING = 'HAS_BEEN_PROMPT_RATING',
  FETCH_COURSE_CERTIFICATE = 'FETCH_COURSE_CERTIFICATE',
  FETCH_COURSE_CERTIFICATE_SUCCESS = 'FETCH_COURSE_CERTIFICATE_SUCCESS',
  FETCH_COURSE_CERTIFICATE_FAILURE = 'FETCH_COURSE_CERTIFICATE_FAILURE',
  FETCH_COURSE_LESSONS = 'FETCH_COURSE_LESSONS',
  FETCH_COURSE_LESSONS_SUCCESS = 'FETCH_COURSE_LESSONS_SUCCESS',
  FETCH_COURSE_LESSONS_FAILURE = 'FETCH_COURSE_LESSONS_FAILURE',
}

/** A course with the learner's progress in it. Its id may differ from the one that was asked for. */
export type SyncCoursePayload = {
  courseInfo?: Course;
  courseProgress?: CourseProgress;
  briefcaseDocuments?: BriefcaseDocument[];
  briefcaseDocumentsProgress?: DocumentProgress[];
};

export type CoursesProgressReply = { totalCount: number; items: CourseProgress[] };

const progressReply = (_courseIds: string[], reply: CoursesProgressReply) => reply;

export const courseActions = {
  /** Whatever becomes of it, it ends with `fetchSyncCourseCompleted`. */
  fetchSyncCourse: actionCreator(CourseActionType.FETCH_SYNC_COURSE, (courseId: string, withLoading = true) => ({
    courseId,
    withLoading,
  })),
  fetchSyncCourseSuccess: outcomeCreator(
    CourseActionType.FETCH_SYNC_COURSE_SUCCESS,
    (_courseId: string, reply: SyncCoursePayload) => reply,
  ),
  fetchSyncCourseFailure: failureCreator(CourseActionType.FETCH_SYNC_COURSE_FAILURE),
  fetchSyncCourseCompleted: outcomeCreator(
    CourseActionType.FETCH_SYNC_COURSE_COMPLETED,
    (_courseId: string) => undefined,
  ),

  /** Sent in batches; the outcome is that of them all. */
  fetchCoursesProgress: actionCreator(CourseActionType.FETCH_COURSES_PROGRESS, (ids: string[]) => ({ ids })),
  fetchCoursesProgressBatchSuccess: outcomeCreator(
    CourseActionType.FETCH_COURSES_PROGRESS_BATCH_SUCCESS,
    progressReply,
  ),
  fetchCoursesProgressBatchFailure: failureCreator(CourseActionType.FETCH_COURSES_PROGRESS_BATCH_FAILURE),
  fetchCoursesProgressSuccess: outcomeCreator(CourseActionType.FETCH_COURSES_PROGRESS_SUCCESS, progressReply),
  fetchCoursesProgressFailure: failureCreator(CourseActionType.FETCH_COURSES_PROGRESS_FAILURE),

  calculateCourseCompletion: actionCreator(CourseActionType.CALCULATE_COURSE_COMPLETION, (courseId: string) => ({
    courseId,
  })),
  didOpenCourse: actionCreator(CourseActionType.DID_OPEN_COURSE, (courseId: string) => ({ courseId })),
  updateCourseOpened: actionCreator(
    CourseActionType.UPDATE_COURSE_OPENED,
    (courseId: string, courseVersionNumber: number) => ({ courseId, courseVersionNumber }),
  ),
  updateCourseCompleted: actionCreator(
    CourseActionType.UPDATE_COURSE_COMPLETED,
    (
      courseId: string,
      completed: boolean,
      wasCompletedBefore: boolean,
      percentageCompleted: number,
      lessonsCompleted: number,
      lessonsUnlocked: number,
    ) => ({ courseId, completed, wasCompletedBefore, percentageCompleted, lessonsCompleted, lessonsUnlocked }),
  ),
  updateCoursesUnlock: actionCreator(CourseActionType.UPDATE_COURSES_UNLOCK, (items: UnlockPayloadItem[]) => ({
    items,
  })),
  hasBeenPromptRating: actionCreator(CourseActionType.HAS_BEEN_PROMPT_RATING, (courseId: string) => ({ courseId })),

  fetchCourseCertificate: actionCreator(CourseActionType.FETCH_COURSE_CERTIFICATE, (courseId: string) => ({
    courseId,
  })),
  fetchCourseCertificateSuccess: outcomeCreator(
    CourseActionType.FETCH_COURSE_CERTIFICATE_SUCCESS,
    (courseId: string, details: CourseCertificate) => ({ courseId, ...details }),
  ),
  fetchCourseCertificateFailure: failureCreator(CourseActionType.FETCH_COURSE_CERTIFICATE_FAILURE),

  /** Only which lessons a course has, for one that the store doesn't hold. */
  fetchCourseLessons: actionCreator(CourseActionType.FETCH_COURSE_LESSONS, (courseId: string) => ({ courseId })),
  fetchCourseLessonsSuccess: outcomeCreator(
    CourseActionType.FETCH_COURSE_LESSONS_SUCCESS,
    (_courseId: string, lessons: { lessonId: string }[]) => lessons,
  ),
  fetchCourseLessonsFailure: failureCreator(CourseActionType.FETCH_COURSE_LESSONS_FAILURE),
};
