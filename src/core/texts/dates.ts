import { getDefaultOptions } from 'date-fns';
import { format } from 'date-fns/format';

/** Those that write from the year down to the minute have the same parts in an order of their own. */
const YEAR_FIRST = {
  'MMM d': 'M月d日',
  'd MMM': 'M月d日',
  'eee d MMM': 'M月d日(eee)',
  'eee, d MMM': 'M月d日(eee)',
  'eee, dd MMM': 'M月d日(eee)',
  'dd MMM yyyy': 'y年M月d日',
  'do MMM, yyyy': 'y年M月d日',
  'h:mma, EEEE do MMMM': 'M月d日(eee) H:mm',
};

const koreanSigns: Record<string, string> = { 年: '년 ', 月: '월 ', 日: '일' };

/** Their dates have plain numbers: nobody there writes "the 5th of March". */
const WITHOUT_ORDINALS = ['bn', 'es', 'hi', 'id', 'nl', 'pt', 'ru', 'sv', 'uk'];

/** In the long date of these, the date library has an ordinal all the same. */
const MISWRITTEN = ['bn', 'hi', 'uk'];

/** Dates follow the language of the texts, as `localization` has set it. */
const dateLanguage = () => getDefaultOptions().locale?.code ?? 'en-US';

/** Numbers have the digits 0 to 9 in every language, as they have in its texts. */
const withOurDigits = (language: string) => new Intl.Locale(language, { numberingSystem: 'latn' });

/** As the learner's language writes it. "PPPP" is the whole date with its weekday. */
export function formatDate(date: Date, pattern: keyof typeof YEAR_FIRST | 'PPPP'): string {
  const language = dateLanguage();
  const code = language.slice(0, 2);
  if (pattern === 'PPPP') {
    if (!MISWRITTEN.includes(code)) return format(date, pattern);
    return new Intl.DateTimeFormat(withOurDigits(language), { dateStyle: 'full' }).format(date);
  }
  if (code === 'ko')
    return format(
      date,
      YEAR_FIRST[pattern].replace(/[年月日]/g, (sign) => koreanSigns[sign] ?? ''),
    );
  if (code === 'ja' || code === 'zh') return format(date, YEAR_FIRST[pattern]);
  return format(date, WITHOUT_ORDINALS.includes(code) ? pattern.replace('do', 'd') : pattern);
}

/** In minutes. */
const UNITS = [
  ['year', 365 * 24 * 60],
  ['month', 30 * 24 * 60],
  ['day', 24 * 60],
  ['hour', 60],
  ['minute', 1],
] as const;

/** "in 3 days", "3 days ago", and "now" for what has just been. */
export function relativeTime(time: Date): string {
  const distance = (time.getTime() - Date.now()) / 60_000;
  const minutes = distance > 0 ? Math.max(1, distance) : distance;
  const isNear = ([, size]: (typeof UNITS)[number]) => Math.round(Math.abs(minutes)) >= size;
  const [unit, size] = UNITS.find(isNear) ?? ['second', Number.POSITIVE_INFINITY];
  const numeric = unit === 'second' ? 'auto' : 'always';
  return new Intl.RelativeTimeFormat(withOurDigits(dateLanguage()), { numeric }).format(
    Math.round(minutes / size),
    unit,
  );
}

/** How long ago; nothing for a time that isn't one. */
export const timeAgo = (time: string): string => (Number.isNaN(Date.parse(time)) ? '' : relativeTime(new Date(time)));
