import i18next from 'i18next';
import components from '../../../www/locales/en/ks-components.json';
import learner from '../../../www/locales/en/learners-experience.json';
import uiKit from '../../../www/locales/en/tq-web-ui.json';
import { initI18n } from '../texts/i18n';

// English is there without a server; other languages are fetched as in the app.
await initI18n({
  resources: { en: { 'learners-experience': learner, 'tq-web-ui': uiKit, 'ks-components': components } },
  partialBundledLanguages: true,
});

// Test files share the library of texts, and each asks for other languages anew. Measurements have no test tool.
if (process.env.VITEST) {
  const { afterAll } = await import('vitest');
  afterAll(() => {
    for (const language of Object.keys(i18next.store.data)) if (language !== 'en') delete i18next.store.data[language];
    i18next.services.backendConnector.state = {};
    i18next.options.preload = false;
  });
}
