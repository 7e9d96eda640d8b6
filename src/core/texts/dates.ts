import { withOurDigits } from '@slides/markup/numbers';
import { getDefaultOptions } from 'date-fns';
import { format } from 'date-fns/format';
import { pastTime } from '../clock';

/** Japanese and Chinese write from the year down to the minute; so does Korean, with signs of its own. */
const YEAR_FIRST = {
  PPPP: 'y年M月d日EEEE',
  'MMM d': 'M月d日',
  'd MMM': 'M月d日',
  'eee d MMM': 'M月d日(eee)',
  'eee, d MMM': 'M月d日(eee)',
  'eee, dd MMM': 'M月d日(eee)',
  'dd MMM yyyy': 'y年M月d日',
  'do MMM, yyyy': 'y年M月d日',
  'h:mma, EEEE do MMMM': 'M月d日(eee) H:mm',
};

type DatePattern = keyof typeof YEAR_FIRST;
type Habit = (pattern: DatePattern) => string;

const yearFirst: Habit = (pattern) => YEAR_FIRST[pattern];

/** Nobody there writes "the 5th of March". */
const withoutOrdinal: Habit = (pattern) => pattern.replace('do', 'd');

/** Where a language writes the same parts in another way. */
const HABITS: Partial<Record<string, Habit>> = {
  ja: yearFirst,
  zh: yearFirst,
  ko: (pattern) => yearFirst(pattern).replace('年', '년 ').replace('月', '월 ').replace('日', '일 ').trim(),
  // Its weekdays and months are numbers too: "Thứ 5, 24 thg 12".
  vi: (pattern) => ({ 'MMM d': 'd MMM', 'eee d MMM': 'eee, d MMM' })[pattern as string] ?? pattern,
  ar: (pattern) => pattern.replace(',', '،'),
  ...Object.fromEntries(['bn', 'es', 'hi', 'id', 'nl', 'pt', 'ru', 'sv', 'uk'].map((code) => [code, withoutOrdinal])),
};

/** In the long date of these, the date library has an ordinal all the same. */
const MISWRITTEN = ['bn', 'hi', 'uk'];

/** Dates follow the language of the texts, as `localization` has set it. */
const dateLanguage = () => getDefaultOptions().locale?.code ?? 'en-US';

/** As the learner's language writes it. "PPPP" is the whole date with its weekday. Nothing for a date that isn't one. */
export function formatDate(date: Date, pattern: DatePattern): string {
  if (Number.isNaN(date.getTime())) return '';
  const language = dateLanguage();
  const code = language.slice(0, 2);
  if (pattern === 'PPPP' && MISWRITTEN.includes(code))
    return new Intl.DateTimeFormat(withOurDigits(language), { dateStyle: 'full' }).format(date);
  return format(date, HABITS[code]?.(pattern) ?? pattern);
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
  const language = dateLanguage();
  const writing = new Intl.RelativeTimeFormat(withOurDigits(language), { numeric });
  const written = writing.format(Math.round(minutes / size), unit);
  // Between numbers and words, Chinese texts have a blank, Japanese ones none.
  return /^(ja|zh)/.test(language) ? written.replace(/(\d+) ?/, language === 'ja' ? '$1' : '$1 ') : written;
}

/** How long ago; nothing for a time that isn't one. What has happened is "now" at the latest, whatever the clock says. */
export const timeAgo = (time: string): string =>
  Number.isNaN(Date.parse(time)) ? '' : relativeTime(new Date(pastTime(Date.parse(time)) ?? Date.now()));
