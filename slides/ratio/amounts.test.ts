/*
 * Checks the arithmetic behind the ratio bars: how the others give way when one moves, and which
 * amounts count as right when the steps can't hit the wanted ones.
 */
import { expect, test } from 'vitest';
import { Scale } from '../scale';
import { areNearest, nearestAmounts, shareOut, wantedAmounts } from './amounts';

const inSteps = (increment: number, total = 100) => new Scale({ max: total, increment });

// In the last row, 90 is left for two equal bars. Half of it, 45, snaps to 50 in steps of 10, and
// the last bar takes the remaining 40.
test.each([
  // Bars that the learner hasn't set give way first.
  [[0, 0, 0], { bar: 0, to: 50, set: [] }, 1, [50, 25, 25]],
  [[50, 25, 25], { bar: 1, to: 30, set: [0] }, 1, [50, 30, 20]],
  // Then the one that was set longest ago, and the next one when nothing is left of it.
  [[50, 30, 20], { bar: 0, to: 45, set: [1, 2] }, 1, [45, 35, 20]],
  [[45, 35, 20], { bar: 1, to: 30, set: [2, 0] }, 1, [45, 30, 25]],
  [[50, 30, 20], { bar: 2, to: 80, set: [0, 1] }, 1, [0, 20, 80]],
  [[0, 0, 0], { bar: 0, to: 10, set: [] }, 10, [10, 50, 40]],
])('%j moved by %j in steps of %d is %j', (amounts, move, increment, expected) => {
  expect(shareOut(amounts, move, 100, inSteps(increment))).toEqual(expected);
});

// Ties count as right: 20/80 and 30/70 are both 10 away from 25/75. From 24/76 they are 8 and 12
// away, so just the first is.
test.each([
  [
    [25, 75],
    10,
    [
      [20, 80],
      [30, 70],
    ],
    [[40, 60]],
  ],
  [[24, 76], 10, [[20, 80]], [[30, 70]]],
  [
    [33.33, 33.33, 33.34],
    1,
    [
      [33, 33, 34],
      [34, 33, 33],
    ],
    [[35, 33, 32]],
  ],
  [[50, 30, 20], 1, [[50, 30, 20]], [[50, 31, 19]]],
  // Authors may write parts of any total.
  [[1, 3], 1, [[25, 75]], [[1, 99]]],
])('%j in steps of %d is %j, and not %j', (values, increment, right, wrong) => {
  const wanted = wantedAmounts(values, 100);
  const verdicts = (all: number[][]) => all.map((amounts) => areNearest(amounts, wanted, 100, inSteps(increment)));
  expect(verdicts(right)).toEqual(right.map(() => true));
  expect(verdicts(wrong)).toEqual(wrong.map(() => false));
});

test('the solution of three thirds can be set, and leaves what is right of the answer', () => {
  const wanted = wantedAmounts([1, 1, 1], 100);
  // Snapping gives 33 three times, 1 short. Giving it to the last bar keeps the learner's 34.
  expect(nearestAmounts(wanted, 100, inSteps(1), [46, 20, 34])).toEqual([33, 33, 34]);
});
