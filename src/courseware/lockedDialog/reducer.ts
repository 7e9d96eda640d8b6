import { createReducer } from '@reduxjs/toolkit';
import { initialLockedDialogState } from './state';

export const lockedDialogReducer = createReducer(initialLockedDialogState, () => {});
