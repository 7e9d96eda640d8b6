import type { LessonConfiguration } from '@slides/lesson';
import type { AttemptSlide } from '@/courseware/lessons/state';

/** One session of the quiz that a course sends out in several. */
export type RapidRefreshItem = {
  courseId: string;
  currentSession: number;
  totalSessions: number;
  session?: LessonConfiguration;
  pellumVersion: string;
  title: string;
  description: string;
  sessionQuestions: number;
  /** In seconds. */
  estimatedTime: number;
  leaderboardEnabled: boolean;
  prerequisites?: { title: string }[];
  brandingImage?: string;
  brandingTextColor?: string;
  sessionDueDate?: string;
};

export type RapidRefreshState = {
  loading: boolean;
  error: string;
  errorCode?: string;
  items: RapidRefreshItem[];
  totalCount: number;
  summaryDialogOpen: boolean;
  /** Points and answers of the session that was finished last. */
  currentScore: number;
  currentInteractions: AttemptSlide[];
};

export const initialRapidRefreshState: RapidRefreshState = {
  loading: false,
  error: '',
  items: [],
  totalCount: 0,
  summaryDialogOpen: false,
  currentScore: 0,
  currentInteractions: [],
};

declare module '@/courseware/state' {
  interface CoursewareState {
    rapidRefreshes: RapidRefreshState;
  }
}
