import type { ColorSchemeType } from '@/design/theme/theme';

export type CustomAchievement = {
  id: string;
  title: string;
  /** How to earn it, and what to say once it is earned. */
  description: string;
  completion: string;
  badgeMediaUrl: string;
  badgeBorderColor: string;
  colorScheme: ColorSchemeType;
  /** Empty or absent until the learner has earned it. */
  earnedDate?: string;
  isUserNotified?: boolean;
};

export type CustomAchievementsState = {
  customAchievementsList: CustomAchievement[];
  isLoading: boolean;
  error?: string;
};

export const initialCustomAchievementsState: CustomAchievementsState = {
  customAchievementsList: [],
  isLoading: false,
};

declare module '@/core/store/state' {
  interface RootState {
    customAchievements: CustomAchievementsState;
  }
}
