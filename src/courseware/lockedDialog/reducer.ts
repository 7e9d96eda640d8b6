import { createReducer } from '@reduxjs/toolkit';
import { lockedDialogActions } from './actions';
import { initialLockedDialogState } from './state';

export const lockedDialogReducer = createReducer(initialLockedDialogState, (on) => {
  // What stands in place takes nothing away from a dialog that is open.
  on.addCase(lockedDialogActions.openLockedDialog, (state, { payload }) =>
    state.isOpen && !payload.isOpen ? state : payload,
  );
  // The texts stay until the dialog has moved out.
  on.addCase(lockedDialogActions.closeLockedDialog, (state) => {
    state.isOpen = false;
  });
});
