import i18next, { type InitOptions } from 'i18next';
import { weakMapMemoize } from 'reselect';
import { catalogueLoader } from './catalogues';
import type { ListKey, TextKey } from './keys';
import { FALLBACK_LANGUAGE, findLanguage, SUPPORTED_LANGUAGES } from './languages';
import { createLookups, type Lookups, type Translate } from './lookups';

export type Localisation = Lookups & {
  /** The interface language. */
  readonly language: string;
  /** For keys that are put together from data. */
  exists: (key: string) => key is TextKey;
};

declare global {
  /** The texts of the app, for code outside of screens. A screen uses `useTexts`, which follows a language change. */
  var __l10n: Localisation;
  var i18nLoading: boolean | undefined;
  var i18nReady: boolean | undefined;
}

/** Asked for by every row of a list. */
const languageOf = weakMapMemoize(findLanguage);

const localisation: Localisation = {
  ...createLookups(i18next.t as Translate),
  get language() {
    return languageOf(i18next.language) ?? FALLBACK_LANGUAGE;
  },
  exists: (key): key is TextKey => i18next.exists(key),
};

/** How texts are found, whoever asks for them. */
export const textSettings = {
  lng: FALLBACK_LANGUAGE,
  fallbackLng: FALLBACK_LANGUAGE,
  supportedLngs: SUPPORTED_LANGUAGES,
  nonExplicitSupportedLngs: true,
  // No name holds a colon; a key made from data must not reach into another namespace.
  nsSeparator: false,
  initAsync: false,
  maxRetries: 3,
  missingInterpolationHandler: () => '',
  // Each lookup treats its values itself.
  interpolation: { escapeValue: false },
} satisfies InitOptions;

/** Resolves when the catalogues of the language are there. Only the first call configures the library. */
export async function initI18n(options: InitOptions): Promise<Localisation> {
  if (globalThis.i18nReady || globalThis.i18nLoading) return localisation;
  globalThis.i18nLoading = true;
  globalThis.__l10n = localisation;
  await i18next.use(catalogueLoader).init({ ...textSettings, ns: ['learners-experience', 'tq-web-ui'], ...options });
  i18next.services.formatter?.add('capitalize', (value: string) => value.charAt(0).toUpperCase() + value.slice(1));
  globalThis.i18nReady = true;
  globalThis.i18nLoading = false;
  return localisation;
}

/** One of the alternatives of a list. The first and the last come up half as often as the others. */
export function pickRandomTranslation(key: ListKey): string {
  const alternatives = [i18next.t(key, { returnObjects: true })].flat();
  return String(alternatives[Math.round(Math.random() * (alternatives.length - 1))]);
}
