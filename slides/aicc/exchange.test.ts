/*
 * Checks how a service's answer becomes progress and how a session is added to a page's address.
 */
import { expect, test } from 'vitest';
import { addressFor, readProgress } from './exchange';

// Scores list the highest value before the lowest: 15,20,10 gives (15 − 10) / (20 − 10) = 0.5.
test.each([
  ['[Core]\r\nLesson_Status=Completed\r\nScore=80\r\n', { isCompleted: true, isOver: true, score: 0.8 }],
  ['[core]\nlesson_status = P, S\nscore = 15,20,10', { isCompleted: true, isOver: true, score: 0.5 }],
  ['lesson_status=F\nscore=40', { isCompleted: false, isOver: true, score: 0.4 }],
  ['lesson_status=incomplete\nscore=', { isCompleted: false, isOver: false, score: 0 }],
  ['lesson_status=completed\nscore=0,0,0', { isCompleted: true, isOver: true, score: 1 }],
  ['error=3\r\nerror_text=Invalid Session ID', undefined],
])('%j is read', (answer, expected) => {
  expect(readProgress(answer)).toEqual(expected);
});

test('the address of a package stays as it was written', () => {
  // The query isn't parsed and rebuilt, which would turn `%20` into `+`; the fragment stays last.
  expect(addressFor(new URL('https://example.com/p.html?page=a%20b&+#end'), 'one', 'https://example.org/api')).toBe(
    'https://example.com/p.html?page=a%20b&+&AICC_SID=one&AICC_URL=https%3A%2F%2Fexample.org%2Fapi#end',
  );
});
