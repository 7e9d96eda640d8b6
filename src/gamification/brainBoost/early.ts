/*
 * Hands over the reducer under the key that its slice has.
 */
import { brainBoostReducer } from './reducer';

export const reducers = { brainBoost: brainBoostReducer };
