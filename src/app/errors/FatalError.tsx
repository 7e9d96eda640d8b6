import { ErrorMessageCard } from './ErrorMessageCard';

/** The app can't go on: only a reload leaves this screen. */
export const FatalError = ({ message }: { message?: string }) => (
  <ErrorMessageCard message={message} onRetry={() => window.location.reload()} />
);
