import type { LessonSummary } from '../lessons/state';
import type { CoursewareColors, CoursewareEntityType } from '../records';
import type { CoursesProgress } from './progress';

/** When a course counts as completed. */
export type CompletionCriteria = {
  /** The activities that have to be done. */
  lessonIds: string[];
  /** How much of the course has to be done, from 0 to 100. */
  percentage: number;
  /** An activity counts once it was opened. */
  openToComplete: boolean;
  /** Which of the two rules applies. */
  milestone: 'percentage' | 'lessons';
  certificateEnabled: boolean;
};

export type CourseModule = { id: string; title: string };

/** Where a learner finds proof of a completed course. */
export type CourseCertificate = {
  certificateUrl?: string;
  certificateShareUrl?: string;
  certificateLogo?: string;
};

/** A public proof of a completed course, for learners on their own. */
export type MicroCredential = {
  id: string;
  title: string;
  image: string;
  /** The course offers it. */
  active: boolean;
  /** The learner holds it. */
  earned: boolean;
  publicUrl?: string;
};

export type Course = CourseCertificate & {
  typeName: `${CoursewareEntityType.COURSE}`;
  id: string;
  title: string;
  description: string;
  versionNumber: number;
  /** In the order of the course. */
  lessonSummaries: LessonSummary[];
  modules?: CourseModule[];
  /** The courses that have to be completed first. */
  prerequisites?: string[];
  completionCriteria?: Partial<CompletionCriteria>;
  /** Locked until the learner has progress in it. */
  isLockedByDefault?: boolean;
  planning?: { start?: string; end?: string };
  brandingImage?: string;
  brandingTextColor?: string;
  colors?: CoursewareColors;
  thumbnail?: string;
  /** For the lessons that take the look of their course. */
  styleConfiguration?: { colors?: CoursewareColors; background?: string };
  leaderboard?: { id: string; isEnabled: boolean };
  microCredential?: MicroCredential;
  userRating?: number;
  userReview?: string;
  hasBeenPromptRating?: boolean;
};

export type CoursesState = {
  courses: Record<string, Course>;
  coursesProgress: CoursesProgress;
  /** The courses of which the back end has said that it knows no progress. */
  withoutProgress: Record<string, true>;
  /** The courses whose progress was asked for and did not come. */
  missingProgress: Record<string, true>;
  /** Of courses to complete first that no list holds. Empty where it did not come. */
  courseTitles: Record<string, string>;
  /** The courses that are being synced. */
  awaitedCourses: string[];
  /** Ids that lists, lessons and links still give courses which have come under another: that one. */
  newIds: Record<string, string>;
  /** By course: while one shows why it did not come, others may be on their way. */
  courseSyncErrorCode: Record<string, string>;
};

export const initialCoursesState: CoursesState = {
  courses: {},
  coursesProgress: {},
  withoutProgress: {},
  missingProgress: {},
  courseTitles: {},
  awaitedCourses: [],
  newIds: {},
  courseSyncErrorCode: {},
};

declare module '@/courseware/state' {
  interface CoursewareState {
    courses: CoursesState;
  }
}
