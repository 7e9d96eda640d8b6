import { createReducer } from '@reduxjs/toolkit';
import { initialLearnerDemographicState } from './state';

export const learnerDemographicReducer = createReducer(initialLearnerDemographicState, () => {});
