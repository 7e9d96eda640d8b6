import { createReducer } from '@reduxjs/toolkit';
import { initialRapidRefreshState } from './state';

export const rapidRefreshReducer = createReducer(initialRapidRefreshState, () => {});
