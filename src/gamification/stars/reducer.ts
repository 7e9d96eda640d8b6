import { createReducer } from '@reduxjs/toolkit';
import { starActions } from './actions';
import { starSelectors } from './selectors';
import { initialStarState, type StarState } from './state';

/** The learner goes on from the balance that they see. */
function changeBalance(state: StarState, change: number): void {
  state.clientBalance = starSelectors.getDisplayedStarBalance(state) + change;
  state.clientTimestamp = Date.now();
}

export const starReducer = createReducer(initialStarState, (on) => {
  on.addCase(starActions.setStarBalance, (state, { payload }) => {
    state.syncedBalance = payload.balance;
    state.syncedTimestamp = Date.now();
  });
  on.addCase(starActions.rewardStarsFromSlide, (state, { payload }) => changeBalance(state, payload.stars));
  on.addCase(starActions.spendStars, (state, { payload }) => changeBalance(state, -payload.stars));
  on.addCase(starActions.fetchDailyRewardSuccess, (state, { payload }) => {
    state.dailyRewardTimestamp = Date.now();
    // Another tab may have got today's stars, and the learner has not seen them yet.
    if (payload.stars > 0) state.numberOfStarsFromDailyLoginReward = payload.stars;
  });
  on.addCase(starActions.closeDailyReward, (state) => {
    state.numberOfStarsFromDailyLoginReward = 0;
  });
});
