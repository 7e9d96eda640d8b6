import { appConfig } from '@/core/config/appConfig';
import { checkStorageAvailability, StorageUnavailable } from '@/core/device/storageCheck';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring } from '@/core/monitoring/monitoring';
import { localization } from '@/core/texts/localization';
import { hasChinaAgreement } from '@/session/chinaEdition/agreement';
import { setPreparation } from '@/session/login/preparation';
import { wasSignedIn } from '@/session/user/traces';
import { configureStore } from './configureStore';
import { loadEarlyFeatures } from './loadFeatures';
import { stateStorage } from './persistedState';
import { hasNewRelease } from './release';
import { createRouter } from './routes/createRouter';
import { start } from './start/start';
import { startRequests } from './start/startRequests';

declare global {
  /** Says on the start page that the app can't start, in words that need no catalogue. */
  var showLoadFailure: () => void;
}

const hasTexts = () => globalThis.__l10n?.exists('common.retry');

/** Only after a moment: a quick start would be over before anyone could read it. */
const sayLoading = (element: HTMLElement) =>
  setTimeout(() => {
    const text = element.querySelector('.launch p');
    if (text) text.textContent = __l10n.t('common.loading');
  }, 300);

async function prepare(): Promise<boolean> {
  const isReplaced = hasNewRelease();
  await loadEarlyFeatures().catch(async (error) => {
    if (!(await isReplaced)) throw error;
  });
  return isReplaced;
}

async function main(element: HTMLElement) {
  // What draws is the larger part of the code, and the start needs none of it: it runs while that is on its way.
  const drawing = import('./drawing');
  drawing.catch(() => undefined);
  // Opens while the texts are on their way; the store says so when it can't.
  stateStorage.open().catch(() => undefined);
  try {
    // The start asks for it again, if it failed.
    if (wasSignedIn()) loadEarlyFeatures().catch(() => undefined);
    // Both at once; a refused storage is told in the learner's language.
    await Promise.allSettled([localization.initialize(), checkStorageAvailability()]).then(([texts, storage]) => {
      for (const outcome of [texts, storage]) if (outcome.status === 'rejected') throw outcome.reason;
    });
    if (!hasTexts()) throw new Error('The texts have not loaded');
    if (!globalThis.__ENV__) throw new Error('The settings have not loaded');
    sayLoading(element);

    const { store, runSaga } = await configureStore();
    const replaced = new Promise<void>((resolve) => AppEventBus.on('replaced-elsewhere', resolve));
    startRequests(store);
    setPreparation(prepare);
    globalThis.__router = createRouter(store);
    const begin = () => start({ store, runSaga, router: __router, isQdz: appConfig.IS_EMBEDDED });
    const isStarted = hasChinaAgreement();
    if (isStarted) await begin();
    (await drawing).drawApp(element, { store, isStarted, begin, replaced });
  } catch (error) {
    Monitoring.captureException(error);
    if (!hasTexts()) throw error;
    const message = error instanceof StorageUnavailable ? __l10n.t('storage-error.message') : undefined;
    (await drawing).renderFatalError(element, message);
  }
}

main(document.getElementById('app') as HTMLElement).catch(() => showLoadFailure());
