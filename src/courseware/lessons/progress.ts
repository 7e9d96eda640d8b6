import { weakMapMemoize } from 'reselect';
import { recordOf } from '@/core/utilities';
import { type DateText, now, unlockProgress } from '../progress';
import type { LessonSummary } from './state';

export type LessonProgress = {
  lessonId: string;
  /** Its prerequisites are met. */
  unlocked: boolean;
  unlockedDate?: DateText;
  opened: boolean;
  openedDate?: DateText;
  completed: boolean;
  /** Also set by a first failed attempt. */
  completedDate?: DateText;
  /** From 0 to 100. */
  bestScore?: number;
  previousBestScore?: number;
  /** Since the last reset of the course. */
  numberOfFailedAttempts?: number;
  lastFailedAttemptDate?: DateText;
  earnedStars?: number;
  /** The learner failed too often, and the course began anew. */
  completionReset?: boolean;
  completionResetDate?: DateText;
  numberOfTimesCompletionHasBeenReset?: number;
  /** Only this app sets it: a run that was left here and has ended on another device. */
  endedRun?: string;
};

export type LessonsProgress = Record<string, LessonProgress>;

/** The row of an activity with what the learner has reached in it. The same two give the same row. */
export const withProgress = weakMapMemoize(
  (summary: LessonSummary, progress?: LessonProgress): LessonSummary => ({ ...summary, progress }),
);

/** A course that began anew takes back what was reached in its lessons. */
export const begunAnew = (progress: LessonProgress, date: DateText): LessonProgress => ({
  ...progress,
  completed: false,
  completedDate: null,
  completionReset: true,
  completionResetDate: date,
  bestScore: 0,
  lastFailedAttemptDate: date,
  numberOfFailedAttempts: 0,
});

const better = (progress: LessonProgress, score: number) => Math.max(progress.bestScore ?? 0, score);

export const passed = (progress: LessonProgress, score: number, date: DateText): LessonProgress => ({
  ...progress,
  completed: true,
  completedDate: date,
  bestScore: better(progress, score),
  previousBestScore: progress.bestScore,
  numberOfTimesCompletionHasBeenReset: 0,
});

export const failed = (progress: LessonProgress, score: number, date: DateText): LessonProgress => ({
  ...progress,
  lastFailedAttemptDate: date,
  bestScore: better(progress, score),
  numberOfFailedAttempts: (progress.numberOfFailedAttempts ?? 0) + 1,
  completedDate: progress.completedDate ?? date,
});

/** Each gives the changed records by id; the caller writes them over its own. */
export const lessonProgressUpdaters = {
  completeLessonProgress: (progress: LessonProgress, lessonId: string, score: number): LessonsProgress => ({
    [lessonId]: passed(progress, score, now()),
  }),
  failLessonAttemptProgress: (progress: LessonProgress, lessonId: string, score: number): LessonsProgress => ({
    [lessonId]: failed(progress, score, now()),
  }),
  openLessonProgress: (progress: LessonProgress, lessonId: string): LessonsProgress => ({
    [lessonId]: { ...progress, opened: true, openedDate: now() },
  }),
  addEarnedStars: (progress: LessonProgress, lessonId: string, stars: number): LessonsProgress => ({
    [lessonId]: { ...progress, earnedStars: (progress.earnedStars ?? 0) + stars },
  }),
  unlockLessonsProgress: unlockProgress<LessonProgress>,
  resetLessonsCompletion(progress: LessonsProgress, lessonIds: string[]): LessonsProgress {
    const resetDate = now();
    const reset: LessonsProgress = {};
    for (const lessonId of lessonIds) {
      const record = recordOf(progress, lessonId);
      if (record) reset[lessonId] = begunAnew(record, resetDate);
    }
    return reset;
  },
};
