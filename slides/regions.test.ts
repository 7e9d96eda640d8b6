/*
 * Holds zoomTo to its exact CSS text, from no enlargement up to the limit of 3.
 */
import { expect, test } from 'vitest';
import { zoomTo } from './regions';

// The corner's middle is at y 0.75 and its scale 2: 0.5 - 0.75 * 2 gives -100%.
test.each([
  ['the whole picture', { xMin: 0, xMax: 1, yMin: 0, yMax: 1 }, 'translate(0%, 0%) scale(1)'],
  ['the middle', { xMin: 0.25, xMax: 0.75, yMin: 0.25, yMax: 0.75 }, 'translate(-50%, -50%) scale(2)'],
  [
    'a corner, beyond which there is nothing',
    { xMin: 0, xMax: 0.5, yMin: 0.5, yMax: 1 },
    'translate(0%, -100%) scale(2)',
  ],
  ['a point', { xMin: 0.5, xMax: 0.5, yMin: 0, yMax: 0 }, 'translate(-100%, 0%) scale(3)'],
])('a picture shows %s', (_, region, expected) => {
  expect(zoomTo(region)).toBe(expected);
});
