/*
 * Offers the public link of a credential for copying and for posting to networks. The parent
 * controls it through `data`: a credential opens the dialog, undefined closes it. The contents
 * come from a local copy, which outlasts `data` while the dialog closes.
 */
import { useState } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import type { MicroCredential } from '@/courseware/courses/state';
import { CloseDialogButton } from '@/design/dialogs/CloseDialogButton';
import { Dialog } from '@/design/dialogs/Dialog';
import { Divider } from '@/design/feedback/Divider';
import { Typography } from '@/design/primitives/Typography';
import { CopyLink } from '@/design/sharing/CopyLink';
import { ShareNetworks } from '@/design/sharing/ShareNetworks';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import * as styles from './microCredentials.css';

type MicroCredentialShareDialogProps = { data?: MicroCredential; onClose: () => void };

/** Shares a credential from a browser. */
export function MicroCredentialShareDialog({ data, onClose }: MicroCredentialShareDialogProps) {
  const { t } = useTexts();
  const title = t('micro-credentials.share-this-micro-credential');
  const label = t('micro-credentials.copy-link');
  // It keeps its link while it moves out.
  const [shown, setShown] = useState(data);
  // Sets state while rendering, so React renders again before the old link can appear. The
  // comparison prevents an endless loop, and the check for `data` keeps the last credential when
  // the parent clears it.
  if (data && data !== shown) setShown(data);
  const url = shown?.publicUrl ?? '';
  // `isOpen` follows `data`, not `shown`, which is never cleared. `onClose` therefore has to make
  // the parent drop its credential.
  return (
    <Dialog isOpen={Boolean(data)} isClosable={false} size="xs" aria-label={title}>
      <CloseDialogButton onClick={onClose} />
      <div className={styles.dialog}>
        <WebUiTypography variant="headlineSmall" component="h2">
          {title}
        </WebUiTypography>
        <Typography variant="subtitle1" as="p" textTransform="none" mt={2} mb={1}>
          {label}
        </Typography>
        <CopyLink id="shared-link" url={url} label={label} />
        <Divider margin="md" color="grey" />
        <ShareNetworks url={url} message={t('micro-credentials.share-default-message')} onClose={onClose} />
      </div>
    </Dialog>
  );
}
