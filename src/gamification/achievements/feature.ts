/*
 * Registers the address and the initial slice up front, and leaves reducer, watchers and page to a
 * dynamic import.
 */
import { feature } from '@/core/feature';
import { initialCustomAchievementsState } from './state';

const addresses = {
  achievements: '/achievements',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const achievementFeature = feature({
  addresses,
  slices: { customAchievements: initialCustomAchievementsState },
  late: () => import('./late'),
});
