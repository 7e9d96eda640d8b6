/*
 * Registers the performance address and initial state up front, and leaves the reducer and route
 * behind a dynamic import.
 */
import { feature } from '@/core/feature';
import { initialPerformanceState } from '@/courseware/performance/state';

const addresses = {
  performance: '/performance',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const performanceFeature = feature({
  addresses,
  slices: { performance: initialPerformanceState },
  late: () => import('./late'),
});
