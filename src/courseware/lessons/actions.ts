import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { UnlockPayloadItem } from '../records';
import {
  findUncountedRun,
  withUncountedLessonProgress,
  withUncountedRun,
  withUncountedSlideProgress,
} from '../uncountedWork';
import type { LessonProgress } from './progress';
import type { ActivityType, AttemptSlide, FinishedAttempt, Lesson, RunningAttempt, StoredLessonAttempt } from './state';

type LessonBreadcrumb = { courseId?: string; courseCollectionId?: string; playlistId?: string };

type LessonAccess = { lessonId: string; hasAccess: boolean };

declare module '@/core/requests/endpoints' {
  interface Replies {
    lesson: { items: Lesson[] };
    lessonBreadcrumb: LessonBreadcrumb;
    /** Empty or `null` where no attempt is open. */
    lessonAttemptProgress: Partial<StoredLessonAttempt> | null;
    lessonProgress: LessonProgress[];
    lessonsAccess: LessonAccess[];
  }
}

const progressReply = (reply: LessonProgress[], _askedFor: object, askedAt: number) =>
  withUncountedLessonProgress(reply, askedAt);
const progressRequest = ({ ids }: { ids: string[] }) => ({ uri: endpoints.lessonProgress(), data: { lessonIds: ids } });

export const lessonActions = {
  ...load(
    'fetchLesson',
    'FETCH_LESSON',
    (lessonId: string) => ({ lessonId }),
    ({ lessonId }) => ({ uri: endpoints.lesson(), data: { ids: [lessonId] } }),
  ),
  /** Ends with its own success or failure, whatever became of the requests that it sends. */
  ...load(
    'fetchLessonWithProgress',
    'FETCH_LESSON_WITH_PROGRESS',
    (lessonId: string, withLoading: boolean = true) => ({ lessonId, withLoading }),
    inSteps<undefined>(),
  ),
  ...load(
    'fetchLessonAttempt',
    'FETCH_LESSON_ATTEMPT',
    (lessonId: string) => ({ lessonId }),
    ({ lessonId }) => ({ uri: endpoints.lessonAttemptProgress(lessonId) }),
    (reply, { lessonId }, askedAt) => ({
      lessonId,
      uncountedRun: findUncountedRun(lessonId, askedAt),
      ...withUncountedRun(lessonId, reply ?? {}, askedAt),
    }),
  ),
  ...load(
    'fetchLessonsProgress',
    'FETCH_LESSON_PROGRESS',
    (ids: string[]) => ({ ids }),
    progressRequest,
    progressReply,
  ),
  ...load(
    'fetchPrerequisitesProgress',
    'FETCH_LESSON_PROGRESS_PREREQUISITES',
    (ids: string[]) => ({ ids }),
    progressRequest,
    progressReply,
  ),
  /** Where the lesson belongs. */
  ...load(
    'fetchLessonBreadcrumb',
    'FETCH_LESSON_BREADCRUMB',
    (id: string) => ({ id }),
    ({ id }) => ({ uri: endpoints.lessonBreadcrumb(id) }),
  ),
  ...load(
    'fetchLessonsAccess',
    'FETCH_LESSONS_ACCESS',
    (lessonIds: string[]) => ({ lessonIds }),
    ({ lessonIds }) => ({ uri: endpoints.lessonsAccess(), data: { Ids: lessonIds } }),
  ),

  /** What waits to be sent tells of a lesson that is being opened, also where the back end doesn't answer. */
  recallLesson: actionCreator('RECALL_LESSON', (lessonId: string) => ({
    lessonId,
    attempt: withUncountedRun(lessonId, {}),
    slideProgress: withUncountedSlideProgress(undefined, [lessonId]),
  })),
  /** Only the player gives an `attemptId`. */
  updateLessonOpened: actionCreator(
    'UPDATE_LESSON_OPENED',
    (lessonId: string, courseVersionNumber: number, attemptId?: string) => ({
      lessonId,
      courseVersionNumber,
      attemptId,
    }),
  ),
  updateLessonCompleted: actionCreator('UPDATE_LESSON_COMPLETED', (lessonId: string, score: number) => ({
    lessonId,
    score,
  })),
  /** Counts a failed attempt. With too many of them the whole course is reset. */
  updateLessonFailed: actionCreator('UPDATE_LESSON_FAILED', (lessonId: string, score: number) => ({
    lessonId,
    score,
  })),
  updateLessonAttemptFailure: actionCreator('UPDATE_LESSON_ATTEMPT_FAILURE', (id: string, score: number) => ({
    id,
    score,
  })),
  updateLessonsUnlock: actionCreator('UPDATE_LESSONS_UNLOCK', (items: UnlockPayloadItem[]) => ({
    items,
  })),
  resetLessonsProgress: actionCreator('RESET_LESSONS_PROGRESS', (lessonIds: string[]) => ({
    lessonIds,
  })),

  openLesson: actionCreator(
    'OPEN_LESSON',
    (
      lessonId: string,
      slideIndex: number | undefined,
      /** Wins over the index. */
      slideId: string | undefined,
      openFrom: 'mobile' | 'desktop',
    ) => ({ lessonId, slideIndex, slideId, openFrom }),
  ),
  startAttemptLesson: actionCreator('START_ATTEMPT_LESSON', (lessonId: string, attempt: RunningAttempt) => ({
    lessonId,
    attempt,
  })),
  attemptSlide: actionCreator('ATTEMPT_SLIDE', (lessonId: string, attemptId: string, attemptSlide: AttemptSlide) => ({
    lessonId,
    attemptId,
    attemptSlide,
  })),
  finishAttemptLesson: actionCreator('FINISH_ATTEMPT_LESSON', (lessonId: string, attempt: FinishedAttempt) => ({
    lessonId,
    attempt,
  })),
  closeLesson: actionCreator(
    'CLOSE_LESSON',
    /**
     * A player that never got ready is left without any trace. `wasLeft` says that the learner had gone from its screen
     * before it closed.
     */
    (lessonId: string, isAttemptSuccessful?: boolean, wasPlayed = true, wasLeft?: boolean) => ({
      lessonId,
      isAttemptSuccessful,
      wasPlayed,
      wasLeft,
    }),
  ),
  /** `hasLeft` says that the learner has gone elsewhere, where nobody asks them about the lesson. */
  finishedPellumLesson: actionCreator('FINISHED_PELLUM_LESSON', (lessonId: string, hasLeft = false) => ({
    lessonId,
    hasLeft,
  })),

  openLessonSummaryDialog: actionCreator('OPEN_LESSON_SUMMARY_DIALOG'),
  closeLessonSummaryDialog: actionCreator(
    'CLOSE_LESSON_SUMMARY_DIALOG',
    /** `wasLeft`: the learner has gone to another screen instead of closing the dialog, and stays there. */
    (lessonId: string, isAttemptSuccessful?: boolean, wasLeft = false) => ({ lessonId, isAttemptSuccessful, wasLeft }),
  ),
  setLeaderboardSummaryDialogIsOpen: actionCreator('SET_LEADERBOARD_SUMMARY_DIALOG_OPEN', (open: boolean) => ({
    open,
  })),
  fetchCourseLeaderboard: actionCreator('FETCH_COURSE_LEADERBOARD', (courseId: string) => ({
    courseId,
  })),
};

/** An activity of a course is being opened: what its course knows of it is brought up to date first. */
export const lessonActivityActions = {
  didOpenLessonActivity: actionCreator('DID_OPEN_LESSON_ACTIVITY', (id: string, type: ActivityType) => ({ id, type })),
  didOpenLessonActivityCompleted: actionCreator('DID_OPEN_LESSON_ACTIVITY_COMPLETED'),
};
