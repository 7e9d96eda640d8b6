import { createReducer } from '@reduxjs/toolkit';
import { initialContentLibraryState } from './state';

export const contentLibraryReducer = createReducer(initialContentLibraryState, () => {});
