import { createReducer } from '@reduxjs/toolkit';
import { initialBrainBoostState } from './state';

export const brainBoostReducer = createReducer(initialBrainBoostState, () => {});
