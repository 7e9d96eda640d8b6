import { createReducer } from '@reduxjs/toolkit';
import { initialPellumState } from './state';

export const pellumReducer = createReducer(initialPellumState, () => {});
