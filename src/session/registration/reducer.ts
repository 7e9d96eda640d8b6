import { createReducer } from '@reduxjs/toolkit';
import { initialInviteCodeSignUpState, initialRegisterState } from './state';

export const inviteCodeSignUpReducer = createReducer(initialInviteCodeSignUpState, () => {});

export const registerReducer = createReducer(initialRegisterState, () => {});
