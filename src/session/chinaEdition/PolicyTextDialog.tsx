/*
 * Shows one policy from the raw HTML in chinaPolicyTexts, with a button below it that closes the
 * dialog. It keeps no state: the caller decides which policy is open and must react to onClose, or
 * the dialog stays. Importing this module brings both documents along, whichever is shown.
 */
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Dialog } from '@/design/dialogs/Dialog';
import { SafeHtml } from '@/design/texts/SafeHtml';
import { chinaPolicyTexts, type PolicyType } from './chinaPolicyTexts';
import * as styles from './policies.css';

type Props = { isOpen: boolean; type: PolicyType; onClose: () => void };

/** A whole policy, over the whole window. */
export function PolicyTextDialog({ isOpen, type, onClose }: Props) {
  const { t } = useTexts();
  return (
    <Dialog isOpen={isOpen} onClose={onClose} isFullScreen animationType="fadeIn" dialogWrapperStyle={styles.layer}>
      <div className={styles.column} data-testid={`${type}-policy-content`}>
        <SafeHtml as="article" html={chinaPolicyTexts.documents[type]} className={styles.document} />
        <Button type="button" variant="light" onClick={onClose}>
          {t('lesson-summary.actions.close')}
        </Button>
      </div>
    </Dialog>
  );
}
