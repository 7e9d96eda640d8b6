import { type ReactNode, Suspense, useState } from 'react';
import { isChinaEdition } from '@/core/config/appConfig';
import { lazyWithRetry } from '@/core/lazyWithRetry';

const TermsAndPrivacyConsent = lazyWithRetry(() => import('./TermsAndPrivacyConsent'), 'TermsAndPrivacyConsent');

/** The China edition asks for consent before anyone goes on; elsewhere it is given, and no code for it loads. */
export function useConsent(): { hasConsent: boolean; consentBox: ReactNode } {
  const [hasConsent, setHasConsent] = useState(!isChinaEdition());
  const consentBox = isChinaEdition() && (
    <Suspense>
      <TermsAndPrivacyConsent
        checkbox={{ value: hasConsent, onChange: setHasConsent }}
        textColor="textMuted"
        maxWidth="100%"
        justifyContent="flex-start"
      />
    </Suspense>
  );
  return { hasConsent, consentBox };
}
