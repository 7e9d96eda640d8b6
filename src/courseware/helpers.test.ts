/*
 * Checks the helpers through the object that bundles them: colours and images of styles, then
 * durations as text. The records are cast from the one field under test, so a helper that reads
 * another field finds it undefined here.
 */
import { expect, test } from 'vitest';
import type { CourseCollection } from './collections/state';
import type { Course } from './courses/state';
import { coursewareHelpers } from './helpers';

const { getBrandingStyleObject, getCourseStyleObject, getLessonStyleObject, getCSSProp, formatSeconds } =
  coursewareHelpers;

test('a picture’s address can’t leave its place in the style', () => {
  // The bracket must turn into `%29`: as it stands it would end `url(` early, and `color:red`
  // would become a declaration of its own.
  const brandingImage = 'https://example.com/a b);color:red;(.png';
  expect(getBrandingStyleObject({ brandingImage } as CourseCollection)).toEqual({
    text: 'black',
    background: { image: 'url(https://example.com/a%20b%29;color:red;%28.png)' },
  });
});

test('an item without colours of its own has those of the app', () => {
  const style = getCourseStyleObject({ styleConfiguration: null } as unknown as Course);
  expect(getCSSProp(style, 'text') + getCSSProp(style, 'background')).toBe('color: white;background-color: #46B4E9; ');
  expect(getLessonStyleObject(undefined)).toMatchObject({ text: 'white', background: { color: '#05345c' } });
});

test.each([
  [0, '0:00'],
  [65, '1:05'],
  [600, '10:00'],
  [3605, '1:00:05'],
])('%i seconds read %s', (seconds, text) => {
  expect(formatSeconds(seconds)).toBe(text);
});
