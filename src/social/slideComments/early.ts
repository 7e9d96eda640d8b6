/*
 * Hands over the reducer and the watchers that `feature.ts` imports early.
 */
import { socialLearningReducer } from './reducer';
import { socialLearningWatchers } from './workflows';

export const reducers = { social_learning: socialLearningReducer };

export const watchers = [socialLearningWatchers];
