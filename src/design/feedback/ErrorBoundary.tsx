import { Component, type ErrorInfo, type ReactNode } from 'react';
import { FailedLoad } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';

export type Failure = { error: Error; reset: () => void };

type Props = {
  children: ReactNode;
  fallback: ReactNode | ((failure: Failure) => ReactNode);
  onError?: (error: Error, info: ErrorInfo) => void;
  /** What the learner looks at: when it changes, what has failed gets another chance. */
  visit?: unknown;
};

type State = { error?: Error; visit?: unknown };

/**
 * A part of the screen that fails to render gives way to `fallback`; the rest of the app stays. Code that did not load
 * is asked for again when the line is back.
 */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { visit: this.props.visit };

  static getDerivedStateFromError = (error: Error) => ({ error });

  static getDerivedStateFromProps = ({ visit }: Props, state: State) =>
    visit === state.visit ? null : { visit, error: undefined };

  override componentDidCatch(error: Error, info: ErrorInfo) {
    Monitoring.captureException(error, { errorInfo: info, componentStack: info.componentStack });
    this.props.onError?.(error, info);
    if (!(error instanceof FailedLoad)) return;
    error.forget();
    window.addEventListener('online', this.reset);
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
