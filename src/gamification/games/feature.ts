/*
 * Registers the game's addresses and starting state at once, while its reducer, watchers and
 * screens wait behind the dynamic import of './late'.
 */
import { feature } from '@/core/feature';
import { initialGameState } from './state';

const addresses = {
  game: '/game',
  pastWinners: '/past-winners',
  upcomingPrizes: '/upcoming-prizes',
  claim: '/claim',
  congratulations: '/congratulations',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const gameFeature = feature({
  addresses,
  slices: { game: initialGameState },
  late: () => import('./late'),
});
