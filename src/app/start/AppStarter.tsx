import { type ReactNode, useEffect, useRef, useState } from 'react';
import { FatalError } from '../errors/renderFatalError';
import { LaunchScreen } from './LaunchScreen';
import { type StartOptions, start } from './start';

type Props = StartOptions & { children: ReactNode };

/** Runs the start-up chain behind the launch screen, then shows the app. */
export function AppStarter({ children, ...options }: Props) {
  const [stage, setStage] = useState<'starting' | 'running' | 'failed'>('starting');
  const begun = useRef(false);

  useEffect(() => {
    // Effects can run twice, the start must not.
    if (begun.current) return;
    begun.current = true;
    start(options).then(
      () => setStage('running'),
      () => setStage('failed'),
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
