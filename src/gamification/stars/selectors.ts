import { pastTime } from '@/core/clock';
import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import type { StarState } from './state';

/** A balance request may already have been under way when the learner earned or spent stars. */
const REPLY_TIME = 15_000;

export const starSelectors = {
  /** The device's own count until the back end knows of it. */
  getDisplayedStarBalance({ clientBalance, clientTimestamp, syncedBalance, syncedTimestamp }: StarState): number {
    const [changedAt, syncedAt] = [pastTime(clientTimestamp), pastTime(syncedTimestamp)];
    if (!changedAt) return syncedBalance;
    const isNewer = !syncedAt || changedAt > syncedAt - REPLY_TIME;
    return isNewer ? clientBalance : syncedBalance;
  },
  /** Until then nobody is told that there are none. */
  isBalanceKnown: ({ clientTimestamp, syncedTimestamp }: StarState): boolean =>
    Boolean(clientTimestamp ?? syncedTimestamp),
  /** An app that was opened for one screen has no stars. */
  isStarsEnabled: (state: RootState): boolean =>
    !configSelectors.getRestrictToCourseScreen(state) &&
    !configSelectors.getRestrictToLessonScreen(state) &&
    userSelectors.hasStarsEnabled(state.user),
  shouldShowStarBalance: (state: RootState): boolean => starSelectors.isStarsEnabled(state) && !state.search.isOpen,
  getNumberOfDailyRewardStars: ({ star }: RootState) => star.numberOfStarsFromDailyLoginReward,
};
