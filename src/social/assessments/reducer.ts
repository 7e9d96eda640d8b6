import { createReducer } from '@reduxjs/toolkit';
import { initialAssessmentsState } from './state';

export const assessmentsReducer = createReducer(initialAssessmentsState, () => {});
