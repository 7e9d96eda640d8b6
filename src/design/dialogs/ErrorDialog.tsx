/*
 * Shows a heading, a paragraph and one or two buttons in a small dialog. The caller holds the open
 * state: both buttons only call the handlers they were given, and nothing here closes the dialog.
 * An empty string counts as not given, because the defaults are chosen with `||`.
 */
import { useId, useState } from 'react';
import { pickRandomTranslation } from '@/core/texts/i18n';
import { useTexts } from '@/core/texts/useTexts';
import { Typography } from '../primitives/Typography';
import { WebUiTypography } from '../webUi/WebUiTypography';
import { DialogActionButton, SmallDialog } from './SmallDialog';

type ErrorDialogProps = {
  open?: boolean;
  title?: string;
  message?: string;
  confirm?: string;
  onConfirm?: () => void;
  /**
   * Serves both as the dialog's `onClose` and as the click of a second button, which is left out
   * without it.
   */
  onCancel?: () => void;
};

/** Another one each time the dialog opens. It stays until the dialog has gone. */
function AnyTitle() {
  // Picked in the initialiser, so later renders keep the same title.
  const [title] = useState(() => pickRandomTranslation('dialog.error.titles'));
  return title;
}

/** Says what went wrong. Title, message and button have default texts. */
export function ErrorDialog({ open = false, title, message, confirm, onConfirm, onCancel }: ErrorDialogProps) {
  const { t } = useTexts();
  const titleId = useId();
  return (
    <SmallDialog isOpen={open} onClose={onCancel} aria-labelledby={titleId}>
      <div id={titleId}>
        <WebUiTypography variant="headlineSmall" component="h2">
          {title || <AnyTitle />}
        </WebUiTypography>
      </div>
      <Typography variant="paragraph" mt={2} mb={1}>
        {message || t('dialog.error.message')}
      </Typography>
      <DialogActionButton variant="transparent" onClick={onConfirm}>
        {confirm || t('dialog.error.confirm')}
      </DialogActionButton>
      {onCancel && (
        <DialogActionButton variant="transparent" onClick={onCancel}>
          {t('error.dialog.cancel')}
        </DialogActionButton>
      )}
    </SmallDialog>
  );
}
