/*
 * Tells the learner that the brain boost cannot start offline. The caller owns the open state, and
 * both the dialog's own closing and the button end in the same onClose.
 */
import { useTexts } from '@/core/texts/useTexts';
import { DialogActionButton, SmallDialog } from '@/design/dialogs/SmallDialog';
import { Typography } from '@/design/primitives/Typography';

type BrainBoostOfflineDialogProps = { open: boolean; onClose: () => void };

export function BrainBoostOfflineDialog({ open, onClose }: BrainBoostOfflineDialogProps) {
  const { t } = useTexts();
  // The title is not drawn, so it is given as the dialog's accessible name.
  return (
    <SmallDialog isOpen={open} onClose={onClose} aria-label={t('brain-boost.title')}>
      <Typography variant="paragraph">{t('brain-boost.offline')}</Typography>
      <DialogActionButton variant="transparent" onClick={onClose}>
        {t('common.postCompletionDialog.ok')}
      </DialogActionButton>
    </SmallDialog>
  );
}
