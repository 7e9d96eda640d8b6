import type { Slide } from '@slides/lesson';

export type BrainBoostQuiz = {
  sessionId: string;
  slides: Slide[];
  pellumVersion: string;
};

export type BrainBoostCompletedSlide = { slideId: string; lessonId: string; courseId: string };

export type BrainBoostSessionResults = {
  /** The share of the answered slides that were right, from 0 to 1. */
  score: number;
  completedSlideCount: number;
  slidesAvailable: number;
};

export type BrainBoostToastState = {
  /** The current run of right answers, and the longest since the streaks were cleared. */
  streak: number;
  maxStreak: number;
  show: boolean;
};

export type BrainBoostState = {
  /** None while the next one is on its way. */
  quiz: BrainBoostQuiz | null;
  isFetchingSlides: boolean;
  isFetching: boolean;
  sessionResults: BrainBoostSessionResults;
  /** From when the next session can be played: UTC, without a zone suffix. */
  availableFrom: string;
  slideCount: number;
  courses: { title: string }[] | null;
  /** What was answered since the learner came. */
  completedSlides: BrainBoostCompletedSlide[];
  isBrainBoostSummaryOpen: boolean;
  isLoadingBrainBoostScore: boolean;
  toast: BrainBoostToastState;
};

export const initialBrainBoostState: BrainBoostState = {
  quiz: null,
  isFetchingSlides: false,
  isFetching: false,
  sessionResults: { score: 0, completedSlideCount: 0, slidesAvailable: 0 },
  availableFrom: '',
  slideCount: 0,
  courses: null,
  completedSlides: [],
  isBrainBoostSummaryOpen: false,
  isLoadingBrainBoostScore: false,
  toast: { streak: 0, maxStreak: 0, show: false },
};

declare module '@/core/store/state' {
  interface RootState {
    brainBoost: BrainBoostState;
  }
}
