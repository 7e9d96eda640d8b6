import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import type { StarState } from './state';

export const starSelectors = {
  /** The device's own count until the back end's shows it. */
  getDisplayedStarBalance: ({ ownBalance, syncedBalance }: StarState): number => ownBalance ?? syncedBalance,
  /** Until then nobody is told that there are none. */
  isBalanceKnown: ({ ownBalance, syncedTimestamp }: StarState): boolean =>
    (ownBalance ?? syncedTimestamp) !== undefined,
  /** An app that was opened for one screen has no stars. */
  isStarsEnabled: (state: RootState): boolean =>
    !configSelectors.isRestricted(state) && userSelectors.hasStarsEnabled(state.user),
  shouldShowStarBalance: (state: RootState): boolean => starSelectors.isStarsEnabled(state) && !state.search.isOpen,
  getNumberOfDailyRewardStars: ({ star }: RootState) => star.numberOfStarsFromDailyLoginReward,
};
