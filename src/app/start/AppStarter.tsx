import { type ReactNode, Suspense, useEffect, useRef, useState } from 'react';
import { AppEventBus } from '@/core/eventBus';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';
import { REPLACED_ELSEWHERE } from '@/core/store/persistence';
import { useTexts } from '@/core/texts/useTexts';
import { hasChinaAgreement } from '@/session/chinaEdition/agreement';
import { logoutActions } from '@/session/logout/actions';
import { ErrorBoundary } from '../errors/ErrorBoundary';
import { FatalError } from '../errors/renderFatalError';
import { LaunchScreen } from './LaunchScreen';
import { type StartOptions, start } from './start';

type Props = StartOptions & { children: ReactNode };

const PrivacyConsentFlow = lazyWithRetry(
  () => import('@/session/chinaEdition/PrivacyConsentFlow'),
  'PrivacyConsentFlow',
);

/** Runs the start-up chain behind the launch screen, then shows the app. */
function StartingApp({ children, ...options }: Props) {
  const [stage, setStage] = useState<'starting' | 'running' | 'failed' | 'replaced'>('starting');
  const { t } = useTexts();
  const begun = useRef(false);

  useEffect(() => {
    // Effects can run twice, the start must not.
    if (begun.current) return;
    begun.current = true;
    start(options).then(
      () => setStage((reached) => (reached === 'starting' ? 'running' : reached)),
      (error) => {
        Monitoring.captureException(error);
        setStage('failed');
      },
    );
  });

  const { store } = options;
  useEffect(
    () =>
      AppEventBus.on(REPLACED_ELSEWHERE, () => {
        store.dispatch(logoutActions.userLogout(false, false, true));
        setStage('replaced');
      }),
    [store],
  );

  if (stage === 'failed') return <FatalError />;
  if (stage === 'replaced') return <FatalError message={t('storage-error.other-learner')} />;
  return (
    <>
      {stage === 'running' && children}
      <LaunchScreen visible={stage === 'starting'} />
    </>
  );
}

/** Starts the app, in the China edition not before the learner has agreed to its policies. */
export function AppStarter(props: Props) {
  const [hasConsent, setHasConsent] = useState(hasChinaAgreement);
  if (hasConsent) return <StartingApp {...props} />;
  return (
    <ErrorBoundary fallback={<FatalError />}>
      <Suspense fallback={<LaunchScreen visible />}>
        <PrivacyConsentFlow open onConsent={() => setHasConsent(true)} />
      </Suspense>
    </ErrorBoundary>
  );
}
