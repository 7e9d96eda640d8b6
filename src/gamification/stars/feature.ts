/*
 * Registers the slice with its initial state and imports its logic separately.
 */
import { feature } from '@/core/feature';
import { initialStarState } from './state';

export const starFeature = feature({
  slices: { star: initialStarState },
  early: () => import('./early'),
});
