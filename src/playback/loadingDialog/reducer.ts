import { createReducer } from '@reduxjs/toolkit';
import { lessonDialogInitialState } from './state';

export const lessonDialogReducer = createReducer(lessonDialogInitialState, () => {});
