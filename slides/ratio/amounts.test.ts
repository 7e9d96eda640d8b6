import { expect, test } from 'vitest';
import { Scale } from '../scale';
import { shareOut } from './amounts';

test.each([
  [[60, 25, 25], 0, 100, 1, [60, 20, 20]],
  [[100, 0, 0], 0, 100, 1, [100, 0, 0]],
  [[10, 0, 0], 0, 100, 10, [10, 50, 40]],
  [[0.3, 0.1], 0, 1, 0.1, [0.3, 0.7]],
])(
  '%o, of which number %i was moved, add up to %i in steps of %f: %o',
  (amounts, moved, total, increment, expected) => {
    expect(shareOut(amounts, moved, total, new Scale({ max: total, increment }))).toEqual(expected);
  },
);
