import { createReducer } from '@reduxjs/toolkit';
import { initialToastState } from './state';

export const toastReducer = createReducer(initialToastState, () => {});
