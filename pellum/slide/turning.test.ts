/*
 * Checks how pointer places around a dial become fractions of its scale. A 100 by 100 dial has its
 * centre at 50, 50, so 100, 50 is a quarter turn.
 */
import { expect, test } from 'vitest';
import type { Stage } from './drag';
import { stubBrowser } from './testing';
import { followTurns } from './turning';

/**
 * The stage's `onEvent` does nothing, so no press resets the last fraction: the places of one case
 * count as one unbroken turn, and their order matters. From 0.75, the place 60, 0 would give 0.03;
 * a jump over 0.5 rounds the last value to 1 instead.
 */
const fractions = (places: [number, number][], settings = {}) => {
  stubBrowser();
  const element = document.createElement('div');
  element.innerHTML = '<div class="dial" data-box="0 0 100 100"></div>';
  const fractionAt = followTurns({ element, onEvent: () => {} } as unknown as Stage, { dial: '.dial', ...settings });
  return places.map(([x, y]) => Number(fractionAt(x, y).toFixed(2)));
};

test.each<[string, [number, number][], object, number[]]>([
  [
    'counts with the clock and stops at its end',
    [
      [100, 50],
      [50, 100],
      [0, 50],
      [60, 0],
    ],
    {},
    [0.25, 0.5, 0.75, 1],
  ],
  [
    'stops at its beginning',
    [
      [100, 50],
      [40, 0],
    ],
    {},
    [0.25, 0],
  ],
  ['can be mirrored', [[100, 50]], { isMirrored: true }, [0.75]],
  [
    'may end before the top',
    [
      [50, 100],
      [0, 50],
    ],
    { reach: 0.75 },
    [0.67, 1],
  ],
])('a dial %s', (_, places, settings, expected) => {
  expect(fractions(places, settings)).toEqual(expected);
});
