import { createReducer } from '@reduxjs/toolkit';
import { actionCreator } from '@/core/store/actions';

/** Says something in passing. */
export type ToastState = {
  show: boolean;
  /** The icon is highlighted. */
  isOn: boolean;
  text: string;
};

const initialToastState: ToastState = { show: false, isOn: false, text: '' };

declare module '@/core/store/state' {
  interface RootState {
    toast: ToastState;
  }
}

enum ToastActionType {
  SHOW_TOAST = 'SHOW_TOAST',
  HIDE_TOAST = 'HIDE_TOAST',
}

export const toastActions = {
  /** The text is shown as it is: the caller has translated it. */
  showToast: actionCreator(ToastActionType.SHOW_TOAST, (isOn: boolean, text: string) => ({ isOn, text })),
  /** The toast hides by itself. */
  hideToast: actionCreator(ToastActionType.HIDE_TOAST),
};

export const toastReducer = createReducer(initialToastState, (on) => {
  on.addCase(toastActions.showToast, (_state, { payload }) => ({ show: true, ...payload }));
  // The words stay while the toast fades out.
  on.addCase(toastActions.hideToast, (state) => {
    state.show = false;
  });
});
