import { createReducer } from '@reduxjs/toolkit';
import { initialSocialLearningState } from './state';

export const socialLearningReducer = createReducer(initialSocialLearningState, () => {});
