/*
 * Shows a dialog from which a certificate's public link can be copied or passed on to a network.
 * It keeps no state of its own: it is open as long as the caller gives data, so onClose has to
 * make the caller drop it.
 */
import { useTexts } from '@/core/texts/useTexts';
import { CloseDialogButton } from '@/design/dialogs/CloseDialogButton';
import { Dialog } from '@/design/dialogs/Dialog';
import { Divider } from '@/design/feedback/Divider';
import { Typography } from '@/design/primitives/Typography';
import { CopyLink } from '@/design/sharing/CopyLink';
import { ShareNetworks } from '@/design/sharing/ShareNetworks';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import * as styles from './certificate.css';

/**
 * The message goes to the networks only; the field for copying gets the bare address.
 */
export type CertificateShareData = { message: string; publicUrl: string };

type CertificateShareDialogProps = { data?: CertificateShareData; onClose: () => void };

/** Shares a certificate from a browser, which has no share sheet of its own. */
export function CertificateShareDialog({ data, onClose }: CertificateShareDialogProps) {
  const { t } = useTexts();
  // The contents are built as elements even while the dialog is closed, so they need strings when
  // there is no data.
  const { publicUrl = '', message = '' } = data ?? {};
  // Serves both as the visible line above the field and as the label handed to it.
  const label = t('certificate-share.dialog.copy-link');
  return (
    <Dialog isOpen={Boolean(data)} onClose={onClose} size="xs" aria-label={t('certificate-share.dialog.title')}>
      <CloseDialogButton onClick={onClose} />
      <header className={styles.dialogHead}>
        <WebUiTypography variant="titleLarge" component="h2">
          {t('certificate-share.dialog.title')}
        </WebUiTypography>
      </header>
      <div className={styles.dialogBody}>
        <Typography variant="subtext" as="p" color="textMuted" mb={1}>
          {label}
        </Typography>
        <CopyLink url={publicUrl} label={label} />
        <Divider margin="md" color="grey" />
        <ShareNetworks url={publicUrl} message={message} onClose={onClose} />
      </div>
    </Dialog>
  );
}
