import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { followBrowserTranslation } from '@/core/texts/browserTranslation';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { followMissingPictures } from '@/design/media/missingPictures';
import { AppThemeProvider } from '@/design/theme/AppThemeProvider';
import { ColorSchemeProvider } from '@/design/theme/ColorSchemeProvider';
import { ErrorBoundaryFallback } from './errors/ErrorBoundaryFallback';
import { FatalError } from './errors/FatalError';
import { AppRoot } from './shell/AppRoot';
import { AppStarter, type Starting } from './start/AppStarter';

/** Takes the place of the launch screen. The sign-in form of the start page stays until a screen is there. */
export function drawApp(element: HTMLElement, starting: Starting): void {
  followMissingPictures();
  followBrowserTranslation(document.body);
  createRoot(element).render(
    <StrictMode>
      <Provider store={starting.store}>
        <ColorSchemeProvider>
          <AppThemeProvider>
            <AppStarter {...starting}>
              <ErrorBoundary fallback={ErrorBoundaryFallback}>
                <AppRoot />
              </ErrorBoundary>
            </AppStarter>
          </AppThemeProvider>
        </ColorSchemeProvider>
      </Provider>
    </StrictMode>,
  );
}

/** Shows the fatal screen in place of the app. */
export const renderFatalError = (element: HTMLElement, message?: string) =>
  createRoot(element).render(<FatalError message={message} />);
