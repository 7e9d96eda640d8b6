import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { checkStorageAvailability } from '@/core/device/storageCheck';
import { Monitoring } from '@/core/monitoring/monitoring';
import { localization } from '@/core/texts/localization';
import { AppThemeProvider } from '@/design/theme/AppThemeProvider';
import { ColorSchemeProvider } from '@/design/theme/ColorSchemeProvider';
import { configureStore } from './configureStore';
import { renderFatalError } from './errors/renderFatalError';
import { createRouter } from './routes/createRouter';
import { AppRoot } from './shell/AppRoot';
import { AppStarter } from './start/AppStarter';
import { startRequests } from './start/startRequests';

async function main(element: HTMLElement) {
  await localization.initialize();
  await checkStorageAvailability();
  const { store, runSaga } = await configureStore();
  startRequests(store);
  globalThis.__router = createRouter(store);
  createRoot(element).render(
    <StrictMode>
      <Provider store={store}>
        <ColorSchemeProvider>
          <AppThemeProvider>
            <AppStarter store={store} runSaga={runSaga} router={__router} isQdz={false}>
              <AppRoot />
            </AppStarter>
          </AppThemeProvider>
        </ColorSchemeProvider>
      </Provider>
    </StrictMode>,
  );
}

main(document.getElementById('app') as HTMLElement).catch((error) => {
  Monitoring.captureException(error);
  renderFatalError();
});
