import { type ReactNode, Suspense, useEffect, useRef, useState } from 'react';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';
import { hasChinaAgreement } from '@/session/chinaEdition/agreement';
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
  const [stage, setStage] = useState<'starting' | 'running' | 'failed'>('starting');
  const begun = useRef(false);

  useEffect(() => {
    // Effects can run twice, the start must not.
    if (begun.current) return;
    begun.current = true;
    start(options).then(
      () => setStage('running'),
      (error) => {
        Monitoring.captureException(error);
        setStage('failed');
      },
    );
  });

  if (stage === 'failed') return <FatalError />;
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
