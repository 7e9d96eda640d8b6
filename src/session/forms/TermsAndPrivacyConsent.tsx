import type { CSSProperties, MouseEvent, ReactNode } from 'react';
import { appConfig, isChinaEdition } from '@/core/config/appConfig';
import { externalLinks } from '@/core/device/externalLinks';
import { trackingPlan } from '@/core/tracking/tracking';
import { Checkbox } from '@/design/controls/Checkbox';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import type { ColorName } from '@/design/theme/palettes';
import * as styles from './forms.css';

export type ConsentBinding = { value: boolean; onChange: (isGiven: boolean) => void };

type Props = {
  textColor?: ColorName;
  textAlign?: CSSProperties['textAlign'];
  maxWidth?: string;
  justifyContent?: CSSProperties['justifyContent'];
  className?: string;
  /** With it the learner consents by a tick. */
  checkbox?: ConsentBinding;
  showRegisterLabel?: boolean;
  privacyPolicyUrl?: string;
};

type PolicyLinkProps = { address: string; onOpen: () => void; children: ReactNode };

function PolicyLink({ address, onOpen, children }: PolicyLinkProps) {
  const open = (event: MouseEvent) => {
    event.preventDefault();
    externalLinks.openExternalUrlIAB(address);
    onOpen();
  };
  return (
    <a href={address} className={styles.inlineLink} onClick={open}>
      {children}
    </a>
  );
}

/** What the learner agrees to. Its words are the same in every language, but for the China edition. */
export function TermsAndPrivacyConsent({ checkbox, showRegisterLabel = true, className, ...props }: Props) {
  const { textColor = 'white', textAlign = 'center', maxWidth = '330px', justifyContent = 'center' } = props;
  const { privacyPolicyUrl = appConfig.websiteUrl('/privacy-policy/') } = props;
  const terms = { address: appConfig.websiteUrl('/terms/'), onOpen: trackingPlan.termsAndConditionsClicked };
  const privacy = { address: privacyPolicyUrl, onOpen: trackingPlan.privacyPolicyClicked };
  return (
    <Box flex alignItems="center" justifyContent={justifyContent} gap={1} className={className}>
      {checkbox && (
        <Checkbox
          checked={checkbox.value}
          onChange={({ target }) => checkbox.onChange(target.checked)}
          backgroundColor="navy"
          hasMargin={false}
        />
      )}
      <Typography variant="small" color={textColor} textAlign={checkbox ? 'left' : textAlign} style={{ maxWidth }}>
        {isChinaEdition() ? (
          <>
            {showRegisterLabel && '我已阅读并同意Kestova的'}
            <PolicyLink {...terms}>用户协议</PolicyLink>和<PolicyLink {...privacy}>隐私政策</PolicyLink>。
          </>
        ) : (
          <>
            {showRegisterLabel && 'By creating an account, you agree to Kestova’s '}
            <PolicyLink {...terms}>Terms and Conditions</PolicyLink> and{' '}
            <PolicyLink {...privacy}>Privacy Policy</PolicyLink>.
          </>
        )}
      </Typography>
    </Box>
  );
}
