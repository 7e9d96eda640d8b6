/*
 * Asks for consent to the China policies and moves on by counting refusals. PrivacyConsentFlow
 * holds the count and opens the first prompt, the second prompt or the closing notice by it.
 * Agreement is stored on the device and then reported through onConsent; a refusal is kept in
 * memory alone.
 */
import { useState } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { SmallDialog } from '@/design/dialogs/SmallDialog';
import { Typography } from '@/design/primitives/Typography';
import { setChinaAgreement } from './agreement';
import { chinaPolicyTexts, type PolicyType } from './chinaPolicyTexts';
import { PolicyLinks } from './PolicyLinks';
import { PolicyTextDialog } from './PolicyTextDialog';
import * as styles from './policies.css';

const TITLE = '用户协议及隐私政策申明';

type ConsentDialogProps = {
  isOpen: boolean;
  /**
   * Picks the prompt text and ends the test id; the title and buttons are the same for both
   * prompts.
   */
  type: keyof typeof chinaPolicyTexts.prompts;
  onAgree: () => void;
  onDisagree: () => void;
};

/** Asks for the learner's consent. It gives way to a policy that they want to read. */
function PrivacyPolicyDialog({ isOpen, type, onAgree, onDisagree }: ConsentDialogProps) {
  const { t } = useTexts();
  // While a policy is set, the prompt is closed and the policy dialog stands in its place. Closing
  // the policy clears this, and the prompt returns with the refusal count untouched.
  const [policy, setPolicy] = useState<PolicyType>();
  return (
    <>
      <SmallDialog
        isOpen={isOpen && !policy}
        isClosable={false}
        dialogWrapperStyle={styles.layer}
        testId={`dialog-china-policy-${type}`}
        aria-label={TITLE}
      >
        <Typography as="p" weight={700}>
          Kestova
        </Typography>
        <Typography as="h2" weight={700} mb={2}>
          {TITLE}
        </Typography>
        <Typography as="p" textAlign="left" whiteSpace="pre-line" mb={2}>
          {chinaPolicyTexts.prompts[type]}
        </Typography>
        <Typography as="p" textAlign="left" mb={3}>
          您可以阅读完整版
          <PolicyLinks onOpen={setPolicy} />
        </Typography>
        <Button type="button" variant="primary" isFullWidth onClick={onAgree} mb={1}>
          {t('common.agree')}
        </Button>
        <Button type="button" variant="pale-dark" isFullWidth onClick={onDisagree}>
          {t('common.disagree')}
        </Button>
      </SmallDialog>
      {policy && <PolicyTextDialog isOpen type={policy} onClose={() => setPolicy(undefined)} />}
    </>
  );
}

/** Shown after the second refusal. The app can't be used, and asks again at its next start. */
const NoConsentDialog = ({ open }: { open: boolean }) => (
  <SmallDialog isOpen={open} isClosable={false} dialogWrapperStyle={styles.layer} testId="dialog-no-consent">
    <Typography as="p">抱歉，如果您不同意我们的隐私政策和用户协议，您无法继续使用应用。</Typography>
  </SmallDialog>
);

/** Asks, and after a refusal asks once more. */
export function PrivacyConsentFlow({ open = false, onConsent }: { open?: boolean; onConsent: () => void }) {
  // 0 opens the primary prompt, 1 the secondary and 2 the final notice. That notice has no button,
  // so the count ends at 2 until the component is mounted anew.
  const [refusals, setRefusals] = useState(0);
  const agree = () => {
    // Recorded before the caller is told, since onConsent may lead to code that asks
    // hasChinaAgreement.
    setChinaAgreement(true);
    onConsent();
  };
  const refuse = () => setRefusals(refusals + 1);
  return (
    <>
      <PrivacyPolicyDialog type="primary" isOpen={open && refusals === 0} onAgree={agree} onDisagree={refuse} />
      <PrivacyPolicyDialog type="secondary" isOpen={open && refusals === 1} onAgree={agree} onDisagree={refuse} />
      <NoConsentDialog open={open && refusals === 2} />
    </>
  );
}
