/*
 * Looks up English texts, which i18n uses until a language is initialized, and checks plural forms
 * and filled placeholders.
 */
import type { PhraseKey } from '@slides/markup/locals';
import { expect, test } from 'vitest';
import { i18n } from './PlayerI18n';

// Zero takes the plural, since of two forms the first serves a count of 1 alone.
test.each<[PhraseKey, Record<string, number>, string]>([
  ['stars.available', { smart_count: 1 }, '1 star available'],
  ['stars.available', { smart_count: 3 }, '3 stars available'],
  ['stars.available', { smart_count: 0 }, '0 stars available'],
  ['stars.earned', { earned: 2, smart_count: 5 }, 'You earned 2 out of 5 stars'],
  ['game.bonus-time', { bonus_time: 5 }, '+5 seconds'],
  ['menu.page-count', { index: 3, total: 12 }, 'You’re on slide **3** of **12**'],
])('%s with %o', (key, values, text) => {
  expect(i18n(key, values)).toBe(text);
});
