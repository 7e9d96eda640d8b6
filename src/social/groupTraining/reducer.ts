import { createReducer } from '@reduxjs/toolkit';
import { initialGroupTrainingState } from './state';

export const groupTrainingReducer = createReducer(initialGroupTrainingState, () => {});
