/*
 * Draws the offer of another app version and hands the answer back through onUpdate and onCancel.
 * It keeps no state, so neither button closes it: it goes when the caller turns isOpen off.
 */
import { platform } from '@/core/device/platform';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { SmallDialog } from '@/design/dialogs/SmallDialog';
import { Divider } from '@/design/feedback/Divider';
import { DownloadIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './UpdateAppDialog.css';

type UpdateAppDialogProps = { isOpen: boolean; version: string; onUpdate: () => void; onCancel: () => void };

export function UpdateAppDialog({ isOpen, version, onUpdate, onCancel }: UpdateAppDialogProps) {
  const { t } = useTexts();
  // With isClosable off and no onClose given, the two buttons are the answers offered here. Any
  // platform other than 'Android' reads 'App Store'. UpdateAppPrompt splits the store address by
  // the same test, so the two must change together.
  return (
    <SmallDialog
      isOpen={isOpen}
      isClosable={false}
      dialogWrapperStyle={styles.layer}
      className={styles.dialog}
      aria-label={t('update-app-dialog.title')}
    >
      <DownloadIcon width={72} height={72} color="orange" className={styles.illustration} />
      <Typography variant="subtitle1" color="inherit">
        {t('update-app-dialog.title')}
      </Typography>
      <Typography color="navyMuted">
        {t('update-app-dialog.description', {
          version,
          store_name: platform.get() === 'Android' ? 'Play Store' : 'App Store',
        })}
      </Typography>
      <Button type="button" variant="primary" size="lg" isFullWidth onClick={onUpdate}>
        {t('update-app-dialog.button')}
      </Button>
      <Divider color="navyBorder" />
      <Button type="button" variant="transparent" size="lg" isFullWidth className={styles.cancel} onClick={onCancel}>
        {t('update-app-dialog.cancel-button')}
      </Button>
    </SmallDialog>
  );
}
