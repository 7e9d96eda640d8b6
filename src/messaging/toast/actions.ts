import { actionCreator } from '@/core/store/actions';

export enum ToastActionType {
  SHOW_TOAST = 'SHOW_TOAST',
  HIDE_TOAST = 'HIDE_TOAST',
}

export const toastActions = {
  /** The text is shown as it is: the caller has translated it. */
  showToast: actionCreator(ToastActionType.SHOW_TOAST, (isOn: boolean, text: string) => ({ isOn, text })),
  /** The toast hides by itself. */
  hideToast: actionCreator(ToastActionType.HIDE_TOAST),
};
