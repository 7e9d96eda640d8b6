import { createReducer } from '@reduxjs/toolkit';
import { initialDiscussionsState } from './state';

export const discussionsReducer = createReducer(initialDiscussionsState, () => {});
