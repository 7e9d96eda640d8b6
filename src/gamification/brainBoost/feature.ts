/*
 * Registers the address and the initial state, and splits the rest into two imports on demand: the
 * reducer, then routes and watchers.
 */
import { feature } from '@/core/feature';
import { initialBrainBoostState } from './state';

const addresses = {
  brainBoost: '/brain-boost',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const brainBoostFeature = feature({
  addresses,
  slices: { brainBoost: initialBrainBoostState },
  early: () => import('./early'),
  late: () => import('./late'),
});
