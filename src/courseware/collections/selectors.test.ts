/*
 * Checks two choices of the collection selectors: which courses the library lists and in what
 * order, and whether a list shows what was loaded or the copies on the device. The first test
 * gives plain inputs to a selector's `resultFunc`, the second reads from a whole state.
 */
import { expect, test } from 'vitest';
import { initialRootState } from '@/app/rootReducer';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { collectionSelectors } from './selectors';
import type { CourseCollection } from './state';

const collection = (title: string, isManual: boolean, ...courses: [title: string, publishedAt: string][]) =>
  ({
    title,
    isManual,
    numberOfCourse: courses.length,
    courses: courses.map(([name, publishedAt]) => ({ title: name, publishedAt })),
  }) as CourseCollection;

/**
 * By date the courses fall in another order than by title, so the two options can't pass for each
 * other.
 */
const collections = [
  collection('First days', true, ['Welcome', '2026-03-02'], ['Allergens', '2026-03-01']),
  collection('Forklift', false, ['Forklift', '2026-02-01']),
];

test.each([
  ['alphabets', false, ['Allergens', 'Forklift', 'Welcome']],
  ['publishDate', false, ['Welcome', 'Allergens', 'Forklift']],
  ['alphabets', true, ['Forklift']],
] as const)('the library by %s, with collections of their own: %s', (option, isShown, titles) => {
  // Where collections are shown, the courses of the manual one are left to it, and only `Forklift`
  // stands for itself.
  const courses = collectionSelectors.getSortedLibraryCourses.resultFunc(collections, option, isShown);
  expect(courses.map(({ title }) => title)).toEqual(titles);
});

// The line is down in all three cases; only `isCutOff` and what had come before differ.
test.each([
  ['stays as it is in a tunnel', false, ['first-days'], ['first-days']],
  ['shows what is on the device where it has not come before', false, [], ['stored']],
  ['shows what is on the device once the line stays away', true, ['first-days'], ['stored']],
])('on phones a list %s', (_, isCutOff, come, shown) => {
  fakeDevice();
  const { config, courseware, offline, ...state } = initialRootState();
  // The stored copy has an id of its own, so the keys tell which of the two sources was read.
  const withIds = (ids: string[]) => Object.fromEntries(ids.map((id) => [id, collection(id, true)]));
  const collectionsShown = collectionSelectors.getCollections({
    ...state,
    config: { ...config, isOnline: false, isCutOff },
    courseware: { ...courseware, collections: { ...courseware.collections, items: withIds(come) } },
    offline: { ...offline, courseware: { ...offline.courseware, collections: withIds(['stored']) } },
  });
  expect(Object.keys(collectionsShown)).toEqual(shown);
});
