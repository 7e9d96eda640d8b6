import { createReducer } from '@reduxjs/toolkit';
import { initialAccountSettingsState } from './state';

export const accountSettingsReducer = createReducer(initialAccountSettingsState, () => {});
