import { createReducer } from '@reduxjs/toolkit';
import { initialCustomAchievementsState } from './state';

export const customAchievementsReducer = createReducer(initialCustomAchievementsState, () => {});
