import { createReducer } from '@reduxjs/toolkit';
import { initialMicroCredentialsState } from './state';

export const microCredentialsReducer = createReducer(initialMicroCredentialsState, () => {});
