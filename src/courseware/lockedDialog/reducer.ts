import { createReducer } from '@reduxjs/toolkit';
import { lockedDialogActions } from './actions';
import { initialLockedDialogState } from './state';

export const lockedDialogReducer = createReducer(initialLockedDialogState, (on) => {
  on.addCase(lockedDialogActions.openLockedDialog, (_state, { payload }) => payload);
  // The texts stay: the screen below may show them in place.
  on.addCase(lockedDialogActions.closeLockedDialog, (state) => {
    state.isOpen = false;
  });
});
