import { Component, type ErrorInfo, type ReactNode } from 'react';
import { Monitoring } from '@/core/monitoring/monitoring';
import { ErrorMessageCard } from './ErrorMessageCard';

type Failure = { error: Error; reset: () => void };

type Props = {
  children: ReactNode;
  fallback: ReactNode | ((failure: Failure) => ReactNode);
  onError?: (error: Error, info: ErrorInfo) => void;
};

/** A part of the screen that fails to render gives way to `fallback`; the rest of the app stays. */
export class ErrorBoundary extends Component<Props, { error?: Error }> {
  override state: { error?: Error } = {};

  static getDerivedStateFromError = (error: Error) => ({ error });

  override componentDidCatch(error: Error, info: ErrorInfo) {
    Monitoring.captureException(error, { errorInfo: info, componentStack: info.componentStack });
    this.props.onError?.(error, info);
  }

  reset = () => {
    if (this.state.error) this.setState({ error: undefined });
  };

  override render() {
    const { error } = this.state;
    const { children, fallback } = this.props;
    if (!error) return children;
    return typeof fallback === 'function' ? fallback({ error, reset: this.reset }) : fallback;
  }
}

/** Code that failed to load is not cured by drawing again. */
const isChunkLoadError = ({ name, message }: Error) =>
  /Loading chunk \d+ failed|dynamically imported module|Importing a module script failed/.test(message) ||
  name.includes('ChunkLoadError');

export function ErrorBoundaryFallback({ error, reset }: Failure) {
  const onRetry = () => {
    const isChunkError = isChunkLoadError(error);
    Monitoring.captureEvent('Retry from ErrorBoundary', 'warning', { error, isChunkError });
    if (isChunkError) window.location.reload();
    else reset();
  };
  return <ErrorMessageCard onRetry={onRetry} />;
}
