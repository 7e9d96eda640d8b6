/*
 * Pins down edge cases of the shared helpers: null leaves, identifiers made in quick succession,
 * dates with and without a trailing "Z", and the end of a month.
 */
import { expect, test } from 'vitest';
import { addDays, deepMap, removeUtcOffset, uniqueId } from './utilities';

test('deepMap reaches every leaf and leaves the original alone', () => {
  const value = { list: [1, { a: null }], date: new Date() };
  // A Date has no entries of its own, so `deepMap` rebuilds it as an empty record.
  expect(deepMap(value, (leaf) => leaf ?? 'none')).toEqual({ list: [1, { a: 'none' }], date: {} });
  expect(value.list).toEqual([1, { a: null }]);
});

test('identifiers differ within a millisecond', () => {
  expect(new Set(Array.from({ length: 100 }, uniqueId)).size).toBe(100);
});

test.each([
  ['2026-01-31T10:00:00Z', '2026-01-31T10:00:00'],
  ['2026-01-31T10:00:00', '2026-01-31T10:00:00'],
  [null, null],
])('%s is read as local time %s', (date, local) => {
  expect(removeUtcOffset(date)).toBe(local);
});

test('days roll over into the next month', () => {
  // Months count from 0: this is 31 January.
  const date = new Date(2026, 0, 31, 9);
  expect(addDays(date, 1)).toEqual(new Date(2026, 1, 1, 9));
  expect(date).toEqual(new Date(2026, 0, 31, 9));
});
