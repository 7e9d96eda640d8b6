/*
 * Renders the consent line with links to the terms and the privacy policy, with or without a
 * checkbox. The edition decides how a policy opens: the China edition shows it in a dialog within
 * the app, the others hand a web address to externalLinks and record the click. The tick belongs
 * to the parent, which passes its value and handler in.
 */
import { type CSSProperties, type MouseEvent, type ReactNode, Suspense, useId, useState } from 'react';
import { appConfig, isChinaEdition } from '@/core/config/appConfig';
import { externalLinks } from '@/core/device/externalLinks';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { trackingPlan } from '@/core/tracking/tracking';
import { Checkbox } from '@/design/controls/Checkbox';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import type { ColorName } from '@/design/theme/palettes';
import type { PolicyType } from '../chinaEdition/chinaPolicyTexts';
import { PolicyLinks } from '../chinaEdition/PolicyLinks';
import * as styles from './forms.css';

/**
 * Loaded on demand, which keeps the policy documents it imports out of the code that a form needs
 * at first.
 */
const PolicyTextDialog = lazyWithRetry(() => import('../chinaEdition/PolicyTextDialog'), 'PolicyTextDialog');

type ConsentBinding = { value: boolean; onChange: (isGiven: boolean) => void };

type Props = {
  textColor?: ColorName;
  textAlign?: CSSProperties['textAlign'];
  variant?: 'small' | 'subtext';
  maxWidth?: string;
  justifyContent?: CSSProperties['justifyContent'];
  className?: string;
  /** With it the learner consents by a tick. */
  checkbox?: ConsentBinding;
  /**
   * Drops the lead-in when false; the policy links stay.
   */
  showRegisterLabel?: boolean;
  privacyPolicyUrl?: string;
};

type PolicyLinkProps = { address: string; onOpen: () => void; children: ReactNode };

function PolicyLink({ address, onOpen, children }: PolicyLinkProps) {
  // The default is prevented so that the address opens through externalLinks and does not replace
  // the app's own page. The href remains, which keeps this a real link for the keyboard and screen
  // readers. onOpen comes last and serves the tracking.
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

/** The China edition has its policies in the app. Their texts load when the first is opened. */
function ChinaConsentText({ showRegisterLabel }: Pick<Props, 'showRegisterLabel'>) {
  // Undefined renders no dialog, so the import begins with the first policy chosen. Suspense has
  // no fallback: nothing appears while it loads, and the sentence around it stays.
  const [policy, setPolicy] = useState<PolicyType>();
  return (
    <>
      {showRegisterLabel && '我已阅读并同意Kestova的'}
      <PolicyLinks onOpen={setPolicy} />
      {policy && (
        <Suspense>
          <PolicyTextDialog isOpen type={policy} onClose={() => setPolicy(undefined)} />
        </Suspense>
      )}
    </>
  );
}

/** What the learner agrees to. Its words are the same in every language, but for the China edition. */
export function TermsAndPrivacyConsent({ checkbox, showRegisterLabel = true, className, ...props }: Props) {
  // Defaults suit a centred line on a dark ground. With a checkbox, textAlign is overridden by
  // left.
  const {
    textColor = 'white',
    textAlign = 'center',
    variant = 'small',
    maxWidth = '330px',
    justifyContent = 'center',
  } = props;
  // The default applies when the prop is left out or undefined; an empty string would be kept as
  // the address.
  const { privacyPolicyUrl = appConfig.websiteUrl('/privacy-policy/') } = props;
  const terms = { address: appConfig.websiteUrl('/terms/'), onOpen: trackingPlan.termsAndConditionsClicked };
  const privacy = { address: privacyPolicyUrl, onOpen: trackingPlan.privacyPolicyClicked };
  // Ties the label to its checkbox, so a press on the words ticks it. A generated id lets several
  // of these stand on one page without clashing.
  const id = useId();
  return (
    <Box flex alignItems="center" justifyContent={justifyContent} gap={1} py={1} className={className}>
      {checkbox && (
        <Checkbox
          id={id}
          checked={checkbox.value}
          onChange={({ target }) => checkbox.onChange(target.checked)}
          backgroundColor="navy"
          hasMargin={false}
        />
      )}
      <Typography
        as={checkbox && 'label'}
        htmlFor={checkbox && id}
        variant={variant}
        color={textColor}
        textAlign={checkbox ? 'left' : textAlign}
        style={{ maxWidth }}
      >
        {isChinaEdition() ? (
          <ChinaConsentText showRegisterLabel={showRegisterLabel} />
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
