/*
 * Registers this feature with its addresses and starting state, and leaves the reducer, watchers
 * and routes to a module that is imported on demand.
 */
import { feature } from '@/core/feature';
import { initialObservationsState } from './state';

const addresses = {
  observation: '/practical-assessment/:id',
  observationFeedback: '/practical-assessment/:observationId/submission/:submissionId',
  observationResults: '/practical-assessment-results',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const observationFeature = feature({
  addresses,
  slices: { courseware: { observations: initialObservationsState } },
  late: () => import('./late'),
});
