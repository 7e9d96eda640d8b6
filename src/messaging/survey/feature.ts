/*
 * Registers the survey with its initial state, and loads reducer and watchers by dynamic import.
 */
import { feature } from '@/core/feature';
import { initialLearnerDemographicState } from './state';

export const surveyFeature = feature({
  slices: { learnerDemographic: initialLearnerDemographicState },
  early: () => import('./early'),
  late: () => import('./late'),
});
