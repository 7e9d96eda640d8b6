/*
 * Checks how dates, numbers and relative times are written, with the real catalogues from disk and
 * the clock held at one moment. The formatters take the language from shared state, which
 * `localization.change` sets, so a test that expects a certain language awaits that first. The
 * last test puts sample values into the texts of every supported language and looks for typical
 * slips.
 */
import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type Catalogue, textsOf } from '../../../tools/missingTexts';
import { formatDate, relativeTime, timeAgo } from './dates';
import { SUPPORTED_LANGUAGES } from './languages';
import { localization } from './localization';
import { formatDecimal, formatPercent, formatWhole, priceParts } from './numbers';

const now = new Date(2026, 11, 31, 15, 7);

beforeAll(() => {
  // Only `Date` is faked; timers still run, so loading that waits on them can finish.
  vi.useFakeTimers({ now, toFake: ['Date'] });
  vi.stubGlobal('fetch', async (address: string) => {
    const file = address.replace(/^.*locales\/|\?.*$/g, '');
    return new Response(readFileSync(`www/locales/${file}`));
  });
});

afterAll(() => localization.change('en'));

const patterns = ['PPPP', 'd MMM', 'eee, d MMM', 'do MMM, yyyy', 'h:mma, EEEE do MMMM'] as const;

// A row may stop early: its dates are compared with as many patterns, in order, so German is
// checked for the first four.
test.each([
  ['en', 'Thursday, December 31st, 2026', '31 Dec', 'Thu, 31 Dec', '31st Dec, 2026', '3:07PM, Thursday 31st December'],
  ['de', 'Donnerstag, 31. Dezember 2026', '31. Dez.', 'Do., 31. Dez.', '31. Dez. 2026'],
  ['tr', '31 Aralık 2026 Perşembe', '31 Ara', '31 Ara Per', '31 Ara 2026', '31 Aralık Perşembe 15:07'],
  ['ru', 'четверг, 31 декабря 2026 г.', '31 дек.', 'чт, 31 дек.', '31 дек. 2026 г.'],
  ['nl', 'donderdag 31 december 2026', '31 dec', 'do 31 dec', '31 dec 2026'],
  ['cs', 'čtvrtek, 31. prosince 2026', '31. 12.', 'čt 31. 12.', '31. 12. 2026'],
  ['ja', '2026年12月31日木曜日', '12月31日', '12月31日(木)', '2026年12月31日', '12月31日木曜日 15:07'],
  ['ko', '2026년 12월 31일 목요일', '12월 31일', '12월 31일 (목)', '2026년 12월 31일'],
  ['zh', '2026年12月31日星期四', '12月31日', '12月31日周四', '2026年12月31日'],
  ['vi', 'Thứ Năm, ngày 31 tháng 12 năm 2026', '31 thg 12', 'Thứ 5, 31 thg 12', '31 thg 12, 2026'],
  ['th', 'วันพฤหัสบดีที่ 31 ธันวาคม 2026', '31 ธ.ค.', 'พฤหัส 31 ธ.ค.', '31 ธ.ค. 2026'],
  ['hi', 'गुरुवार, 31 दिसंबर 2026', '31 दिस॰', 'गुरु, 31 दिस॰', '31 दिस॰ 2026'],
])('%s writes the last day of the year as %s', async (language, ...dates) => {
  await localization.change(language);
  expect(patterns.slice(0, dates.length).map((pattern) => formatDate(now, pattern))).toEqual(dates);
});

test.each([
  ['en', '4.1', '12,345', '50%', '$25.50', 'now', '1 hour ago', 'in 1 day'],
  ['de', '4,1', '12.345', '50\u00A0%', '25,50\u00A0$', 'jetzt', 'vor 1 Stunde', 'in 1 Tag'],
  ['tr', '4,1', '12.345', '%50', '$25,50', 'şimdi', '1 saat önce', '1 gün sonra'],
  ['bn', '4.1', '12,345', '50%', '25.50\u00A0$', 'এখন', '1 ঘণ্টা আগে', '1 দিন পরে'],
  ['ar', '4.1', '12,345', '50%', '25.50\u00A0$', 'الآن', 'قبل ساعة واحدة', 'بعد يوم واحد'],
])('%s writes numbers and times as %s, %s, %s, %s, %s, %s, %s', async (language, ...written) => {
  await localization.change(language);
  // The sign of the currency is replaced, as `priceParts` leaves it to the caller; its place and
  // the blank beside it are still compared.
  const price = priceParts(25.5, { minimumFractionDigits: 2 }).map(({ type, text }) =>
    type === 'currency' ? '$' : text,
  );
  const times = [0, -59.6, 24 * 60].map((minutes) => relativeTime(new Date(+now + minutes * 60_000)));
  expect([formatDecimal(4.1, 1), formatWhole(12_345), formatPercent(50), price.join(''), ...times]).toEqual(written);
});

// What lies ahead is rounded up: 24 hours and 1 minute become 2 days, 11 hours 20 become 12. What
// is past is not: 35 hours are 1 day ago, 89 minutes 1 hour ago.
test.each([
  [24 * 60, 'in 1 day'],
  [24 * 60 + 1, 'in 2 days'],
  [11 * 60 + 20, 'in 12 hours'],
  [0.1, 'in 1 minute'],
  [-35 * 60, '1 day ago'],
  [-89, '1 hour ago'],
])('%d minutes from now is "%s": what is awaited has come by then', async (minutes, written) => {
  await localization.change('en');
  expect(relativeTime(new Date(+now + minutes * 60_000))).toBe(written);
});

test('who travels reads the time of where they are', async () => {
  await localization.change('de');
  // 20:30 UTC is 15:30 on Friday in New York and 5:30 on Saturday in Tokyo, so the weekday moves
  // with the zone too.
  const readIn = (zone: string) => {
    vi.stubEnv('TZ', zone);
    return formatDate(new Date('2026-12-25T20:30:00Z'), 'h:mma, EEEE do MMMM');
  };
  expect([readIn('America/New_York'), readIn('Asia/Tokyo')]).toEqual([
    'Freitag, 25. Dezember um 15:30',
    'Samstag, 26. Dezember um 5:30',
  ]);
  vi.unstubAllEnvs();
});

test('what has happened is "now" at the latest, also where the clock of the device is behind', () => {
  // Compared with the present moment rather than a fixed word, as the language is whatever an
  // earlier test left.
  expect(timeAgo(new Date(Date.now() + 5 * 60_000).toISOString())).toBe(relativeTime(new Date()));
});

test('a date that the back end has left out is written as nothing', () => {
  expect([formatDate(new Date(''), 'PPPP'), timeAgo('')]).toEqual(['', '']);
});

/** What a placeholder may hold that looks different from language to language. */
const fillings: { [name: string]: () => unknown[] } = {
  // Fillings are functions because a value has to be written after the language has changed.
  date: () => [formatDate(now, 'PPPP'), formatDate(now, 'dd MMM yyyy')],
  unlocked: () => [1, 23, 24 * 60, 72 * 60].map((minutes) => relativeTime(new Date(+now + minutes * 60_000))),
  count: () => [1, 1.5, 2, 5, 21],
  duration: () => [1.5],
  percentage: () => [80],
  minimumScore: () => [80],
};

const english: Catalogue = JSON.parse(readFileSync('www/locales/en/learners-experience.json', 'utf8'));
/**
 * Takes the English texts whose first placeholder has a filling. Plural forms are reduced to the
 * key that is asked for: `_one` is dropped, and `courseCount_other` would become `courseCount`.
 */
const filled = textsOf(english).flatMap(([key, leaf]) => {
  const text = String(leaf);
  const [, name = ''] = text.match(/\{\{(\w+)\}\}/) ?? [];
  return name in fillings && !key.endsWith('_one') ? [{ key: key.replace(/_other$/, ''), name, text }] : [];
});

/** Two blanks or stops, a blank before a sign, digits of another script, a small letter at the start, a part in English. */
const slips = /\s\s| [,.;。，]|\.\.|[٠-٩०-९০-৯]|\{\{|\b(ago|days?|December)\b/;

test.each(SUPPORTED_LANGUAGES)('%s reads well where a time, a date or a number stands', async (language) => {
  await localization.change(language);
  const sentences = filled.flatMap(({ key, name, text }) =>
    (fillings[name]?.() ?? []).map((value) => {
      const written = __l10n.t(key as 'home.search', { [name]: value });
      // A small first letter counts only where the English text begins with a capital.
      const isSmall = /^\p{Lu}/u.test(text) && /^\p{Ll}/u.test(written);
      // With 1.5 filled in, the text must hold `1.5` exactly when the language writes a point:
      // German has 1,5, so a `1.5` in its text is wrong.
      const isPlain = value === 1.5 && written.includes('1.5') !== formatDecimal(1.5).includes('.');
      return { written, isWrong: isSmall || isPlain || (language !== 'en' && slips.test(written)) };
    }),
  );
  // Without this, an empty selection would pass the next check unnoticed.
  expect(sentences.length).toBeGreaterThan(50);
  expect(sentences.filter(({ isWrong }) => isWrong).map(({ written }) => written)).toEqual([]);
});
