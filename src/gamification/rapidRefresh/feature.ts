/*
 * Registers the quizzes with their address and initial state, and leaves their reducers, watchers
 * and routes to modules that are imported on demand.
 */
import { feature } from '@/core/feature';
import { initialRapidRefreshState } from './state';

const addresses = {
  rapidRefresh: '/rapid-refresh/:id/:session',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const rapidRefreshFeature = feature({
  addresses,
  slices: { courseware: { rapidRefreshes: initialRapidRefreshState } },
  early: () => import('./early'),
  late: () => import('./late'),
});
