import { type ReactNode, StrictMode, useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { AppThemeProvider } from '@/design/theme/AppThemeProvider';
import { ColorSchemeProvider } from '@/design/theme/ColorSchemeProvider';
import { removeStartForm } from '@/session/login/startForm';
import { ErrorBoundaryFallback } from './errors/ErrorBoundaryFallback';
import { FatalError } from './errors/FatalError';
import { AppRoot } from './shell/AppRoot';
import { AppStarter, type Starting } from './start/AppStarter';

/** Takes the place of the start page. The sign-in form has gone on with what was begun there by then. */
function InPlaceOfStartPage({ children }: { children: ReactNode }) {
  useEffect(removeStartForm, []);
  return children;
}

export const drawApp = (element: HTMLElement, starting: Starting) =>
  createRoot(element).render(
    <StrictMode>
      <InPlaceOfStartPage>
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
      </InPlaceOfStartPage>
    </StrictMode>,
  );

/** Shows the fatal screen in place of the app. */
export const renderFatalError = (element: HTMLElement, message?: string) =>
  createRoot(element).render(
    <InPlaceOfStartPage>
      <FatalError message={message} />
    </InPlaceOfStartPage>,
  );
