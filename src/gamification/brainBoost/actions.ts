import { endpoints } from '@/core/requests/endpoints';
import { existing, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { BrainBoostCompletedSlide, BrainBoostQuiz } from './state';

/** A short review quiz of slides that the learner answered before; the back end chooses them. */
export type BrainBoostSession = {
  slideCount: number;
  courses: { title: string }[];
  availableFrom: string;
};

declare module '@/core/requests/endpoints' {
  interface Replies {
    brainBoostSession: BrainBoostSession;
    brainBoostSlides: BrainBoostQuiz;
  }
}

/** The share of the answered slides that were right, and how many were answered. */
type Score = { score: number; totalSlides: number };

export const brainBoostActions = {
  ...load(
    'fetchBrainBoostSession',
    'FETCH_BRAIN_BOOST_SESSION',
    () => ({}),
    (_askedFor, { brainBoost }) => ({
      method: 'POST',
      uri: endpoints.brainBoostSession(),
      onlyNewest: true,
      // The back end leaves them out: it may not have counted their answers yet.
      data: { skipSlides: brainBoost.completedSlides },
    }),
    existing,
  ),
  ...load(
    'fetchBrainBoostSlides',
    'FETCH_BRAIN_BOOST_SLIDES',
    () => ({}),
    (_askedFor, { brainBoost }) => ({
      method: 'POST',
      uri: endpoints.brainBoostSlides(),
      onlyNewest: true,
      data: { skipSlides: brainBoost.completedSlides },
    }),
  ),
  launchBrainBoost: actionCreator('LAUNCH_BRAIN_BOOST'),
  brainBoostSlideComplete: actionCreator('BRAIN_BOOST_SLIDE_COMPLETE', (slide: BrainBoostCompletedSlide) => ({
    slide,
  })),
  clearCompletedSlide: actionCreator('CLEAR_COMPLETED_SLIDES'),
  /** The quiz has ended, and its score waits for the records that it comes from. */
  scoreQuizPlay: actionCreator('SCORE_QUIZ_PLAY', (score: Score) => score),
  loadingBrainBoostScore: actionCreator('LOADING_BRAIN_BOOST_SCORE'),
  scoreBrainBoost: actionCreator('SCORE_BRAIN_BOOST', (score: Score) => score),
  closeBrainBoostSummary: actionCreator('CLOSE_BRAINBOOST_SUMMARY'),
  showToast: actionCreator('SHOW_BRAINBOOST_TOAST', (isCorrect: boolean) => ({ isCorrect })),
  hideToast: actionCreator('HIDE_BRAINBOOST_TOAST'),
  clearBrainBoostStreaks: actionCreator('CLEAR_BRAINBOOST_STREAKS'),
};
