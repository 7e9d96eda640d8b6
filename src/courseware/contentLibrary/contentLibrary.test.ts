/*
 * Checks what the content library holds after replies that repeat, come late, are empty or fail.
 * Most tests start a learner's store, dispatch an action and wait with `until` for the one that
 * ends the load, since the state changes only then. Two tests call the reducer directly, where the
 * order or the content of the actions is all that matters.
 */
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { collectionActions } from '../collections/actions';
import { contentLibraryActions } from './actions';
import { contentLibraryReducer } from './reducer';
import { contentLibraryLookup } from './selectors';

const onTheirOwn = () => startLearner('noa@example.com');

test('a page that comes twice is held once, and a section grows where it stands', async () => {
  const { dispatch, getState, until } = onTheirOwn();
  const count = () => getState().contentLibrary.sections.items.length;
  // The page asked for and the sections held after it. With 5 to a page, 12 sections fill two
  // pages and leave 2 for the third; page 2 asked for again adds none.
  for (const [page, held] of [
    [1, 5],
    [2, 10],
    [2, 10],
    [3, 12],
  ] as const) {
    dispatch(contentLibraryActions.fetchSections(page));
    await until('CONTENT_LIBRARY_FETCH_SECTIONS_SUCCESS');
    expect(count()).toBe(held);
  }
  // Page 2 of the courses has to join those that came with the list of sections.
  dispatch(contentLibraryActions.fetchSection('popular-this-month', 2));
  await until('CONTENT_LIBRARY_FETCH_SECTION_SUCCESS');
  // The section is read from the first place in the list, which it has to keep; the default steps
  // in only if the list is empty.
  const [{ courses } = contentLibraryLookup.getSection('')(getState())] = getState().contentLibrary.sections.items;
  expect(courses.items).toHaveLength(courses.totalCount);
  // The right length could still hide one course held twice and another one lacking, so the
  // different ids are counted too.
  expect(new Set(courses.items.map(({ id }) => id)).size).toBe(courses.totalCount);
});

test('a section that was opened by its address does not pass for the library', async () => {
  const { dispatch, getState, until } = onTheirOwn();
  dispatch(contentLibraryActions.fetchSection('outdoors', 1));
  await until('CONTENT_LIBRARY_FETCH_SECTION_SUCCESS');
  // The section can be found by its id, while `hasSections` goes on saying that the list hasn't
  // come.
  expect(contentLibraryLookup.findSection('outdoors')(getState())?.courses.items).toHaveLength(2);
  expect(contentLibraryLookup.hasSections(getState())).toBe(false);
});

test('a section without courses leaves the others standing', async () => {
  const { dispatch, getState, until } = onTheirOwn();
  // `withCourses` turns this `null` into an empty list before the reducer gets the reply.
  const items = [{ id: 'empty', name: 'Empty', courses: null }];
  vi.stubGlobal('fetch', async () => Response.json({ items, totalCount: 1 }));
  dispatch(contentLibraryActions.fetchSections(1));
  await until('CONTENT_LIBRARY_FETCH_SECTIONS_SUCCESS');
  expect(contentLibraryLookup.getSection('empty')(getState()).courses.items).toEqual([]);
});

test('the answer to what was typed before does not replace the last one', () => {
  const answer = (searchTerm: string, id: string) =>
    contentLibraryActions.fetchCoursesSuccess({ page: 1, pageSize: 25, searchTerm }, {
      items: [{ id }],
      totalCount: 1,
    } as never);
  // The answer for `ca` comes last, but the search already stands at `calm`, so `inbox` stays and
  // `cash` is dropped. The reducer begins with its own initial state, as it is given undefined.
  const state = [contentLibraryActions.setSearch('calm'), answer('calm', 'inbox'), answer('ca', 'cash')].reduce(
    contentLibraryReducer,
    undefined as never,
  );
  expect(state.courseSearchResults).toMatchObject({ items: [{ id: 'inbox' }], searchTerm: 'calm' });
});

test('an empty answer is no course', async () => {
  const { dispatch, getState, until } = onTheirOwn();
  // A bare `Response` has status 200 and no body, so it isn't the status that makes this load
  // fail.
  vi.stubGlobal('fetch', async () => new Response());
  dispatch(contentLibraryActions.fetchCourseItem('nowhere'));
  await until('CONTENT_LIBRARY_FETCH_COURSE_ITEM_FAILURE');
  // The load has to be over and to leave a message, whatever its wording.
  expect(getState().contentLibrary).toMatchObject({ loading: false, error: expect.stringMatching(/./) });
});

test('a failure without a reply has words too', () => {
  // The action is made without a payload, so the words can't come from the back end.
  const state = contentLibraryReducer(undefined, contentLibraryActions.fetchCourseItemFailure({ courseId: 'a' }));
  expect(state.error).not.toBe('');
});

test('a course that was added is there, and gone once it is reported', async () => {
  const { dispatch, getState, until, requests } = onTheirOwn();
  const held = () => Object.keys(getState().courseware.collections.items);
  dispatch(contentLibraryActions.addCoursesToLibrary(['a-calm-inbox', 'knife-skills']));
  await until('CONTENT_LIBRARY_ADD_COURSES_TO_LIBRARY_SUCCESS');
  // What is held is read from the collections, so they are loaded after the courses have been
  // added.
  dispatch(collectionActions.fetchCollections({ page: 1 }));
  await until('FETCH_COLLECTIONS_SUCCESS');
  expect(held()).toEqual(['a-calm-inbox', 'knife-skills']);

  // With `true` the course is removed as well as reported, so the test waits for the removal to
  // succeed, not the report.
  dispatch(contentLibraryActions.flagCourseFromLibrary('a-calm-inbox', true));
  await until('CONTENT_LIBRARY_REMOVE_COURSES_FROM_LIBRARY_SUCCESS');
  // The reported course was the only one in its collection, so the whole collection goes and the
  // other stays.
  expect(held()).toEqual(['knife-skills']);
  expect(requests).toContain('/api/courses/a-calm-inbox/flag');
});
