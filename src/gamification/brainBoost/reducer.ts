/*
 * Keeps the state of the quiz from the announced session to the score. In a round, fetching the
 * slides empties the old quiz, answers add to completedSlides and move the streak,
 * loadingBrainBoostScore opens the summary and scoreBrainBoost fills it. Both fetches share
 * isFetching, while isFetchingSlides belongs to the slides alone. The cases may write to the state
 * directly, as createReducer runs them on an Immer draft.
 */
import { createReducer } from '@reduxjs/toolkit';
import { brainBoostActions } from './actions';
import { initialBrainBoostState } from './state';

export const brainBoostReducer = createReducer(initialBrainBoostState, (on) => {
  on.addCase(brainBoostActions.fetchBrainBoostSession, (state) => {
    state.isFetching = true;
  });
  // availableFrom stays as it was: after a failed refresh the intro remains, and where there is
  // none yet, NoSession offers to try again.
  on.addCase(brainBoostActions.fetchBrainBoostSessionFailure, (state) => {
    state.isFetching = false;
  });
  on.addCase(brainBoostActions.fetchBrainBoostSessionSuccess, (state, { payload }) => {
    const { slideCount, courses, availableFrom } = payload;
    Object.assign(state, { slideCount, courses, availableFrom, isFetching: false });
  });

  on.addCase(brainBoostActions.fetchBrainBoostSlides, (state) => {
    // The last quiz is not to be played again in place of one that doesn't come.
    Object.assign(state, { quiz: null, isFetching: true, isFetchingSlides: true });
  });
  on.addCase(brainBoostActions.fetchBrainBoostSlidesFailure, (state) => {
    Object.assign(state, { isFetching: false, isFetchingSlides: false });
  });
  on.addCase(brainBoostActions.fetchBrainBoostSlidesSuccess, (state, { payload }) => {
    Object.assign(state, { quiz: payload, isFetching: false, isFetchingSlides: false });
  });

  on.addCase(brainBoostActions.brainBoostSlideComplete, (state, { payload }) => {
    state.completedSlides.push(payload.slide);
  });
  on.addCase(brainBoostActions.clearCompletedSlide, (state) => {
    state.completedSlides = [];
  });

  on.addCase(brainBoostActions.loadingBrainBoostScore, (state) => {
    Object.assign(state, { isBrainBoostSummaryOpen: true, isLoadingBrainBoostScore: true });
    state.toast.show = false;
  });
  // slidesAvailable is taken from slideCount at this moment; a session that arrives later no
  // longer changes these results.
  on.addCase(brainBoostActions.scoreBrainBoost, (state, { payload: { score, totalSlides } }) => {
    state.sessionResults = { score, completedSlideCount: totalSlides, slidesAvailable: state.slideCount || 0 };
    state.isLoadingBrainBoostScore = false;
  });
  on.addCase(brainBoostActions.closeBrainBoostSummary, (state) => {
    state.isBrainBoostSummaryOpen = false;
  });

  // Right, right, wrong, right gives streaks of 1, 2, 0 and 1, and a maxStreak of 2.
  on.addCase(brainBoostActions.showToast, ({ toast }, { payload }) => {
    toast.streak = payload.isCorrect ? toast.streak + 1 : 0;
    toast.maxStreak = Math.max(toast.maxStreak, toast.streak);
    toast.show = true;
  });
  on.addCase(brainBoostActions.hideToast, ({ toast }) => {
    toast.show = false;
  });
  // Replaces the whole toast, so it is hidden as well. Later cases write to Immer's copy, not to
  // the initial object.
  on.addCase(brainBoostActions.clearBrainBoostStreaks, (state) => {
    state.toast = initialBrainBoostState.toast;
  });
});
