import type { RootState } from '@/core/store/state';

export const customAchievementSelectors = {
  getCustomAchievementsList: ({ customAchievements }: RootState) => customAchievements.customAchievementsList,
};
