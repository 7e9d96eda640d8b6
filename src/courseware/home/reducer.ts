import { createReducer } from '@reduxjs/toolkit';
import { initialHomeState } from './state';

export const homeReducer = createReducer(initialHomeState, () => {});
