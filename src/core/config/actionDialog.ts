import { createReducer } from '@reduxjs/toolkit';
import { actionCreator } from '@/core/store/actions';

/** A question or a notice that any part of the app may open. The dialog has words of its own for what is missing. */
export type ActionDialogState = {
  isOpen: boolean;
  title?: string;
  message?: string;
  confirmText?: string;
  onConfirm?: () => void;
  /** It concerns the whole app, and stays wherever the learner goes. Any other goes with its screen. */
  isOfApp?: boolean;
};

declare module '@/core/store/state' {
  interface RootState {
    actionDialog: ActionDialogState;
  }
}

enum ActionDialogActionType {
  OPEN_ACTION_DIALOG = 'OPEN_ACTION_DIALOG',
  CLOSE_ACTION_DIALOG = 'CLOSE_ACTION_DIALOG',
}

export const actionDialogActions = {
  openActionDialog: actionCreator(
    ActionDialogActionType.OPEN_ACTION_DIALOG,
    (title?: string, message?: string, confirmText?: string, onConfirm?: () => void) => ({
      title,
      message,
      confirmText,
      onConfirm,
    }),
  ),
  openAppDialog: actionCreator(ActionDialogActionType.OPEN_ACTION_DIALOG, (message: string, confirmText: string) => ({
    title: '',
    message,
    confirmText,
    isOfApp: true,
  })),
  closeActionDialog: actionCreator(ActionDialogActionType.CLOSE_ACTION_DIALOG),
};

/** Looked up when a store is built; while the code loads there may be no texts yet. */
const initialActionDialogState = (): ActionDialogState => ({
  isOpen: false,
  title: '',
  message: globalThis.__l10n?.t('dialog.error.message'),
  confirmText: globalThis.__l10n?.t('dialog.error.confirm'),
});

export const actionDialogReducer = createReducer(initialActionDialogState, (on) => {
  on.addCase(actionDialogActions.openActionDialog, (_state, { payload }) => ({ isOpen: true, ...payload }));
  // The words stay while the dialog fades out.
  on.addCase(actionDialogActions.closeActionDialog, (state) => {
    state.isOpen = false;
  });
});
