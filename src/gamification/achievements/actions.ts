/*
 * Creates the actions that request the custom achievements and report success or failure, and
 * declares the reply's type by merging into `Replies`.
 */
import { endpoints } from '@/core/requests/endpoints';
import { asList, load } from '@/core/requests/loads';
import type { CustomAchievement } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    customAchievements: CustomAchievement[];
  }
}

export const customAchievementActions = {
  ...load(
    'fetchCustomAchievementsList',
    'FETCH_CUSTOM_ACHIEVEMENT_LIST',
    () => ({}),
    () => ({ uri: endpoints.customAchievements(), onlyNewest: true }),
    asList,
  ),
};
