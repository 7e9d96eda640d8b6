import { failureCreator, outcomeCreator } from '@/core/requests/outcomes';
import { actionCreator } from '@/core/store/actions';
import type { UnlockPayloadItem } from '../records';
import type { LessonProgress } from './progress';
import type { ActivityType, AttemptSlide, FinishedAttempt, Lesson, RunningAttempt, StoredLessonAttempt } from './state';

export enum LessonActionType {
  FETCH_LESSON = 'FETCH_LESSON',
  FETCH_LESSON_SUCCESS = 'FETCH_LESSON_SUCCESS',
  FETCH_LESSON_FAILURE = 'FETCH_LESSON_FAILURE',
  FETCH_LESSON_WITH_PROGRESS = 'FETCH_LESSON_WITH_PROGRESS',
  FETCH_LESSON_WITH_PROGRESS_SUCCESS = 'FETCH_LESSON_WITH_PROGRESS_SUCCESS',
  FETCH_LESSON_WITH_PROGRESS_FAILURE = 'FETCH_LESSON_WITH_PROGRESS_FAILURE',
  FETCH_LESSON_ATTEMPT = 'FETCH_LESSON_ATTEMPT',
  FETCH_LESSON_ATTEMPT_SUCCESS = 'FETCH_LESSON_ATTEMPT_SUCCESS',
  FETCH_LESSON_ATTEMPT_FAILURE = 'FETCH_LESSON_ATTEMPT_FAILURE',
  FETCH_LESSON_PROGRESS = 'FETCH_LESSON_PROGRESS',
  FETCH_LESSON_PROGRESS_SUCCESS = 'FETCH_LESSON_PROGRESS_SUCCESS',
  FETCH_LESSON_PROGRESS_PREREQUISITES_SUCCESS = 'FETCH_LESSON_PROGRESS_PREREQUISITES_SUCCESS',
  FETCH_LESSON_PROGRESS_FAILURE = 'FETCH_LESSON_PROGRESS_FAILURE',
  FETCH_LESSON_PROGRESS_PREREQUISITES_FAILURE = 'FETCH_LESSON_PROGRESS_PREREQUISITES_FAILURE',
  FETCH_LESSON_BREADCRUMB = 'FETCH_LESSON_BREADCRUMB',
  FETCH_LESSON_BREADCRUMB_SUCCESS = 'FETCH_LESSON_BREADCRUMB_SUCCESS',
  FETCH_LESSON_BREADCRUMB_FAILURE = 'FETCH_LESSON_BREADCRUMB_FAILURE',
  UPDATE_LESSON_OPENED = 'UPDATE_LESSON_OPENED',
  UPDATE_LESSON_COMPLETED = 'UPDATE_LESSON_COMPLETED',
  UPDATE_LESSON_FAILED = 'UPDATE_LESSON_FAILED',
  UPDATE_LESSONS_UNLOCK = 'UPDATE_LESSONS_UNLOCK',
  UPDATE_LESSON_ATTEMPT_FAILURE = 'UPDATE_LESSON_ATTEMPT_FAILURE',
  RESET_LESSONS_PROGRESS = 'RESET_LESSONS_PROGRESS',
  SET_LEADERBOARD_SUMMARY_DIALOG_OPEN = 'SET_LEADERBOARD_SUMMARY_DIALOG_OPEN',
  FETCH_LESSONS_ACCESS = 'FETCH_LESSONS_ACCESS',
  FETCH_LESSONS_ACCESS_SUCCESS = 'FETCH_LESSONS_ACCESS_SUCCESS',
  FETCH_LESSONS_ACCESS_FAILURE = 'FETCH_LESSONS_ACCESS_FAILURE',
  FINISHED_PELLUM_LESSON = 'FINISHED_PELLUM_LESSON',
  FETCH_COURSE_LEADERBOARD = 'FETCH_COURSE_LEADERBOARD',
  OPEN_LESSON_SUMMARY_DIALOG = 'OPEN_LESSON_SUMMARY_DIALOG',
  CLOSE_LESSON_SUMMARY_DIALOG = 'CLOSE_LESSON_SUMMARY_DIALOG',
  START_ATTEMPT_LESSON = 'START_ATTEMPT_LESSON',
  FINISH_ATTEMPT_LESSON = 'FINISH_ATTEMPT_LESSON',
  ATTEMPT_SLIDE = 'ATTEMPT_SLIDE',
  OPEN_LESSON = 'OPEN_LESSON',
  CLOSE_LESSON = 'CLOSE_LESSON',
}

export type LessonBreadcrumb = { courseId: string; courseCollectionId: string; playlistId: string };

export type LessonAccess = { lessonId: string; hasAccess: boolean };

/** The failed step with its failure action, or a text when there was no lesson. */
export type LessonLoadFailure =
  string | Partial<Record<'lessonFailure' | 'progressFailure' | 'slideProgressFailure', unknown>>;

const lessonClosed = (lessonId: string, isAttemptSuccessful?: boolean) => ({ lessonId, isAttemptSuccessful });

const progressReply = (_lessonIds: string[], progress: LessonProgress[]) => progress;

export const lessonActions = {
  fetchLesson: actionCreator(LessonActionType.FETCH_LESSON, (lessonId: string) => ({ lessonId })),
  fetchLessonSuccess: outcomeCreator(
    LessonActionType.FETCH_LESSON_SUCCESS,
    (_lessonId: string, reply: { items: Lesson[] }) => reply,
  ),
  fetchLessonFailure: failureCreator(LessonActionType.FETCH_LESSON_FAILURE),

  /** Ends with its own success or failure, whatever became of the requests that it sends. */
  fetchLessonWithProgress: actionCreator(
    LessonActionType.FETCH_LESSON_WITH_PROGRESS,
    (lessonId: string, withLoading = true) => ({ lessonId, withLoading }),
  ),
  fetchLessonWithProgressSuccess: outcomeCreator(
    LessonActionType.FETCH_LESSON_WITH_PROGRESS_SUCCESS,
    (_lessonId: string) => undefined,
  ),
  fetchLessonWithProgressFailure: outcomeCreator(
    LessonActionType.FETCH_LESSON_WITH_PROGRESS_FAILURE,
    (_lessonId: string, error: LessonLoadFailure) => ({ error }),
  ),

  fetchLessonAttempt: actionCreator(LessonActionType.FETCH_LESSON_ATTEMPT, (lessonId: string) => ({ lessonId })),
  fetchLessonAttemptSuccess: outcomeCreator(
    LessonActionType.FETCH_LESSON_ATTEMPT_SUCCESS,
    (lessonId: string, reply: StoredLessonAttempt) => ({ lessonId, ...reply }),
  ),
  fetchLessonAttemptFailure: failureCreator(LessonActionType.FETCH_LESSON_ATTEMPT_FAILURE),

  /** For the prerequisites of a lesson it ends with outcomes of their own. */
  fetchLessonsProgress: actionCreator(
    LessonActionType.FETCH_LESSON_PROGRESS,
    (ids: string[], isPrerequisites = false) => ({ ids, isPrerequisites }),
  ),
  fetchLessonsProgressSuccess: outcomeCreator(LessonActionType.FETCH_LESSON_PROGRESS_SUCCESS, progressReply),
  fetchLessonsProgressFailure: failureCreator(LessonActionType.FETCH_LESSON_PROGRESS_FAILURE),
  fetchPrerequisitesProgressSuccess: outcomeCreator(
    LessonActionType.FETCH_LESSON_PROGRESS_PREREQUISITES_SUCCESS,
    progressReply,
  ),
  fetchPrerequisitesProgressFailure: failureCreator(LessonActionType.FETCH_LESSON_PROGRESS_PREREQUISITES_FAILURE),

  /** Where the lesson belongs. */
  fetchLessonBreadcrumb: actionCreator(LessonActionType.FETCH_LESSON_BREADCRUMB, (id: string) => ({ id })),
  fetchLessonBreadcrumbSuccess: outcomeCreator(
    LessonActionType.FETCH_LESSON_BREADCRUMB_SUCCESS,
    (_id: string, reply: LessonBreadcrumb) => reply,
  ),
  fetchLessonBreadcrumbFailure: failureCreator(LessonActionType.FETCH_LESSON_BREADCRUMB_FAILURE),

  fetchLessonsAccess: actionCreator(LessonActionType.FETCH_LESSONS_ACCESS, (lessonIds: string[]) => ({ lessonIds })),
  fetchLessonsAccessSuccess: outcomeCreator(
    LessonActionType.FETCH_LESSONS_ACCESS_SUCCESS,
    (_lessonIds: string[], reply: LessonAccess[]) => reply,
  ),
  fetchLessonsAccessFailure: failureCreator(LessonActionType.FETCH_LESSONS_ACCESS_FAILURE),

  /** The attempt is known only to the player. */
  updateLessonOpened: actionCreator(
    LessonActionType.UPDATE_LESSON_OPENED,
    (lessonId: string, courseVersionNumber: number, attemptId?: string) => ({
      lessonId,
      courseVersionNumber,
      attemptId,
    }),
  ),
  updateLessonCompleted: actionCreator(LessonActionType.UPDATE_LESSON_COMPLETED, (lessonId: string, score: number) => ({
    lessonId,
    score,
  })),
  /** Becomes one more failure of the lesson, or one too many: then the course begins anew. */
  updateLessonFailed: actionCreator(LessonActionType.UPDATE_LESSON_FAILED, (lessonId: string, score: number) => ({
    lessonId,
    score,
  })),
  updateLessonAttemptFailure: actionCreator(
    LessonActionType.UPDATE_LESSON_ATTEMPT_FAILURE,
    (id: string, score: number) => ({ id, score }),
  ),
  updateLessonsUnlock: actionCreator(LessonActionType.UPDATE_LESSONS_UNLOCK, (items: UnlockPayloadItem[]) => ({
    items,
  })),
  resetLessonsProgress: actionCreator(LessonActionType.RESET_LESSONS_PROGRESS, (lessonIds: string[]) => ({
    lessonIds,
  })),

  openLesson: actionCreator(
    LessonActionType.OPEN_LESSON,
    (
      lessonId: string,
      slideIndex: number,
      /** Wins over the index. */
      slideId: string | undefined,
      /** Selects the element that the player's frame goes into. */
      iframeParent: string | undefined,
      openFrom: 'mobile' | 'desktop',
    ) => ({ lessonId, slideIndex, slideId, iframeParent, openFrom }),
  ),
  startAttemptLesson: actionCreator(
    LessonActionType.START_ATTEMPT_LESSON,
    (lessonId: string, attempt: RunningAttempt) => ({ lessonId, attempt }),
  ),
  attemptSlide: actionCreator(
    LessonActionType.ATTEMPT_SLIDE,
    (lessonId: string, attemptId: string, attemptSlide: AttemptSlide) => ({ lessonId, attemptId, attemptSlide }),
  ),
  finishAttemptLesson: actionCreator(
    LessonActionType.FINISH_ATTEMPT_LESSON,
    (lessonId: string, attempt: FinishedAttempt) => ({ lessonId, attempt }),
  ),
  closeLesson: actionCreator(LessonActionType.CLOSE_LESSON, lessonClosed),
  finishedPellumLesson: actionCreator(LessonActionType.FINISHED_PELLUM_LESSON, (lessonId: string) => ({ lessonId })),

  openLessonSummaryDialog: actionCreator(LessonActionType.OPEN_LESSON_SUMMARY_DIALOG),
  closeLessonSummaryDialog: actionCreator(LessonActionType.CLOSE_LESSON_SUMMARY_DIALOG, lessonClosed),
  setLeaderboardSummaryDialogIsOpen: actionCreator(
    LessonActionType.SET_LEADERBOARD_SUMMARY_DIALOG_OPEN,
    (open: boolean) => ({ open }),
  ),
  fetchCourseLeaderboard: actionCreator(LessonActionType.FETCH_COURSE_LEADERBOARD, (courseId: string) => ({
    courseId,
  })),
};

/** An activity of a course is being opened: what its course knows of it is brought up to date first. */
export const lessonActivityActions = {
  didOpenLessonActivity: actionCreator('DID_OPEN_LESSON_ACTIVITY', (id: string, type: ActivityType) => ({ id, type })),
  didOpenLessonActivityCompleted: actionCreator('DID_OPEN_LESSON_ACTIVITY_COMPLETED'),
};
