import { createReducer } from '@reduxjs/toolkit';
import { initialInteractionsState } from './state';

export const interactionsReducer = createReducer(initialInteractionsState, () => {});
