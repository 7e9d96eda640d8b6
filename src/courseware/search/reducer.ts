import { createReducer } from '@reduxjs/toolkit';
import { initialSearchState } from './state';

export const searchReducer = createReducer(initialSearchState, () => {});
