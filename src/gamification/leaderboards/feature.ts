/*
 * Registers the two addresses and the initial state at once, and leaves the rest to an import on
 * demand.
 */
import { feature } from '@/core/feature';
import { initialLeaderboardsState } from './state';

const addresses = {
  leaderboards: '/leaderboards',
  leaderboard: '/leaderboard/:id',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const leaderboardFeature = feature({
  addresses,
  slices: { leaderboards: initialLeaderboardsState },
  late: () => import('./late'),
});
