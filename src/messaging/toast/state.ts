/**
 * Holds what the toast shows, hidden at first, and adds it to RootState.
 */
export type ToastState = {
  show: boolean;
  /** The icon is highlighted. */
  isOn: boolean;
  text: string;
};

export const initialToastState: ToastState = { show: false, isOn: false, text: '' };

declare module '@/core/store/state' {
  interface RootState {
    toast: ToastState;
  }
}
