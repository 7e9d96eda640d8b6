/*
 * Checks what successive replies leave in the state, by folding success actions through the
 * reducer without a store or a request.
 */
import { expect, test } from 'vitest';
import { type CollectionsQuery, collectionActions } from './actions';
import { collectionsReducer } from './reducer';
import { type CourseCollection, initialCollectionsState } from './state';

/**
 * The total is given apart from the ids, so that a reply can announce more collections than it
 * brings.
 */
const reply = (options: CollectionsQuery, totalCount: number, ...ids: string[]) =>
  collectionActions.fetchCollectionsSuccess(
    { options },
    { items: ids.map((id) => ({ id }) as CourseCollection), totalCount, totalCourses: 0 },
  );
const after = (...replies: ReturnType<typeof reply>[]) => replies.reduce(collectionsReducer, initialCollectionsState);

test('the whole list takes away what the learner no longer has, a part of it nothing', () => {
  const all = reply({ page: 1 }, 2, 'a', 'b');
  expect(Object.keys(after(all, reply({ page: 1 }, 1, 'b')).items)).toEqual(['b']);
  expect(Object.keys(after(all, reply({ page: 1 }, 3, 'b'), reply({ ids: ['c'] }, 1, 'c')).items)).toEqual([
    ...['a', 'b', 'c'],
  ]);
  // Page 1 lists 2 of 3, so `a` stays for the moment; page 2 makes it 3 of 3, and `a` goes.
  const inPages = [reply({ page: 1 }, 3, 'b', 'c'), reply({ page: 2 }, 3, 'd')];
  expect(Object.keys(after(all, ...inPages).items)).toEqual(['b', 'c', 'd']);
});

test('a collection that is gone has failed to load', () => {
  expect(after(reply({ ids: ['gone'] }, 0))).toMatchObject({
    fetchCollectionsErrorCode: 'NotSpecified',
    failedCollectionId: 'gone',
  });
});
