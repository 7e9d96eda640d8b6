/*
 * Shows a small dialog about a spin that cannot be had, with one pair of texts for a learner who
 * is online and another for one who is offline. The caller owns `isOpen`; closing the dialog and
 * pressing its button both end in `onClose`.
 */
import { useId } from 'react';
import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { useTexts } from '@/core/texts/useTexts';
import { DialogActionButton, SmallDialog } from '@/design/dialogs/SmallDialog';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';

export function SpinUnavailableDialog({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const { t } = useTexts();
  // Ties the dialog to its heading for screen readers, and stays unique on the page.
  const titleId = useId();
  // Read from the store, so the texts change in an open dialog when the connection comes or goes.
  const isOnline = useSelector(configSelectors.isOnline);
  return (
    <SmallDialog isOpen={isOpen} onClose={onClose} aria-labelledby={titleId}>
      <div id={titleId}>
        <WebUiTypography variant="headlineSmall" component="h2">
          {t('spin-unavailable.title')}
        </WebUiTypography>
      </div>
      <Typography variant="paragraph" mt={2}>
        {t(isOnline ? 'spin-unavailable.online.main' : 'spin-unavailable.offline.main')}
      </Typography>
      <Typography variant="small" color="textMuted" mt={1} mb={1}>
        {t(isOnline ? 'spin-unavailable.online.subtitle' : 'spin-unavailable.offline.subtitle')}
      </Typography>
      <DialogActionButton variant="transparent" onClick={onClose}>
        {t('spin-unavailable.confirm')}
      </DialogActionButton>
    </SmallDialog>
  );
}
