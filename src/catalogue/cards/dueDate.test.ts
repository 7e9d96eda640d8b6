/*
 * Checks both limits of a due date, with a day on either side of each.
 */
import { expect, test } from 'vitest';
import { isDueSoon, isOverdue } from './dueDate';

test.each([
  ['2026-03-20', false, false],
  ['2026-03-16T00:00:00Z', false, false],
  ['2026-03-15T23:59:59Z', true, false],
  ['2026-03-02', true, false],
  ['2026-03-01T00:00:00Z', true, true],
  [undefined, false, false],
])('on 2 March, what is due on %s is due soon: %s, overdue: %s', (date, soon, overdue) => {
  // Months count from 0, so this is one second into 2 March, local time.
  const now = new Date(2026, 2, 2, 0, 0, 1).getTime();
  expect([isDueSoon(date, now), isOverdue(date, now)]).toEqual([soon, overdue]);
});
