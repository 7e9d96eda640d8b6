import { useDispatch, useSelector } from 'react-redux';
import { actionDialogActions } from '@/core/config/actionDialog';
import type { RootState } from '@/core/store/state';
import { ErrorDialog } from '@/design/dialogs/ErrorDialog';

/** The question or notice that any part of the app may open through the store. */
export function ActionDialog() {
  const { isOpen, title, message, confirmText, onConfirm } = useSelector((state: RootState) => state.actionDialog);
  const dispatch = useDispatch();
  const close = () => dispatch(actionDialogActions.closeActionDialog());
  const confirm = () => {
    onConfirm?.();
    close();
  };
  return (
    <ErrorDialog
      open={isOpen}
      title={title}
      message={message}
      confirm={confirmText}
      onConfirm={confirm}
      onCancel={close}
    />
  );
}
