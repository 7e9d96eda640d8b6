/*
 * Reads the custom achievements slice and derives from its list those that are new to the learner.
 * That derived array is memoised: it keeps its identity until the list changes, which spares
 * `useSelector` needless renders.
 */
import { createSelector } from 'reselect';
import type { RootState } from '@/core/store/state';

const getCustomAchievementsList = ({ customAchievements }: RootState) => customAchievements.customAchievementsList;

export const customAchievementSelectors = {
  getCustomAchievementsList,
  /** What the learner has earned and has not been told about. */
  getNewCustomAchievements: createSelector([getCustomAchievementsList], (achievements) =>
    achievements.filter(({ earnedDate, isUserNotified }) => earnedDate && !isUserNotified),
  ),
  getCustomAchievementsListError: ({ customAchievements }: RootState) => customAchievements.error,
  getCustomAchievementsListIsLoading: ({ customAchievements }: RootState) => customAchievements.isLoading,
};
