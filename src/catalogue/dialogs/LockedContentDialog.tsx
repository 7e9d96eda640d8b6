/*
 * Shows a lock, a title, an explanation and a single button in a small dialog. It decides nothing
 * itself: pressing the button and closing the dialog are reported through separate callbacks, so
 * the parent can treat them differently.
 */
import { plainText } from '@slides/text';
import { useTexts } from '@/core/texts/useTexts';
import { DialogActionButton, SmallDialog } from '@/design/dialogs/SmallDialog';
import { LockIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import * as styles from './dialogs.css';

type LockedContentDialogProps = {
  isOpen: boolean;
  onButtonClick: () => void;
  onClose: () => void;
  /**
   * Holds HTML, as `contentText` does, and both are rendered as markup.
   */
  title: string;
  contentText: string;
  acceptText?: string;
};

export function LockedContentDialog(props: LockedContentDialogProps) {
  const { isOpen, onButtonClick, onClose, title, contentText, acceptText } = props;
  const { t } = useTexts();
  // The label is an attribute, where markup would be read out literally, so the title is reduced
  // to plain text for it. The default button text replaces only a missing `acceptText`, not an
  // empty one.
  return (
    <SmallDialog isOpen={isOpen} onClose={onClose} testId="locked-dialog" aria-label={plainText(title)}>
      <div className={styles.locked}>
        <LockIcon size="xl" color="textMuted" />
        <WebUiTypography variant="titleLarge" component="h2" className={styles.text} html={title} />
        <Typography variant="paragraph" className={styles.text} html={contentText} />
      </div>
      <DialogActionButton variant="transparent" onClick={onButtonClick}>
        {acceptText ?? t('locked.accept')}
      </DialogActionButton>
    </SmallDialog>
  );
}
