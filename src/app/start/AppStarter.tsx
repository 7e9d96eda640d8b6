import { type ReactNode, Suspense, useEffect, useState } from 'react';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { AppStore } from '@/core/store/createAppStore';
import { useTexts } from '@/core/texts/useTexts';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { logoutActions } from '@/session/logout/actions';
import { FatalError } from '../errors/FatalError';
import { LaunchScreen } from './LaunchScreen';

export type Starting = {
  store: AppStore;
  /** The start-up chain has run, which it does not before the learner has agreed to the policies of the China edition. */
  isStarted: boolean;
  begin: () => Promise<void>;
  /** Resolves when somebody else has signed in in another tab. */
  replaced: Promise<void>;
};

const PrivacyConsentFlow = lazyWithRetry(
  () => import('@/session/chinaEdition/PrivacyConsentFlow'),
  'PrivacyConsentFlow',
);

/** Shows the app, in the China edition not before it has the learner's consent and has started. */
export function AppStarter({ store, isStarted, begin, replaced, children }: Starting & { children: ReactNode }) {
  const [stage, setStage] = useState<'asking' | 'starting' | 'running' | 'failed' | 'replaced'>(
    isStarted ? 'running' : 'asking',
  );
  const { t } = useTexts();

  useEffect(() => {
    replaced.then(() => {
      store.dispatch(logoutActions.userLogout(false, false, 'elsewhere'));
      // A reload opens home: the next learner has no use for the last one's page.
      __router.setReloadRoute('home', {});
      setStage('replaced');
    });
  }, [replaced, store]);

  const startWithConsent = () => {
    setStage('starting');
    begin().then(
      () => setStage((reached) => (reached === 'starting' ? 'running' : reached)),
      (error) => {
        Monitoring.captureException(error);
        setStage('failed');
      },
    );
  };

  if (stage === 'running') return children;
  if (stage === 'starting') return <LaunchScreen />;
  if (stage === 'failed') return <FatalError />;
  if (stage === 'replaced') return <FatalError message={t('storage-error.other-learner')} />;
  return (
    <ErrorBoundary fallback={<FatalError />}>
      <Suspense fallback={<LaunchScreen />}>
        <PrivacyConsentFlow open onConsent={startWithConsent} />
      </Suspense>
    </ErrorBoundary>
  );
}
