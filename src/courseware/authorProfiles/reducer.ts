import { createReducer } from '@reduxjs/toolkit';
import { initialAuthorProfileState } from './state';

export const authorProfileReducer = createReducer(initialAuthorProfileState, () => {});
