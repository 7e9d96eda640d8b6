import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { checkStorageAvailability } from '@/core/device/storageCheck';
import { Monitoring } from '@/core/monitoring/monitoring';
import { localization } from '@/core/texts/localization';
import { configureStore } from './configureStore';
import { renderFatalError } from './errors/renderFatalError';
import { AppStarter } from './start/AppStarter';

// Until the router moves in, the app has this one place.
const router = { getMain: () => ({ routeName: 'home' }), goBack: () => undefined };

async function main(element: HTMLElement) {
  await localization.initialize();
  await checkStorageAvailability();
  const { store, runSaga } = await configureStore();
  createRoot(element).render(
    <StrictMode>
      <Provider store={store}>
        <AppStarter store={store} runSaga={runSaga} router={router} isQdz={false}>
          <main data-testid="shell" />
        </AppStarter>
      </Provider>
    </StrictMode>,
  );
}

main(document.getElementById('app') as HTMLElement).catch((error) => {
  Monitoring.captureException(error);
  renderFatalError();
});
