import { createReducer } from '@reduxjs/toolkit';
import { initialBannersState } from './state';

export const bannersReducer = createReducer(initialBannersState, () => {});
