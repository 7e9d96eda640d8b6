import { createReducer } from '@reduxjs/toolkit';
import { initialEmailLinkState, initialResetPasswordState } from './state';

export const forgotPasswordReducer = createReducer(initialEmailLinkState, () => {});

export const resetPasswordReducer = createReducer(initialResetPasswordState, () => {});

export const magicLinkReducer = createReducer(initialEmailLinkState, () => {});
