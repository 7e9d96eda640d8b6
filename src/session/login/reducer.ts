import { createReducer } from '@reduxjs/toolkit';
import { initialSessionState } from './state';

export const sessionReducer = createReducer(initialSessionState, () => {});
