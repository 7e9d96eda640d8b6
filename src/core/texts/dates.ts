import { withOurDigits } from '@slides/markup/numbers';
import { getDefaultOptions } from 'date-fns';
import { format } from 'date-fns/format';
import { pastTime } from '../clock';

const DAY = { day: 'numeric', month: 'short' } as const;
const WEEKDAY = { ...DAY, weekday: 'short' } as const;
const YEAR = { ...DAY, year: 'numeric' } as const;

/** What English writes in these patterns, every other language puts together in its own way. */
const PARTS = {
  PPPP: { dateStyle: 'full' },
  'MMM d': DAY,
  'd MMM': DAY,
  'eee d MMM': WEEKDAY,
  'eee, d MMM': WEEKDAY,
  'eee, dd MMM': WEEKDAY,
  'dd MMM yyyy': YEAR,
  'do MMM, yyyy': YEAR,
  'h:mma, EEEE do MMMM': { weekday: 'long', day: 'numeric', month: 'long', hour: 'numeric', minute: '2-digit' },
} as const satisfies Record<string, Intl.DateTimeFormatOptions>;

type DatePattern = keyof typeof PARTS;

/** The texts around a whole date go by the date library, which has an ordinal or a blank too many in these. */
const MISWRITTEN = /^(bn|hi|uk|zh)/;

/** Dates follow the language of the texts, as `localization` has set it. */
const dateLanguage = () => getDefaultOptions().locale?.code ?? 'en-US';

/** Making one takes a slow phone longer than writing a date, and lists write many. */
const formats = new Map<string, Intl.DateTimeFormat>();

function formatOf(language: string, pattern: DatePattern): Intl.DateTimeFormat {
  const key = `${language} ${pattern}`;
  const known = formats.get(key);
  if (known) return known;
  // Thai would count the years from another one, and some languages have digits of their own.
  const created = new Intl.DateTimeFormat(language, {
    ...PARTS[pattern],
    calendar: 'gregory',
    // One that is kept would go on in the time zone that the learner has left.
    timeZone: 'UTC',
    numberingSystem: 'latn',
  });
  formats.set(key, created);
  return created;
}

/** What the learner's clocks and calendars show, as if that were UTC. */
const asUtc = (date: Date) =>
  Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), date.getHours(), date.getMinutes());

/** As the learner's language writes it. "PPPP" is the whole date with its weekday. Nothing for a date that isn't one. */
export function formatDate(date: Date, pattern: DatePattern): string {
  if (Number.isNaN(date.getTime())) return '';
  const language = dateLanguage();
  const isOfLibrary = pattern === 'PPPP' ? !MISWRITTEN.test(language) : language.startsWith('en');
  return isOfLibrary ? format(date, pattern) : formatOf(language, pattern).format(asUtc(date));
}

/** In minutes. */
const UNITS = [
  ['year', 365 * 24 * 60],
  ['month', 30 * 24 * 60],
  ['day', 24 * 60],
  ['hour', 60],
  ['minute', 1],
] as const;

/** Of what is 3 days ahead, the browser says "within 3 days" in these. They have "3 days after" beside "3 days before". */
const BEFORE_AND_AFTER: Partial<Record<string, [before: string, after: string]>> = {
  ar: ['قبل', 'بعد'],
  bn: ['আগে', 'পরে'],
  hi: ['पहले', 'बाद'],
};

/** "in 3 days", "3 days ago", and "now" for what has just been. What lies ahead has come by then: it is rounded up. */
export function relativeTime(time: Date): string {
  const distance = (time.getTime() - Date.now()) / 60_000;
  const round = distance > 0 ? Math.ceil : Math.round;
  const minutes = round(distance);
  const isNear = ([, size]: (typeof UNITS)[number]) => Math.abs(minutes) >= size;
  const [unit, size] = UNITS.find(isNear) ?? ['second', Number.POSITIVE_INFINITY];
  const numeric = unit === 'second' ? 'auto' : 'always';
  const language = dateLanguage();
  const writing = new Intl.RelativeTimeFormat(withOurDigits(language), { numeric });
  const amount = round(minutes / size);
  const words = BEFORE_AND_AFTER[language];
  if (words && amount > 0) return writing.format(-amount, unit).replace(...words);
  const written = writing.format(amount, unit);
  // Between numbers and words, Chinese texts have a blank, Japanese ones none.
  return /^(ja|zh)/.test(language) ? written.replace(/(\d+) ?/, language === 'ja' ? '$1' : '$1 ') : written;
}

/** How long ago; nothing for a time that isn't one. What has happened is "now" at the latest, whatever the clock says. */
export const timeAgo = (time: string): string =>
  Number.isNaN(Date.parse(time)) ? '' : relativeTime(new Date(pastTime(Date.parse(time)) ?? Date.now()));
