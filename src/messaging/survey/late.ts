/*
 * Lists the survey's watchers for the feature to load.
 */
import { learnerDemographicWatchers } from './workflows';

export const watchers = [learnerDemographicWatchers];
