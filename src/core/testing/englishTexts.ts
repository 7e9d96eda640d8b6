import components from '../../../www/locales/en/ks-components.json';
import learner from '../../../www/locales/en/learners-experience.json';
import uiKit from '../../../www/locales/en/tq-web-ui.json';
import { initI18n } from '../texts/i18n';

// English is there without a server; other languages are fetched as in the app.
await initI18n({
  resources: { en: { 'learners-experience': learner, 'tq-web-ui': uiKit, 'ks-components': components } },
  partialBundledLanguages: true,
});
