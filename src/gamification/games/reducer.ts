import { combineReducers, createReducer } from '@reduxjs/toolkit';
import { initialGameState } from './state';

export const gameReducer = combineReducers({
  loading: createReducer(initialGameState.loading, () => {}),
  lottery: createReducer(initialGameState.lottery, () => {}),
  plays: createReducer(initialGameState.plays, () => {}),
  prizes: createReducer(initialGameState.prizes, () => {}),
  winners: createReducer(initialGameState.winners, () => {}),
});
