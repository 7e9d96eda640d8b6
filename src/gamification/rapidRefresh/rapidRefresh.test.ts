/*
 * Tests the quizzes mostly through a real store: opening one whose lock is unknown, withholding
 * played sessions, completing an attempt and keeping items after a failed load. The points are
 * checked by calling their function directly. Replies are put into the store as success or failure
 * actions, and where the network matters, fetch is stubbed.
 */
import type { Slide } from '@slides/lesson';
import type { PlayerInteraction } from '@slides/messages';
import { expect, test, vi } from 'vitest';
import { startLearner, stayAt } from '@/app/testing';
import { __store } from '@/core/store/createAppStore';
import { leaveUncounted } from '@/core/testing/leaveUncounted';
import { rapidRefreshActions } from './actions';
import { countPoints } from './points';
import { RapidRefreshAttempt } from './RapidRefreshAttempt';
import { rapidRefreshSelectors } from './selectors';
import type { RapidRefreshItem } from './state';

/**
 * Holds just the fields these tests read; the cast covers the rest. The session is 1, which the
 * calls below have to match.
 */
const quiz = (courseId: string, ...titles: string[]) =>
  ({ courseId, currentSession: 1, prerequisites: titles.map((title) => ({ title })) }) as RapidRefreshItem;

test.each<[string, RapidRefreshItem, number, string[], string]>([
  ['opens when its course is open after all', quiz('service'), 200, ['rapidRefresh'], ''],
  ['says what it needs', quiz('till', 'Serving customers'), 200, [], 'Serving customers'],
  ['says nothing where it has nothing to name', quiz('till'), 200, [], ''],
  ['says that nobody knows', quiz('service', 'Welcome'), 503, [], 'Network error'],
])('a quiz whose lock is not known yet %s', async (_, item, status, opened, said) => {
  const navigate = vi.fn();
  stayAt('home', { navigate });
  const { dispatch, getState, until } = startLearner();
  // Kept before the stub takes its place, or the stub would call itself for status 200.
  const answer = globalThis.fetch;
  vi.stubGlobal('fetch', (url: string, init: RequestInit) =>
    status === 200 ? answer(url, init) : Promise.resolve(new Response('{}', { status })),
  );
  dispatch(rapidRefreshActions.fetchRapidRefreshListSuccess({}, { items: [item], totalCount: 1 }));
  dispatch(rapidRefreshActions.didOpenRapidRefresh(item.courseId, 1));
  // The lock is decided by the progress of the courses, so nothing can be expected before that
  // load has ended either way.
  await until(`FETCH_COURSES_PROGRESS_${status === 200 ? 'SUCCESS' : 'FAILURE'}`);
  expect(navigate.mock.calls.map(([routeName]) => routeName)).toEqual(opened);
  const { lockedDialog, toast } = getState();
  // Every text contains the empty string, so the rows that say nothing prove nothing here. For
  // them the next line counts.
  expect(lockedDialog.isOpen ? lockedDialog.contentText : toast.text).toContain(said);
  expect(lockedDialog.isOpen || toast.show).toBe(said !== '');
});

test('a session that was played is not offered again before the back end has counted it', () => {
  // The value is a string on purpose, while currentSession is a number.
  const event = { type: 'event', name: 'rapid-refresh-session-completed', value: '1', local: { courseId: 'service' } };
  leaveUncounted([event]).accept();
  // Making the success action is enough, as the list is filtered while its payload is built.
  const read = (...items: RapidRefreshItem[]) =>
    rapidRefreshActions.fetchRapidRefreshListSuccess({}, { items, totalCount: items.length }).payload;
  const next = { ...quiz('service'), currentSession: 2 };
  // The three reads depend on their order, because they share one queue. Here session 1 is
  // withheld and the total falls from 2 to 1.
  expect(read(quiz('service'), quiz('till'))).toEqual({ items: [quiz('till')], totalCount: 1 });
  // Session 2 was not played, so it stays. As session 1 is absent from this reply, its event is
  // now taken as counted.
  expect(read(next).items).toEqual([next]);
  // The quiz begins anew.
  expect(read(quiz('service')).items).toEqual([quiz('service')]);
});

test.each([
  ['stays open before its last answer', ['1'], false],
  ['is completed after it', ['1', '2'], true],
])('a session that is left %s', (_, answered, isCompleted) => {
  const learner = startLearner();
  // The attempt isn't handed a store, so the shared one is given the learner's functions.
  Object.assign(__store, learner);
  // The exit slide is never answered, and the second row shows that the session is complete
  // without it.
  const slides = ['1', '2', 'end'].map((id): Slide => ({ id, type: id === 'end' ? 'exit' : 'chat', data: {} }));
  const attempt = new RapidRefreshAttempt('service', 1, slides);
  for (const id of answered) attempt.recordInteraction({ id, slide_id: id, correct: true } as PlayerInteraction);
  attempt.finishAttempt();
  expect(learner.actions.some(({ type }) => type === 'COMPLETE_RAPID_REFRESH')).toBe(isCompleted);
});

// Ten of the twenty seconds leave half of the speed points, 100 + 50. After a minute the share
// would be 1 - 3 = -2, which is cut to 0 and leaves 100.
test.each([
  ['at once', { correct: true, duration: 0 }, 200],
  ['after ten seconds', { correct: true, duration: 10_000 }, 150],
  ['after a minute', { correct: true, duration: 60_000 }, 100],
  ['in a time that was not measured', { correct: true, duration: -1 }, 100],
  ['wrong', { correct: false, duration: 0 }, 0],
])('an answer %s has its points', (_, answer, points) => {
  // The same answer twice shows that the points add up over a session.
  expect(countPoints([answer, answer])).toBe(2 * points);
});

test.each([
  ['stays when a reply is lost', [quiz('service')], undefined],
  ['says so when it never came', [], 'NullResponse'],
])('a quiz %s', (_, items, code) => {
  const { dispatch, getState } = startLearner();
  dispatch(rapidRefreshActions.fetchRapidRefreshListSuccess({}, { items, totalCount: items.length }));
  // Follows a success, so the first row has an item to keep. In the second the list is empty, and
  // the error comes through.
  dispatch(rapidRefreshActions.fetchRapidRefreshListFailure({}));
  expect(rapidRefreshSelectors.getRapidRefreshErrorCode(getState(), 'service', 1)).toBe(code);
});
