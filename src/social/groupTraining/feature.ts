/*
 * Registers the address and the initial state of group training up front, and leaves the reducer,
 * the route and its screen to a lazy import.
 */
import { feature } from '@/core/feature';
import { initialGroupTrainingState } from './state';

const addresses = {
  groupTraining: '/group-training/:courseId/:sessionId',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const groupTrainingFeature = feature({
  addresses,
  slices: { courseware: { groupTraining: initialGroupTrainingState } },
  late: () => import('./late'),
});
