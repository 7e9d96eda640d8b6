/*
 * Asks for confirmation before the learner's account is deleted. Confirming dispatches the request
 * and does not close the dialog, which shows the loading flag of the store meanwhile; a failure
 * clears that flag. Cancelling only calls `onClose`, as the parent decides whether the dialog is
 * open.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { AccountConfirmDialog } from './AccountConfirmDialog';
import { accountSettingsActions } from './actions';
import { accountSettingsSelectors } from './selectors';

type DeleteAccountDialogProps = { isOpen: boolean; onClose: () => void };

/** Stays until the account is gone, or the learner thinks again. */
export function DeleteAccountDialog({ isOpen, onClose }: DeleteAccountDialogProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  return (
    <AccountConfirmDialog
      isOpen={isOpen}
      title={t('profile.delete-account-dialog-title')}
      titleVariant="title3"
      description={t('profile.delete-account-dialog-message')}
      isLoading={useSelector(accountSettingsSelectors.getIsDeleteAccountLoading)}
      onConfirm={() => dispatch(accountSettingsActions.deleteIndividualLearner())}
      onCancel={onClose}
    />
  );
}
