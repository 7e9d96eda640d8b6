/*
 * Checks where `timeLimit` stops reading a limit as seconds, and which timers give no limit.
 */
import { expect, test } from 'vitest';
import { timeLimit } from './lesson';

// 999 is the largest whole number taken as seconds; 20_000 passes through unchanged.
test.each([
  [{ limit: 30 }, 30_000],
  [{ limit: 999 }, 999_000],
  [{ limit: 20_000 }, 20_000],
  [{ limit: 20_000, isDisabled: true }, undefined],
  [{ limit: -1 }, undefined],
  [{ limit: 0 }, undefined],
  [undefined, undefined],
])('a timer of %o gives the learner %s ms', (timer, milliseconds) => {
  expect(timeLimit({ timer })).toBe(milliseconds);
});
