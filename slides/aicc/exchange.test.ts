import { expect, test } from 'vitest';
import { readProgress } from './exchange';

test.each([
  ['[Core]\r\nLesson_Status=Completed\r\nScore=80\r\n', { isCompleted: true, isOver: true, score: 0.8 }],
  ['[core]\nlesson_status = P, S\nscore = 15,20,10', { isCompleted: true, isOver: true, score: 0.5 }],
  ['lesson_status=F\nscore=40', { isCompleted: false, isOver: true, score: 0.4 }],
  ['lesson_status=incomplete\nscore=', { isCompleted: false, isOver: false, score: 0 }],
  ['error=3\r\nerror_text=Invalid Session ID', { isCompleted: false, isOver: false, score: 0 }],
])('%j is read', (answer, expected) => {
  expect(readProgress(answer)).toEqual(expected);
});
