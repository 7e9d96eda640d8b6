import { createReducer } from '@reduxjs/toolkit';
import { initialLogoutState } from './state';

export const logoutReducer = createReducer(initialLogoutState, () => {});
