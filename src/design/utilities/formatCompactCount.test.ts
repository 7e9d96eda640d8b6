/*
 * Checks the short form of counts around 1000, with a missing and a negative one.
 */
import { expect, test } from 'vitest';
import { formatCompactCount } from './formatCompactCount';

test.each([
  [undefined, '0'],
  [999, '999'],
  [1000, '1k'],
  [2540, '2.5k'],
  [-1500, '1.5k'],
])('%s reads %s', (count, text) => {
  expect(formatCompactCount(count)).toBe(text);
});
