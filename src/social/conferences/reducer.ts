import { createReducer } from '@reduxjs/toolkit';
import { initialConferencesState } from './state';

export const conferencesReducer = createReducer(initialConferencesState, () => {});
