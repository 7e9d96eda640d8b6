/*
 * Covers the arithmetic of Scale and the writing of its values, mostly at the edges: uneven steps,
 * swapped ends, offered values and a scale without length.
 */
import { expect, test } from 'vitest';
import { Scale, valueText } from './scale';

// For 9.8 the nearest step is 9, but the end, 10, is closer. Without an increment a hundredth of
// the range serves, here 0.01.
test.each([
  ['steps without rounding errors', { min: 0, max: 1, increment: 0.1 }, 0.31, 0.3],
  ['steps that begin between', { min: 6.5, max: 11.5, increment: 0.25 }, 7.7, 7.75],
  ['an end that no step reaches', { min: 0, max: 10, increment: 3 }, 9.8, 10],
  ['ends the wrong way round', { min: 5, max: -5 }, -7, -5],
  ['no steps', { min: 0, max: 1, increment: 0 }, 0.333, 0.33],
  ['offered values', { values: [0, 19, 7, 53, 100, 37] }, 30, 37],
])('a scale with %s: %o', (_, settings, value, expected) => {
  expect(new Scale(settings).snap(value)).toBe(expected);
});

test('values of very different sizes are spread by magnitude, also below zero', () => {
  const scale = new Scale({ values: [-100, 0, 1000, 100], distribution: 'Logarithmic' });
  const places = [-100, 0, 100, 1000].map((value) => scale.fractionOf(value));
  expect(places).toEqual([...places].sort());
  // 100 lies at about 0.80 and 0 at about 0.40, so 100 is nearer to 0.75.
  expect(scale.valueAt(0.75)).toBe(100);
  expect(scale.step(100, -1)).toBe(0);
});

test('values are written between their prefix and suffix, with the decimals asked for', () => {
  expect([2.5, 1.005, 5].map((value) => valueText(value, { decimals: 2 }))).toEqual(['2.50', '1.01', '5.00']);
  expect(valueText(2.5, { decimals: 0 })).toBe('2.5');
  document.documentElement.lang = 'de';
  // Without decimals the value is written as it is, with the language's comma but no grouping of
  // thousands.
  expect([2.5, 12_000].map((value) => valueText(value, {}))).toEqual(['2,5', '12000']);
  document.documentElement.lang = 'en_English';
  expect(valueText(2.5, { decimals: 2 })).toBe('2.50');
  document.documentElement.lang = '';
});

test('labels say what lies at their place, also between two steps', () => {
  expect(new Scale({ min: 0, max: 5 }).labels(5)).toEqual([0, 1.25, 2.5, 3.75, 5]);
  // Labels keep two decimals more than the steps: a third becomes 0.333.
  expect(new Scale({ min: 0, max: 1, increment: 0.1 }).labels(4)).toEqual([0, 0.333, 0.667, 1]);
});

test('a single value is a scale too', () => {
  const scale = new Scale({ min: 3, max: 3 });
  // Both ends are equal, so the divisions fall back to 1 instead of giving NaN.
  expect([scale.fractionOf(3), scale.valueAt(0.5), ...scale.labels(1)]).toEqual([0, 3, 3]);
});
