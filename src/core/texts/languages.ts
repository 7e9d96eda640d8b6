export const SUPPORTED_LANGUAGES = [
  ...['ar', 'bn', 'cs', 'da', 'de', 'en', 'es', 'fr', 'fi', 'hi', 'id', 'it', 'ja', 'ko', 'nl', 'no', 'pl', 'pt'],
  ...['ro', 'ru', 'sk', 'sv', 'ta', 'th', 'tr', 'uk', 'vi', 'zh', 'zh-tw'],
];

export const FALLBACK_LANGUAGE = 'en';

/** Devices name the written form of Norwegian; its texts are one language. */
const WRITTEN_NORWEGIAN = ['nb', 'nn'];

function split(locale: string) {
  const [code = '', subcode] = locale.toLowerCase().split(/[-_](.*)/s);
  return { code: WRITTEN_NORWEGIAN.includes(code) ? 'no' : code, subcode };
}

/** Whether two codes mean the same language. The region counts when both name one, or when `strict`. */
export function isSameLocale(a = '', b = '', strict = false): boolean {
  if (a.toLowerCase() === b.toLowerCase()) return true;
  const [one, other] = [split(a), split(b)];
  const regionCounts = strict || (one.subcode && other.subcode);
  return one.code === other.code && (!regionCounts || one.subcode === other.subcode);
}

/**
 * The interface language for a code that a device, a link or a user record names, in the spelling of
 * `SUPPORTED_LANGUAGES`. A region stays: dates and some texts have forms of their own for it.
 */
export function findLanguage(locale?: string | null): string | undefined {
  if (!locale) return undefined;
  const supported = SUPPORTED_LANGUAGES.find((language) => isSameLocale(language, locale, true));
  if (supported) return supported;
  const { code, subcode } = split(locale);
  if (!SUPPORTED_LANGUAGES.includes(code)) return undefined;
  try {
    return Intl.getCanonicalLocales(`${code}-${subcode}`.replaceAll('_', '-'))[0];
  } catch {
    return code;
  }
}
