import type { LessonConfiguration, LessonStyleConfiguration } from '@slides/lesson';
import type { PlayerInteraction } from '@slides/messages';
import type { CoursewareEntityType, PlanningWindow, Prerequisite } from '../records';
import type { LessonProgress, LessonsProgress } from './progress';

export type ActivityType = 'Lesson' | 'Discussion' | 'Assessment' | 'Conference' | 'Observation';

export type AttemptRestriction = {
  /** How many minutes a lesson stays locked after a failed attempt; 0 for none. */
  lockIntervalMin?: number;
  /** After how many failed attempts the whole course begins anew; 0 for never. */
  resetCourseOnNumberAttempts?: number;
  /** May only be completed once. */
  shouldLockOnCompletion?: boolean;
};

export type LessonFeatures = {
  areStarsEnabled?: boolean;
  attemptRestrictionApiResource?: AttemptRestriction;
};

/** An activity as its course lists it. */
export type LessonSummary = {
  typeName: `${CoursewareEntityType.LESSON_SUMMARY}`;
  lessonType: ActivityType;
  /** The activity's id, whatever its kind. */
  lessonId: string;
  title: string;
  description: string;
  numberOfSlides: number;
  /** In seconds. */
  duration: number;
  /** None named means all. */
  platformsAvailable?: string[];
  minimumScore?: number;
  hideScore?: boolean;
  prerequisites?: Prerequisite[];
  planning?: PlanningWindow;
  totalStars: number;
  /** Not earned yet. */
  remainingStars: number;
  moduleId?: string;
  features?: LessonFeatures;
  displayActive?: boolean;
  downloadable?: boolean;
  archiveSize?: number;
  showStarProgressScore?: boolean;
  shouldHideContentType?: boolean;
  shouldUseCourseBranding?: boolean;
  styleConfiguration?: Pick<LessonStyleConfiguration, 'colors' | 'background'>;
  /** Only selectors fill it. */
  progress?: LessonProgress;
};

export type Lesson = {
  typeName: `${CoursewareEntityType.LESSON}`;
  id: string;
  courseId: string;
  courseVersionNumber: number;
  title: string;
  description: string;
  lessonType: ActivityType;
  moduleId?: string;
  /** The organisation's own id for it. */
  externalId?: string;
  configuration: LessonConfiguration;
  engine?: { pellumVersion?: string };
  /** Only of a copy on the device: where it holds the files that the lesson names, by their addresses on the web. */
  storedFiles?: Record<string, string>;
  platformsAvailable?: string[];
  planning?: PlanningWindow;
  prerequisites?: string[];
  prerequisitesWithTitle?: Prerequisite[];
  totalStars: number;
  features?: LessonFeatures;
  isScoringEnabled?: boolean;
  /** The learner may be asked to rate the course after it. */
  isRateable?: boolean;
  isDisplayActive?: boolean;
  archiveSize?: number;
  shouldHideScore?: boolean;
  shouldHideProgress?: boolean;
  shouldShowStarProgressScore?: boolean;
  shouldHideContentType?: boolean;
  shouldUseCourseBranding?: boolean;
  progress?: Pick<LessonProgress, 'completed'>;
};

/** What was done on a slide, or only its id once it was seen. */
export type AttemptSlide = { id: string; weightedScore?: number } & Partial<PlayerInteraction>;

/** A run through a lesson that can be taken up again. */
export type StoredLessonAttempt = {
  attemptId: string;
  slides: AttemptSlide[];
  /** It is being played on this device. */
  isRunning?: true;
};

export type RunningAttempt = {
  readonly attemptId: string;
  readonly interactions: AttemptSlide[];
  readonly lesson?: Lesson;
};

export type FinishedAttempt = RunningAttempt & {
  /** From 0 to 100. */
  readonly score: number;
  readonly successful: boolean;
  /** The same run has ended in another tab before: this is the result that it had there. */
  readonly isKnown?: boolean;
};

export type LessonsState = {
  lessons: Record<string, Lesson>;
  lessonsProgress: LessonsProgress;
  /** The lessons of which the back end has said that it knows no progress. */
  withoutProgress: Record<string, true>;
  /** The lessons whose progress was asked for and did not come. */
  missingProgress: Record<string, true>;
  /** The lessons that others wait for, and that can't be opened any more. */
  withdrawn: Record<string, true>;
  lessonsAttempts: Record<string, StoredLessonAttempt>;
  /** The lessons of which the back end is still asked where the learner left them. */
  awaitedAttempts: string[];
  /** The lessons of which it has answered that before. */
  knownAttempts: Record<string, true>;
  /** The lessons of which was asked what their slides remember: no answer has come yet, or a refusal. */
  awaitedSlides: string[];
  /** By lesson: while one shows why it did not come, others may be on their way. */
  fetchLessonErrorCode: Record<string, string>;
  /** The best score of each lesson after and before its last finished attempt. */
  lastLessonsScore: Record<string, { currBestScore: number; prevBestScore: number }>;
  leaderboardSummaryDialogIsOpen: boolean;
  summaryDialogOpen: boolean;
  lastAttempt: FinishedAttempt | null;
  /** Until the learner has seen how it went: a newer edition may arrive meanwhile, with other slides. */
  playedLesson?: Lesson;
};

export const initialLessonsState: LessonsState = {
  lessons: {},
  lessonsProgress: {},
  withoutProgress: {},
  missingProgress: {},
  withdrawn: {},
  lessonsAttempts: {},
  awaitedAttempts: [],
  knownAttempts: {},
  awaitedSlides: [],
  fetchLessonErrorCode: {},
  lastLessonsScore: {},
  leaderboardSummaryDialogIsOpen: false,
  summaryDialogOpen: false,
  lastAttempt: null,
};

declare module '@/courseware/state' {
  interface CoursewareState {
    lessons: LessonsState;
  }
}
