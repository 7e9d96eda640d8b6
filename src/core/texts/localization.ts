import { setDefaultOptions } from 'date-fns/setDefaultOptions';
import i18next, { type InitOptions } from 'i18next';
import { initReactI18next } from 'react-i18next';
import { appConfig } from '@/core/config/appConfig';
import { Monitoring } from '@/core/monitoring/monitoring';
import { catalogueLoader } from './catalogues';
import type { ListKey, TextKey } from './keys';
import { FALLBACK_LANGUAGE, findLanguage, isSameLocale, SUPPORTED_LANGUAGES } from './languages';
import { createLookups, type Lookups, type Translate } from './lookups';
import { readQueryParam, recall, remember, rememberQueryParam } from './remembered';

/** Where the last run's language is kept. */
const LANGUAGE_KEY = 'i18nextLng';

export type Localisation = Lookups & {
  /** The interface language. */
  readonly language: string;
  /** For keys that are put together from data. */
  exists: (key: string) => key is TextKey;
};

declare global {
  /** The texts of the app, for code outside of screens. A screen uses `useTexts`, which follows a language change. */
  var __l10n: Localisation;
  /** The language that the back end is asked to answer in, when it is not the interface language. */
  var __contentLang: string | undefined;
  var i18nLoading: boolean | undefined;
  var i18nReady: boolean | undefined;
}

const localisation: Localisation = {
  ...createLookups(i18next.t as Translate),
  get language() {
    return findLanguage(i18next.language) ?? FALLBACK_LANGUAGE;
  },
  exists: (key): key is TextKey => i18next.exists(key),
};

/** Dates follow the language. One without a date locale leaves them as they are. */
async function loadDateLocale(language: string): Promise<void> {
  try {
    // The date library has American English built in.
    if (isSameLocale(language, 'en-US')) return setDefaultOptions({ locale: undefined });
    const { findDateLocale } = await import('./dateLocales');
    const locale = await findDateLocale(language);
    if (locale) setDefaultOptions({ locale });
  } catch (error) {
    Monitoring.captureEvent('The date locale could not be loaded', 'error', { error, language });
  }
}

/** Only the first call configures the library. */
export async function initI18n(options: InitOptions): Promise<Localisation> {
  if (globalThis.i18nReady || globalThis.i18nLoading) return localisation;
  globalThis.i18nLoading = true;
  const start = i18next
    .use(catalogueLoader)
    .use(initReactI18next)
    .init({
      fallbackLng: FALLBACK_LANGUAGE,
      supportedLngs: [FALLBACK_LANGUAGE],
      nonExplicitSupportedLngs: true,
      defaultNS: 'learners-experience',
      // No name holds a colon; a key made from data must not reach into another namespace.
      nsSeparator: false,
      initAsync: false,
      maxRetries: 3,
      missingInterpolationHandler: () => '',
      // Each lookup treats its values itself.
      interpolation: { escapeValue: false },
      ...options,
    });
  await Promise.all([start, loadDateLocale(options.lng ?? FALLBACK_LANGUAGE)]);
  i18next.services.formatter?.add('capitalize', (value: string) => value.charAt(0).toUpperCase() + value.slice(1));
  globalThis.i18nReady = true;
  globalThis.i18nLoading = false;
  return localisation;
}

/** An address that names a language decides alone: an unknown one gives English, but is not remembered. */
function findStartLanguage(): string | undefined {
  const wished = readQueryParam('lang');
  const candidates = wished ? [wished] : [recall(LANGUAGE_KEY), ...navigator.languages];
  return candidates.map(findLanguage).find(Boolean);
}

async function changeLanguage(language: string): Promise<void> {
  await loadDateLocale(language);
  await i18next.changeLanguage(language);
}

/** One of the alternatives of a list. The first and the last come up half as often as the others. */
export function pickRandomTranslation(key: ListKey): string {
  const alternatives = [i18next.t(key, { returnObjects: true })].flat();
  return String(alternatives[Math.round(Math.random() * (alternatives.length - 1))]);
}

const follow = () => {
  document.documentElement.lang = localisation.language;
};

let lastChange = Promise.resolve();

export const localization = {
  /** Resolves when texts can be looked up. Runs before the store is built, which begins with translated texts. */
  async initialize(): Promise<Localisation> {
    globalThis.__l10n = localisation;
    globalThis.__contentLang = rememberQueryParam('content_lang', 'ks:content_lang', (value) =>
      // Anything else would break the header of every request.
      /^[\w-]{1,9}$/.test(value),
    );
    const language = findStartLanguage();
    if (language) remember(LANGUAGE_KEY, language);
    await initI18n({
      lng: language ?? FALLBACK_LANGUAGE,
      supportedLngs: SUPPORTED_LANGUAGES,
      ns: ['learners-experience', 'tq-web-ui'],
      debug: appConfig.NODE_ENV !== 'production',
    });
    follow();
    return localisation;
  },

  /** Resolves when the screens show the language. Of several changes under way, the last one stays. */
  change(language?: string | null): Promise<void> {
    if (!language) return lastChange;
    const next = findLanguage(language) ?? FALLBACK_LANGUAGE;
    remember(LANGUAGE_KEY, next);
    lastChange = lastChange.then(() => changeLanguage(next)).then(follow);
    return lastChange;
  },

  generateTitle: pickRandomTranslation,
};
