import { findLanguage } from './languages';
import { readQueryParam, recall } from './remembered';

/** Where the last run's language is kept. */
export const LANGUAGE_KEY = 'i18nextLng';

/** An address that names a language decides alone: an unknown one gives English, but is not remembered. */
export function findStartLanguage(): string | undefined {
  const wished = readQueryParam('lang');
  const candidates = wished ? [wished] : [recall(LANGUAGE_KEY), ...navigator.languages];
  return candidates.map(findLanguage).find(Boolean);
}
