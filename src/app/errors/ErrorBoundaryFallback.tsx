import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { FailedLoad } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { Failure } from '@/design/feedback/ErrorBoundary';
import { ErrorMessageCard } from './ErrorMessageCard';

/** Code that failed to load is not cured by drawing again: a new deployment may have replaced it. */
const isChunkLoadError = (error: Error) =>
  error instanceof FailedLoad ||
  /Loading chunk \d+ failed/.test(error.message) ||
  error.name.includes('ChunkLoadError');

/** A reload without a connection would take away the app too. */
const canReload = () =>
  fetch(import.meta.env.BASE_URL, { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );

function FailureCard({ error, reset }: Failure) {
  const isOnline = useSelector(configSelectors.isOnline);
  const onRetry = async () => {
    const isChunkError = isChunkLoadError(error);
    Monitoring.captureEvent('Retry from ErrorBoundary', 'warning', { error, isChunkError });
    if (isChunkError && (await canReload())) window.location.reload();
    else reset();
  };
  return <ErrorMessageCard isOffline={!isOnline && isChunkLoadError(error)} onRetry={onRetry} />;
}

/** The boundary calls it as a function, which can't have hooks of its own. */
export const ErrorBoundaryFallback = (failure: Failure) => <FailureCard {...failure} />;
