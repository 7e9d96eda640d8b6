import { rapidRefreshReducer } from './reducer';
import { rapidRefreshWatchers } from './workflows';

export const reducers = { courseware: { rapidRefreshes: rapidRefreshReducer } };

export const watchers = [rapidRefreshWatchers];
