/*
 * Hooks the reducer and watchers of the quizzes into the store, and reports a failed load to home
 * only while there are no items.
 */
import { homeFailures } from '@/courseware/home/selectors';
import { rapidRefreshReducer } from './reducer';
import { rapidRefreshWatchers } from './workflows';

homeFailures.getRapidRefreshError = ({ courseware: { rapidRefreshes } }) =>
  rapidRefreshes.items.length ? '' : rapidRefreshes.error;

export const reducers = { courseware: { rapidRefreshes: rapidRefreshReducer } };

export const watchers = [rapidRefreshWatchers];
