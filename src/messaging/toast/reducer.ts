import { createReducer } from '@reduxjs/toolkit';
import { toastActions } from './actions';
import { initialToastState } from './state';

export const toastReducer = createReducer(initialToastState, (on) => {
  on.addCase(toastActions.showToast, (_state, { payload }) => ({ show: true, ...payload }));
  // The words stay while the toast fades out.
  on.addCase(toastActions.hideToast, (state) => {
    state.show = false;
  });
});
