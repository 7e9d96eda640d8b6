/*
 * Dispatches search actions to a learner's store and checks the resulting state and the calls to a
 * fake navigate. The workflows run for real, including their pause before filtering.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startLearner, stayAt } from '@/app/testing';
import { lessonActions } from '@/courseware/lessons/actions';
import { searchActions } from '@/courseware/search/actions';
import type { SearchCatalogItem } from '@/courseware/search/state';

const navigate = vi.fn();
// Calls left from an earlier test would satisfy the expectations on navigate.
beforeEach(() => {
  navigate.mockClear();
  stayAt('search', { navigate });
});

const item = (type: string, id: string, metadata = {}) => ({ type, id, title: id, metadata }) as SearchCatalogItem;

test('a term that was typed before the catalogue had come is looked for once it is there', async () => {
  const { dispatch, getState, until } = startLearner();
  dispatch(searchActions.setIsOpen(true));
  dispatch(searchActions.setSearchTerm('forklift'));
  // This first filtering comes from the typing pause and finds nothing, as no catalogue has been
  // fetched. The second follows the fetch, without the term being typed again.
  await until('FILTER_ITEMS');
  expect(getState().search.filteredItems).toEqual([]);
  dispatch(searchActions.fetchSearchCatalog());
  await until('FILTER_ITEMS');
  expect(getState().search.filteredItems[0]).toMatchObject({ type: 'Course', id: 'forklift' });
});

test.each([
  [item('Playlist', 'first-month'), ['playlist', { id: 'first-month' }]],
  [item('Lesson', 'first-day'), ['lesson', { id: 'first-day' }]],
  [item('Lesson', 'gone'), ['lesson', { id: 'gone' }]],
  [
    item('BriefcaseDocument', 'house-rules', { courseId: 'welcome' }),
    ['briefcaseDocument', { id: 'welcome', documentId: 'house-rules' }],
  ],
])('what was found opens on its own screen: %o', async (found, route) => {
  const { dispatch, getState } = startLearner();
  dispatch(searchActions.selectSearchItem(found));
  await vi.waitFor(() => expect(navigate).toHaveBeenCalledWith(...route));
  expect(getState().search).toMatchObject({ recentSearchesTerms: [found.title], lastSearchItemSelected: found });
});

test('what was found opens also while it is still on its way', async () => {
  const { dispatch } = startLearner();
  // A request that never settles shows that the wait for it is limited: the screen must open
  // within the simulated second.
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  vi.useFakeTimers();
  dispatch(searchActions.selectSearchItem(item('Lesson', 'first-day')));
  expect(navigate).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  vi.useRealTimers();
  expect(navigate).toHaveBeenCalledWith('lesson', { id: 'first-day' });
});

test('the last five terms outlast the search, which ends when a lesson opens', () => {
  const { dispatch, getState } = startLearner();
  dispatch(searchActions.setIsOpen(true));
  // The blank term is not kept, and the second "a" does not move to the front: after "e" the list
  // is e, d, c, b, a, so "f" pushes "a" out.
  for (const term of ['a', 'b', ' ', 'c', 'a', 'd', 'e', 'f']) dispatch(searchActions.addRecentSearchTerm(term));
  dispatch(searchActions.setSearchTerm('f'));
  dispatch(lessonActions.openLesson('first-day', 0, undefined, 'mobile'));
  expect(getState().search).toMatchObject({
    isOpen: false,
    searchTerm: '',
    recentSearchesTerms: ['f', 'e', 'd', 'c', 'b'],
  });
});
