/*
 * Registers the addresses and the initial state up front, and leaves the reducer, watchers and
 * routes to a module that is imported on demand.
 */
import { feature } from '@/core/feature';
import { initialAssessmentsState } from './state';

const addresses = {
  assignment: '/assignment/:id',
  submission: '/submission/:assessmentId/post/:postId',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const assessmentFeature = feature({
  addresses,
  slices: { courseware: { assessments: initialAssessmentsState } },
  late: () => import('./late'),
});
