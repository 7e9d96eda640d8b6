import { Component, type ErrorInfo, type ReactNode } from 'react';
import { FailedLoad } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';
import { ErrorMessageCard } from './ErrorMessageCard';

type Failure = { error: Error; reset: () => void };

type Props = {
  children: ReactNode;
  fallback: ReactNode | ((failure: Failure) => ReactNode);
  onError?: (error: Error, info: ErrorInfo) => void;
  /** What the learner looks at: when it changes, what has failed gets another chance. */
  visit?: unknown;
};

/**
 * A part of the screen that fails to render gives way to `fallback`; the rest of the app stays. Code that did not load
 * is asked for again when the line is back.
 */
export class ErrorBoundary extends Component<Props, { error?: Error }> {
  override state: { error?: Error } = {};

  static getDerivedStateFromError = (error: Error) => ({ error });

  override componentDidCatch(error: Error, info: ErrorInfo) {
    Monitoring.captureException(error, { errorInfo: info, componentStack: info.componentStack });
    this.props.onError?.(error, info);
    if (!(error instanceof FailedLoad)) return;
    error.forget();
    window.addEventListener('online', this.reset);
  }

  override componentDidUpdate(previous: Props, { error }: { error?: Error }) {
    if (error && previous.visit !== this.props.visit) this.reset();
  }

  override componentWillUnmount() {
    window.removeEventListener('online', this.reset);
  }

  reset = () => {
    window.removeEventListener('online', this.reset);
    if (this.state.error) this.setState({ error: undefined });
  };

  override render() {
    const { error } = this.state;
    const { children, fallback } = this.props;
    if (!error) return children;
    return typeof fallback === 'function' ? fallback({ error, reset: this.reset }) : fallback;
  }
}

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

export function ErrorBoundaryFallback({ error, reset }: Failure) {
  const onRetry = async () => {
    const isChunkError = isChunkLoadError(error);
    Monitoring.captureEvent('Retry from ErrorBoundary', 'warning', { error, isChunkError });
    if (isChunkError && (await canReload())) window.location.reload();
    else reset();
  };
  return <ErrorMessageCard onRetry={onRetry} />;
}
