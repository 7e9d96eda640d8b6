import components from '../../../www/locales/en/ks-components.json';
import learner from '../../../www/locales/en/learners-experience.json';
import uiKit from '../../../www/locales/en/tq-web-ui.json';
import { SUPPORTED_LANGUAGES } from '../texts/languages';
import { initI18n } from '../texts/localization';

// English is there without a server; other languages are fetched as in the app.
globalThis.__l10n = await initI18n({
  supportedLngs: SUPPORTED_LANGUAGES,
  ns: ['learners-experience', 'tq-web-ui', 'ks-components'],
  resources: { en: { 'learners-experience': learner, 'tq-web-ui': uiKit, 'ks-components': components } },
  partialBundledLanguages: true,
});
