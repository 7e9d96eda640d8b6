import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import type { StarState } from './state';

/** In milliseconds. */
const COUNTING_TIME = 15_000;

export const starSelectors = {
  /** The device's own count, until the back end has had the time to count the last change. */
  getDisplayedStarBalance({ clientBalance, clientTimestamp, syncedBalance, syncedTimestamp }: StarState): number {
    if (!clientTimestamp) return syncedBalance;
    const isNewer = !syncedTimestamp || clientTimestamp > syncedTimestamp - COUNTING_TIME;
    return isNewer ? clientBalance : syncedBalance;
  },
  /** Until then nobody is told that there are none. */
  isBalanceKnown: ({ clientTimestamp, syncedTimestamp }: StarState): boolean =>
    (clientTimestamp ?? syncedTimestamp) !== undefined,
  /** An app that was opened for one screen has no stars. */
  isStarsEnabled: (state: RootState): boolean =>
    !configSelectors.isRestricted(state) && userSelectors.hasStarsEnabled(state.user),
  shouldShowStarBalance: (state: RootState): boolean => starSelectors.isStarsEnabled(state) && !state.search.isOpen,
  getNumberOfDailyRewardStars: ({ star }: RootState) => star.numberOfStarsFromDailyLoginReward,
};
