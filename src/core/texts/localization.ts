import { setDefaultOptions } from 'date-fns/setDefaultOptions';
import i18next from 'i18next';
import { appConfig } from '@/core/config/appConfig';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring } from '@/core/monitoring/monitoring';
import { initI18n, pickRandomTranslation } from './i18n';
import { FALLBACK_LANGUAGE, findLanguage, isSameLocale } from './languages';
import { rememberQueryParam } from './remembered';
import { findStartLanguage, keepLanguage } from './startLanguage';

declare global {
  /** The language that the back end is asked to answer in, when it is not the interface language. */
  var __contentLang: string | undefined;
}

/** The code goes into a header of every request, which takes no other characters. */
const isLanguageCode = (value: string) => /^[\w-]{1,9}$/.test(value);

/** Whether its texts are there, if only those of its nearest relative. Without them the learner reads English. */
const isTranslated = (language: string) =>
  i18next.services.languageUtils
    .toResolveHierarchy(language)
    .some((code: string) => isSameLocale(code, language) && i18next.exists('home', { lng: code, fallbackLng: [] }));

/** Dates follow the language of the texts. One without a date locale leaves them as they are. */
async function loadDateLocale(language: string, texts: Promise<unknown>): Promise<void> {
  const isAmerican = isSameLocale(language, 'en-US');
  try {
    const locale = isAmerican ? undefined : await import('./dateLocales').then((they) => they.findDateLocale(language));
    await texts;
    // The date library has American English built in.
    if (isAmerican || !isTranslated(language)) setDefaultOptions({ locale: undefined });
    else if (locale) setDefaultOptions({ locale });
  } catch (error) {
    Monitoring.captureEvent('The date locale could not be loaded', 'error', { error, language });
  }
}

/** The layout stays as it is in every language. */
const followOnPage = () => {
  document.documentElement.lang = __l10n.language;
};

async function changeLanguage(language: string): Promise<void> {
  await loadDateLocale(language, i18next.loadLanguages(language));
  await i18next.changeLanguage(language);
  followOnPage();
}

let lastChange = Promise.resolve();

/** Languages of which something did not come, because there was no line. */
const missingLanguages = new Set<string>();
i18next.on('failedLoading', (language: string) => missingLanguages.add(language));

/** What a missing line took is asked for once more when it is back. Until then the learner reads English. */
function loadMissingTexts(): void {
  const languages = [...missingLanguages];
  if (!languages.length) return;
  missingLanguages.clear();
  lastChange = lastChange.then(() => i18next.reloadResources(languages)).then(() => changeLanguage(i18next.language));
}
AppEventBus.on('line-back', loadMissingTexts);

export const localization = {
  /**
   * Resolves when texts can be looked up; dates may follow a little later. Runs before the store is built, which begins
   * with translated texts.
   */
  async initialize() {
    globalThis.__contentLang = rememberQueryParam('content_lang', 'ks:content_lang', isLanguageCode);
    const found = findStartLanguage();
    if (found) keepLanguage(found);
    const language = found ?? FALLBACK_LANGUAGE;
    const debug = appConfig.NODE_ENV !== 'production';
    const texts = initI18n({ lng: language, debug });
    lastChange = loadDateLocale(language, texts);
    const localisation = await texts;
    followOnPage();
    return localisation;
  },

  /**
   * Resolves when texts and dates show the language. Of several changes under way, the last one stays; without a language
   * it only waits for them.
   */
  change(language?: string | null): Promise<void> {
    if (!language) return lastChange;
    const next = findLanguage(language) ?? FALLBACK_LANGUAGE;
    keepLanguage(next);
    lastChange = lastChange.then(() => changeLanguage(next));
    return lastChange;
  },

  generateTitle: pickRandomTranslation,
};
