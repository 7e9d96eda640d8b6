/*
 * Language codes in varied spellings go through `isSameLocale` and `findLanguage`, row by row
 * against a fixed answer.
 */
import { expect, test } from 'vitest';
import { findLanguage, isSameLocale } from './languages';

test.each([
  ['en-US', 'en_us', false, true],
  ['en', 'en-GB', false, true],
  ['en', 'en-GB', true, false],
  ['en-US', 'en-GB', false, false],
  ['no', 'nb-NO', false, true],
  ['', 'en', false, false],
])('%j and %j (strict: %s) are the same: %s', (a, b, strict, same) => {
  expect(isSameLocale(a, b, strict)).toBe(same);
});

// `nn-NO` splits into `no` and `no`, which Intl writes as `no-NO`; Intl throws for `<script>`, so
// the bare `de` is left.
test.each([
  ['de', 'de'],
  ['fr-CA', 'fr-CA'],
  ['pt_br', 'pt-BR'],
  ['zh-TW', 'zh-tw'],
  ['nb', 'no'],
  ['nn-NO', 'no-NO'],
  ['sw', undefined],
  ['de-<script>', 'de'],
  ['', undefined],
])('%j is read in %j', (locale, language) => {
  expect(findLanguage(locale)).toBe(language);
});
