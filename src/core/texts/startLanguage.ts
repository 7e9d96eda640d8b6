import { FALLBACK_LANGUAGE, findLanguage } from './languages';
import { forget, readQueryParam, recall, remember } from './remembered';

/** Where the last run's language is kept. The start page reads it too. */
const LANGUAGE_KEY = 'i18nextLng';

/** The first of the device's languages that has texts. */
export const findDeviceLanguage = (): string =>
  navigator.languages.map(findLanguage).find(Boolean) ?? FALLBACK_LANGUAGE;

/** The device's own language is not kept: whoever changes it there finds the app in the new one. */
export function keepLanguage(language: string): void {
  if (language === findDeviceLanguage()) forget(LANGUAGE_KEY);
  else remember(LANGUAGE_KEY, language);
}

/** An address that names a language decides alone: an unknown one gives English, but is not remembered. */
export function findStartLanguage(): string | undefined {
  const wished = readQueryParam('lang');
  return wished ? findLanguage(wished) : (findLanguage(recall(LANGUAGE_KEY)) ?? findDeviceLanguage());
}
