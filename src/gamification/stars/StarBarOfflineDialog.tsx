/*
 * Shows a short message for learners who press their stars while offline. It holds no state: the
 * caller decides whether it is open, and both the dialog and its button report back through
 * onClose.
 */
import { useTexts } from '@/core/texts/useTexts';
import { DialogActionButton, SmallDialog } from '@/design/dialogs/SmallDialog';
import { Typography } from '@/design/primitives/Typography';

type StarBarOfflineDialogProps = { open: boolean; onClose: () => void };

export function StarBarOfflineDialog({ open, onClose }: StarBarOfflineDialogProps) {
  const { t } = useTexts();
  return (
    <SmallDialog isOpen={open} onClose={onClose} aria-label={t('game.title')}>
      <Typography variant="paragraph">{t('game.starbar-offline')}</Typography>
      <DialogActionButton variant="transparent" onClick={onClose}>
        {t('common.postCompletionDialog.ok')}
      </DialogActionButton>
    </SmallDialog>
  );
}
