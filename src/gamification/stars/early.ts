/*
 * Bundles the reducer and the watchers that the feature imports dynamically.
 */
import { starReducer } from './reducer';
import { starWatchers } from './workflows';

export const reducers = { star: starReducer };

export const watchers = [starWatchers];
