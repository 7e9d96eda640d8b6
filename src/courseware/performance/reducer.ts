import { createReducer } from '@reduxjs/toolkit';
import { initialPerformanceState } from './state';

export const userPerformanceReducer = createReducer(initialPerformanceState, () => {});
