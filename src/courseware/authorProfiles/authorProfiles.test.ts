/*
 * Runs the profile loads through a learner's store and looks at the requests and the state that
 * result. Covered are the batches, the authors that follow a load of library courses, and the
 * undoing of a failed save. The last test checks how a website's address is shortened.
 */
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { libraryCourses } from '../../../backend/organisation/library';
import { contentLibraryActions } from '../contentLibrary/actions';
import { authorProfileActions } from './actions';
import { authorProfileHelpers } from './helpers';

test('authors are asked for once, twenty at a time', async () => {
  const { dispatch, getState, until, requests } = startLearner('noa@example.com');
  const ids = Array.from({ length: 43 }, (_, index) => `author-${index}`);
  // Of these 48 entries, the repeated "restwell", the empty text and the undefined fall away. That
  // leaves 45 ids, hence batches of 20, 20 and 5.
  dispatch(authorProfileActions.fetchAuthorProfiles(['restwell', '', 'restwell', undefined, 'havn', ...ids]));
  // Each id adds one `ids=` to the path, so the pieces less one are the ids in that request.
  await vi.waitFor(() => expect(requests.map((path) => path.split('ids=').length - 1)).toEqual([20, 20, 5]));
  await until('FETCH_AUTHOR_PROFILES_SUCCESS');
  expect(getState().authorProfile.authorProfiles.restwell?.socialMedia).toEqual({
    linkedin: 'https://linkedin.example/restwell',
    facebook: 'https://facebook.example/restwell',
    twitter: '',
    instagram: 'https://instagram.example/restwell',
    youtube: '',
  });
  // "havn" came with the first batch and "" is never asked for, so no request follows. The saga
  // reports success all the same, which lets the loading flag fall.
  dispatch(authorProfileActions.fetchAuthorProfiles(['havn', '']));
  expect(requests).toHaveLength(3);
  expect(getState().authorProfile.fetchAuthorProfileLoading).toBe(false);
});

test.each([
  ['sections of the library', contentLibraryActions.fetchSections(1)],
  ['courses that were searched for', contentLibraryActions.fetchCourses({ page: 1, pageSize: 25 })],
  ['a course of its own', contentLibraryActions.fetchCourseItem(libraryCourses[0]?.id ?? '')],
])('%s: who made them comes, too', async (_, load) => {
  const { dispatch, getState, until } = startLearner('noa@example.com');
  dispatch(load);
  // Nobody asks for the authors here: the watchers do so when the courses arrive.
  await until('FETCH_AUTHOR_PROFILES_SUCCESS');
  expect(Object.keys(getState().authorProfile.authorProfiles)).not.toEqual([]);
});

test('a profile that could not be saved is as it was', async () => {
  const { dispatch, getState, until } = startLearner('noa@example.com');
  dispatch(authorProfileActions.fetchAuthorProfile());
  await until('FETCH_AUTHOR_PROFILE_SUCCESS');
  const before = getState().authorProfile.profile;
  dispatch(authorProfileActions.saveAuthorProfile({ id: 'nobody', overview: 'New' }));
  // The change shows before the back end has answered.
  expect(getState().authorProfile.profile).toMatchObject({ overview: 'New', companyName: before.companyName });
  await until('SAVE_AUTHOR_PROFILE_FAILURE');
  // The id "nobody" was merged in with the overview, so this checks that both are undone.
  expect(getState().authorProfile.profile).toEqual(before);
});

test.each([
  ['https://www.a.example/x', 'a.example/x'],
  ['http://www.a.example', 'a.example'],
  ['https://shop.example', 'https://shop.example'],
  ['www.a.example', 'www.a.example'],
])('the address %s reads %s', (address, shown) => {
  expect(authorProfileHelpers.stripWebsitePrefix(address)).toBe(shown);
});
