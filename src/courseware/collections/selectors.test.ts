import { expect, test } from 'vitest';
import { collectionSelectors } from './selectors';
import type { CourseCollection } from './state';

const collection = (title: string, isManual: boolean, ...courses: [title: string, publishedAt: string][]) =>
  ({
    title,
    isManual,
    numberOfCourse: courses.length,
    courses: courses.map(([name, publishedAt]) => ({ title: name, publishedAt })),
  }) as CourseCollection;

const collections = [
  collection('First days', true, ['Welcome', '2026-03-02'], ['Allergens', '2026-03-01']),
  collection('Forklift', false, ['Forklift', '2026-02-01']),
];

test.each([
  ['alphabets', false, ['Allergens', 'Forklift', 'Welcome']],
  ['publishDate', false, ['Welcome', 'Allergens', 'Forklift']],
  ['alphabets', true, ['Forklift']],
] as const)('the library by %s, with collections of their own: %s', (option, isShown, titles) => {
  const courses = collectionSelectors.getSortedLibraryCourses.resultFunc(collections, option, isShown);
  expect(courses.map(({ title }) => title)).toEqual(titles);
});
