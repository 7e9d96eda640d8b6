import { createReducer } from '@reduxjs/toolkit';
import { initialObservationsState } from './state';

export const observationsReducer = createReducer(initialObservationsState, () => {});
