import { createRoot } from 'react-dom/client';
import { ErrorMessageCard } from './ErrorMessageCard';

/** The app can't go on: only a reload leaves this screen. */
export const FatalError = ({ message }: { message?: string }) => (
  <ErrorMessageCard message={message} onRetry={() => window.location.reload()} />
);

/** Shows the fatal screen in place of the app. */
export function renderFatalError(message?: string): void {
  const element = document.createElement('div');
  document.getElementById('app')?.replaceChildren(element);
  createRoot(element).render(<FatalError message={message} />);
}
