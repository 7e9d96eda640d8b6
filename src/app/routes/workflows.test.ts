/*
 * Feeds single actions to the navigation watchers and checks where they send the learner and what
 * they dispatch. The router is a stub whose answers come from variables that a test may change
 * midway, and timers are fake, so delays pass only when a test advances them. Dispatched actions
 * are collected but never reduced: the state stays as `tell` built it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { navigationActions as did } from '@/core/router/actions';
import type { RouteMatch } from '@/core/router/routes';
import type { Action } from '@/core/store/actions';
import { startWatchers } from '@/core/testing/startWatchers';
import { loadLateFeatures } from '../loadFeatures';
import { initialRootState } from '../rootReducer';
import { navigationWatchers } from './workflows';

// The record of `profile` comes with the late features, and cases below navigate there.
await loadLateFeatures();

type Learner = { id?: string; tokens?: object[]; invitationStatus?: string; ks?: object };

const token = { type: 'CampusToken', value: 'abc', expiresAt: '2099-01-01T00:00:00.000Z' };
const member: Learner = { id: 'ada', tokens: [token] };

let main: RouteMatch;
let dispatched: Action[];
let canGoBack: boolean;
const navigate = vi.fn();
const goBack = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  navigate.mockReset();
  main = { routeName: 'home', params: {} };
  dispatched = [];
  canGoBack = true;
  vi.stubGlobal('__router', {
    navigate,
    // Reads `main` at each call, so a test that assigns another route moves the learner without a
    // new stub.
    getMain: () => main,
    isShown: () => true,
    // Routes other than these two take the path in `arrangePanes` that waits and then may clear
    // the detail.
    isSplitViewLayout: (name: string) => name === 'observationFeedback' || name === 'lesson',
    findMatch: () => undefined,
    findOwner: () => undefined,
    getHistory: () => ({ goBack, canGoBack: () => canGoBack }),
  });
});

/**
 * Starts new watchers for each action, and with them an empty set of visits: nothing carries over
 * from one call to the next except the stubs, the storage and `dispatched`. `ks` is merged on its
 * own, so that a learner who overrides `hasAccess` keeps the other defaults in it.
 */
function tell(action: Action, learner: Learner = member): void {
  const state = initialRootState();
  const user = { ...state.user, ...learner, ks: { ...state.user.ks, ...learner.ks } };
  const surroundings = { dispatch: (sent: Action) => dispatched.push(sent), getState: () => ({ ...state, user }) };
  startWatchers(navigationWatchers, surroundings)(action);
}

const types = () => dispatched.map(({ type }) => type);

// Label, learner, route and expected destination, where undefined means that the learner may stay.
// A signed-out learner at course 5 passes the questions about verification and access, fails the
// one about login, and so is sent to `login`.
test.each<[string, Learner, Parameters<typeof did.didNavigateRoute>, string | undefined]>([
  ['signed out', {}, ['course', { id: '5' }], 'login'],
  ['signed out', {}, ['signup', {}], undefined],
  ['signed out, once refused as unverified', { invitationStatus: 'pending' }, ['login', {}], undefined],
  ['unverified', { ...member, invitationStatus: 'pending' }, ['login', {}], 'userNotVerified'],
  [
    'unverified and without access',
    { ...member, invitationStatus: 'pending', ks: { hasAccess: false } },
    ['userNotVerified', {}],
    undefined,
  ],
  ['without access', { ...member, ks: { hasAccess: false } }, ['course', { id: '5' }], 'home'],
  ['without access', { ...member, ks: { hasAccess: false } }, ['profile', {}], undefined],
  ['signed in', member, ['login', {}], 'home'],
  ['signed in', member, ['userNotVerified', {}], 'home'],
])('a learner who is %s', (_, learner, change, destination) => {
  tell(did.didNavigateRoute(...change), learner);
  // Nothing is awaited, since a refusal comes before the first delay. The `true` replaces the
  // refused address in the history, and comparing the whole list of calls also rules out a second
  // navigation.
  expect(navigate.mock.calls).toEqual(destination ? [[destination, {}, true]] : []);
});

test('an address narrows the app also for those who must sign in first, and is kept', () => {
  window.history.replaceState(null, '', '/lesson/40?restrictToLessonScreen=true&companyId=7');
  // Two of these values must have no effect. `constructor` is a name that plain objects inherit,
  // so an ordinary lookup in `FLAGS` would find a function and dispatch a course switch; `fridge`
  // is not among the accepted platforms.
  const query = { restrictToLessonScreen: 'true', restrictToCourseScreen: 'constructor', platform: 'fridge' };
  tell(did.didNavigateRoute('lesson', { id: '40', query }), {});
  // The list is complete: the learner is turned away to login before the route is entered, so no
  // action about the lesson follows.
  expect(dispatched).toEqual([
    { type: 'START_POLL_USER_SYNC' },
    { type: 'SET_RESTRICT_TO_LESSON_SCREEN', payload: { restricted: true } },
  ]);
  expect(localStorage.getItem('redirect')).toBe('/lesson/40?restrictToLessonScreen=true');
});

test('the detail pane follows the main route, not one that the learner has left', async () => {
  // Both panes show the same route name here, so only the ids can tell them apart: submission 7 is
  // not the main item, submission 6 is.
  main = { routeName: 'observationFeedback', params: { observationId: '5', submissionId: '6' } };
  tell(did.didNavigateRoute('observationFeedback', { observationId: '5', submissionId: '7' }));
  expect(types()).not.toContain('MAIN_NAVIGATE');
  tell(did.didNavigateRoute('observationFeedback', { observationId: '5', submissionId: '6' }));
  expect(types()).toContain('MAIN_NAVIGATE');

  // The main route is still the split view when the 500 ms are over. The workflow asks the router
  // again after its delay, so the detail stays until `main` really is `profile`.
  tell(did.didNavigateRoute('profile', {}));
  await vi.advanceTimersByTimeAsync(500);
  expect(types()).not.toContain('CLEAR_DETAIL');
  main = { routeName: 'profile', params: {} };
  tell(did.didNavigateRoute('profile', {}));
  await vi.advanceTimersByTimeAsync(500);
  expect(types()).toContain('CLEAR_DETAIL');
});

// Three branches of the way back: a route that is sent home by its name, one whose parent is
// derived from its params (`discussionId` 5 becomes `id` 5), and one without a parent here. The
// last goes home without `true`, so it adds to the history instead of replacing.
test.each<[Parameters<typeof did.goBack>, unknown[]]>([
  [
    ['brainBoost', {}],
    ['home', {}, true],
  ],
  [
    ['thread', { discussionId: '5', postId: '9' }],
    ['discussion', { id: '5' }, true],
  ],
  [
    ['groupTraining', { courseId: '5', sessionId: '1' }],
    ['home', {}],
  ],
])('back from %j', ([route, params], destination) => {
  tell(did.goBack(route, params));
  expect(navigate.mock.lastCall).toEqual(destination);
});

test('back from a route that belongs nowhere is back in the browser, in a new tab home', () => {
  tell(did.goBack('notifications', {}));
  expect(goBack).toHaveBeenCalledOnce();
  expect(navigate).not.toHaveBeenCalled();
  // The stub reads this variable when asked, so the same action now finds no earlier page and
  // takes the fallback route.
  canGoBack = false;
  tell(did.goBack('notifications', {}));
  expect(navigate.mock.calls).toEqual([['home', {}, true]]);
});

test('an unknown address gives its place to the screen that any learner has', () => {
  // `findMatch` in the stub returns undefined, which makes the address unknown and the third
  // argument `true`.
  tell(did.fallbackDefaultRoute(), {});
  expect(navigate.mock.lastCall).toEqual(['login', {}, true]);
});
