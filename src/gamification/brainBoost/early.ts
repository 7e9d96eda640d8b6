import { brainBoostReducer } from './reducer';
import { brainBoostWatchers } from './workflows';

export const reducers = { brainBoost: brainBoostReducer };

export const watchers = [brainBoostWatchers];
