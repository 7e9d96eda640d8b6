/*
 * Checks where "back" leads, with a store made from the app's initial state and a few items put
 * in. Each row names a route, its params, a state and the parent that getParentRoute should find,
 * or undefined where there is none.
 */
import { expect, test } from 'vitest';
import type { RouteMatch, RouteName, RouteParams } from '@/core/router/routes';
import type { SearchItemType } from '@/courseware/search/state';
import { loadLateFeatures } from '../loadFeatures';
import { initialRootState } from '../rootReducer';
import { getParentRoute } from './parents';

// Has to finish first: the records of learner routes, and with them their parents, come with the
// features.
await loadLateFeatures();

const initial = initialRootState();

/**
 * Course 12 was opened from playlist 7, so course 13 has no known list and leads home. Discussion
 * 5 belongs to course 13, and discussion 6 is not held. Giving a selected item also opens the
 * search.
 */
const state = (selected?: { id: string; type: SearchItemType }, newNavbarEnabled = false) => ({
  ...initial,
  navigation: { ...initial.navigation, route: 'course' as const, course: { id: '12', from: { playlistId: '7' } } },
  search: { ...initial.search, isOpen: Boolean(selected), lastSearchItemSelected: selected },
  courseware: {
    ...initial.courseware,
    discussions: { ...initial.courseware.discussions, discussions: { 5: { courseId: '13' } } },
  },
  user: { ...initial.user, ks: { ...initial.user.ks, newNavbarEnabled } },
});

/**
 * Matches the rows' course in both id and type, as isOpenedFromSearch requires. The navbar setting
 * then decides between search and home.
 */
const found = { id: '12', type: 'Course' as const };

test.each<[string, RouteName, RouteParams, object, RouteMatch | undefined]>([
  [
    'the list that the course was opened from',
    'course',
    { id: '12' },
    state(),
    { routeName: 'playlist', params: { id: '7' } },
  ],
  ['home, for a course from elsewhere', 'course', { id: '13' }, state(), { routeName: 'home', params: {} }],
  ['the open search', 'course', { id: '12' }, state(found, true), { routeName: 'search', params: {} }],
  ['home, where the search is', 'course', { id: '12' }, state(found), { routeName: 'home', params: {} }],
  [
    'the course of a document, as it was opened',
    'briefcaseDocument',
    { id: '12', documentId: '3' },
    state(),
    { routeName: 'course', params: { id: '12', query: { playlistId: '7' } } },
  ],
  [
    'the course of an item',
    'discussion',
    { id: '5' },
    state(),
    { routeName: 'course', params: { id: '13', query: {} } },
  ],
  ['nothing, for an item that the store does not hold', 'discussion', { id: '6' }, state(), undefined],
  ['nothing, for what has a menu item', 'performance', {}, state(), undefined],
])('back leads to %s', (_, routeName, params, store, parent) => {
  expect(getParentRoute({ routeName, params } as RouteMatch, store as never)).toEqual(parent);
});
