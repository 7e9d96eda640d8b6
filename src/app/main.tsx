/*
 * Starts the app in the page element: texts and the storage check first, then the store, the
 * requests, the router and at last the React tree. The order matters, because the store is handed
 * to both startRequests and createRouter, and the tree takes store and router as props. A failure
 * up to the render call rejects main and ends in the handler at the bottom.
 */
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { checkStorageAvailability, StorageUnavailable } from '@/core/device/storageCheck';
import { Monitoring } from '@/core/monitoring/monitoring';
import { localization } from '@/core/texts/localization';
import { AppThemeProvider } from '@/design/theme/AppThemeProvider';
import { ColorSchemeProvider } from '@/design/theme/ColorSchemeProvider';
import { setPreparation } from '@/session/login/preparation';
import { hasUserCookie } from '@/session/user/traces';
import { configureStore } from './configureStore';
import { ErrorBoundary, ErrorBoundaryFallback } from './errors/ErrorBoundary';
import { renderFatalError } from './errors/renderFatalError';
import { loadLearnerPart } from './loadLearnerPart';
import { createRouter } from './routes/createRouter';
import { AppRoot } from './shell/AppRoot';
import { AppStarter } from './start/AppStarter';
import { startRequests } from './start/startRequests';

declare global {
  /** Says on the start page that the app can't start, in words that need no catalogue. */
  var showLoadFailure: () => void;
}

const hasTexts = () => globalThis.__l10n?.exists('common.retry');

/**
 * With a user cookie the learner part is requested before anything is awaited. That request and
 * the later preparation share one promise, and a failed one is cleared, so asking again starts
 * afresh.
 */
async function main(element: HTMLElement) {
  // The start asks for it again, if it failed.
  if (hasUserCookie()) loadLearnerPart().catch(() => undefined);
  // Both at once; a refused storage is told in the learner's language.
  await Promise.allSettled([localization.initialize(), checkStorageAvailability()]).then(([texts, storage]) => {
    // Texts are looked at first, so if both failed, the error about the texts is the one thrown.
    for (const outcome of [texts, storage]) if (outcome.status === 'rejected') throw outcome.reason;
  });
  if (!hasTexts()) throw new Error('The texts have not loaded');
  if (!globalThis.__ENV__) throw new Error('The settings have not loaded');
  const { store, runSaga } = await configureStore();
  startRequests(store);
  setPreparation(loadLearnerPart);
  globalThis.__router = createRouter(store);
  createRoot(element).render(
    <StrictMode>
      <Provider store={store}>
        <ColorSchemeProvider>
          <AppThemeProvider>
            <AppStarter store={store} runSaga={runSaga} router={__router} isQdz={appConfig.IS_EMBEDDED}>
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

main(document.getElementById('app') as HTMLElement).catch((error) => {
  Monitoring.captureException(error);
  // A translated message needs a loaded catalogue; without one, showLoadFailure speaks in fixed
  // words.
  if (hasTexts()) renderFatalError(error instanceof StorageUnavailable ? __l10n.t('storage-error.message') : undefined);
  else showLoadFailure();
});
