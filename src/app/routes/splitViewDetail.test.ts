/*
 * Checks which route is offered for the detail pane when another opens in the main one. The helper
 * builds a state, runs the watchers against a stubbed __router, sends mainNavigate and returns the
 * name and params of the offer, or undefined if there was none.
 */
import { expect, test, vi } from 'vitest';
import { splitViewLayoutActions } from '@/core/router/actions';
import type { RouteMatch, RouteName } from '@/core/router/routes';
import { startWatchers } from '@/core/testing/startWatchers';
import { loadLateFeatures } from '../loadFeatures';
import { initialRootState } from '../rootReducer';
import { splitViewDetailWatchers } from './splitViewDetail';

await loadLateFeatures();

/**
 * As text the first timestamp looks later, but it is 07:00 UTC against 08:00 UTC for the second.
 * The row that expects 'newer' therefore holds only if moments in time are compared.
 */
const posts = {
  written: [],
  reading: { nextPage: 2, count: 2 },
  items: [
    { id: 'older', timestamp: '2026-01-01T09:00:00+02:00' },
    { id: 'newer', timestamp: '2026-01-01T08:00:00Z' },
  ],
};

function open(
  route: RouteName,
  { discussionPost = '', detail }: { discussionPost?: string; detail?: RouteMatch } = {},
) {
  const offerDetail = vi.fn<(offered: RouteMatch) => void>();
  // Any detail that is passed in makes hasChosenDetail true, which stops the saga at its first
  // check.
  vi.stubGlobal('__router', { offerDetail, hasChosenDetail: () => Boolean(detail) });
  const initial = initialRootState();
  const { courseware } = initial;
  const lessonSummaries = [
    { lessonId: '40', lessonType: 'Lesson' },
    { lessonId: '41', lessonType: 'Discussion' },
  ];
  // The remembered discussion 41 and course 6 each come second in their list, so simply taking the
  // first item would not pass.
  const state = {
    ...initial,
    navigation: { ...initial.navigation, discussionId: '41', postId: discussionPost, course: { id: '6', from: {} } },
    courseware: {
      ...courseware,
      courses: { ...courseware.courses, courses: { 5: { lessonSummaries } } },
      collections: { ...courseware.collections, items: { 5: { courses: [{ courseId: '4' }, { courseId: '6' }] } } },
      discussions: { ...courseware.discussions, posts: { 5: posts } },
    },
  };
  startWatchers(splitViewDetailWatchers, { getState: () => state })(
    splitViewLayoutActions.mainNavigate(route, { id: '5' }),
  );
  // Read straight after the action is sent, so the offer must be made without waiting. Without a
  // call the empty list leaves offered undefined.
  const [offered] = offerDetail.mock.calls[0] ?? [];
  return offered && [offered.routeName, offered.params];
}

test.each<[RouteName, Parameters<typeof open>[1], unknown]>([
  ['course', {}, ['discussion', { id: '41', query: {} }]],
  ['courseCollection', {}, ['course', { id: '6', query: { collectionId: '5' } }]],
  ['discussion', {}, ['thread', { discussionId: '5', postId: 'newer' }]],
  ['discussion', { discussionPost: 'read' }, ['thread', { discussionId: '5', postId: 'read' }]],
  ['assignment', {}, undefined],
  ['observation', {}, undefined],
  ['home', {}, undefined],
])('beside %s with %j stands %j', (route, given, detail) => {
  expect(open(route, given)).toEqual(detail);
});

test('what the learner has chosen stays', () => {
  expect(open('course', { detail: { routeName: 'lesson', params: { id: '40' } } })).toBeUndefined();
});
