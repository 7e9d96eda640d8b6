import { createReducer } from '@reduxjs/toolkit';
import { initialStarState } from './state';

export const starReducer = createReducer(initialStarState, () => {});
