import { createReducer } from '@reduxjs/toolkit';
import { pastTime } from '@/core/clock';
import { starActions } from './actions';
import { starSelectors } from './selectors';
import { initialStarState, type StarState } from './state';

/** Adds to the balance that is displayed, which may be newer than the back end's. */
function changeBalance(state: StarState, change: number): void {
  state.clientBalance = starSelectors.getDisplayedStarBalance(state) + change;
  state.clientTimestamp = Date.now();
}

export const starReducer = createReducer(initialStarState, (on) => {
  on.addCase(starActions.setStarBalance, (state, { payload: { balance, unsent } }) => {
    state.syncedBalance = balance + unsent;
    state.syncedTimestamp = Date.now();
    // The clock may have been put right since.
    state.clientTimestamp = pastTime(state.clientTimestamp);
  });
  on.addCase(starActions.rewardStarsFromSlide, (state, { payload }) => changeBalance(state, payload.stars));
  on.addCase(starActions.spendStars, (state, { payload }) => changeBalance(state, -payload.stars));
  on.addCase(starActions.fetchDailyRewardSuccess, (state, { payload }) => {
    state.dailyRewardTimestamp = Date.now();
    // A reply of 0 doesn't clear the field: another tab may have fetched today's stars, and the learner hasn't seen
    // them yet.
    if (payload.stars > 0) state.numberOfStarsFromDailyLoginReward = payload.stars;
  });
  on.addCase(starActions.closeDailyReward, (state) => {
    state.numberOfStarsFromDailyLoginReward = 0;
  });
});
