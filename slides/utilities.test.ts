/*
 * Checks the search for a lesson and the escaping of a text for a regular expression.
 */
import { expect, test } from 'vitest';
import { escapeRegExp, findLessonInCourses } from './utilities';

test('a lesson is found in the first course that holds it', () => {
  const courses = [{}, { lessons: [{ id: 'a' }, { id: 'b' }] }, { lessons: [{ id: 'b' }] }];
  expect(findLessonInCourses(courses, 'b')).toEqual({ lesson: { id: 'b' }, courseIndex: 1, lessonIndex: 1 });
  // A miss has the indexes 0 and 0 too, so only the undefined lesson tells it from a hit.
  expect(findLessonInCourses(courses, 'c')).toEqual({ lesson: undefined, courseIndex: 0, lessonIndex: 0 });
});

test('an escaped text matches itself', () => {
  const text = 'a-b [c] {d} (e) * + ? . , \\ ^ $ | # f';
  expect(new RegExp(`^${escapeRegExp(text)}$`).test(text)).toBe(true);
});
