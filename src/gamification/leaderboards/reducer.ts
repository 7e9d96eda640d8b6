import { createReducer } from '@reduxjs/toolkit';
import { initialLeaderboardsState } from './state';

export const leaderboardReducer = createReducer(initialLeaderboardsState, () => {});
