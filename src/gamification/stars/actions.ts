import { endpoints } from '@/core/requests/endpoints';
import type { KsErrorResponse } from '@/core/requests/errors';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import { starRewardActions } from '@/courseware/lessons/starRewards';

declare module '@/core/requests/endpoints' {
  interface Replies {
    stars: { balance: number };
    /** How many stars today brings, and 0 when they were given before. */
    dailyReward: { stars: number };
  }
}

export const starActions = {
  ...starRewardActions,
  fetchStarBalance: actionCreator('FETCH_STAR_BALANCE'),
  /** `unsent` are the stars of which the back end has yet to hear. */
  setStarBalance: actionCreator('SET_STAR_BALANCE', (balance: number, unsent: number = 0) => {
    if (!Number.isFinite(balance)) throw new Error('The balance of the stars is no number');
    return { balance, unsent };
  }),
  fetchStarBalanceFailure: actionCreator('FETCH_STAR_BALANCE_FAILURE', (error?: KsErrorResponse) => error),
  ...load(
    'fetchDailyReward',
    'FETCH_DAILY_REWARD',
    () => ({}),
    inSteps(() => ({ method: 'POST', uri: endpoints.dailyReward() })),
  ),
  closeDailyReward: actionCreator('CLOSE_DAILY_REWARD'),
  spendStars: actionCreator('SPEND_STARS', (stars: number) => ({ stars })),
};
