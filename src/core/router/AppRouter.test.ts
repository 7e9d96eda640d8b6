/*
 * Drives the router through a small store and the browser's real history, and checks what it
 * announces and where the address ends up. `start` sets the window and the address, builds a
 * router and opens the first route; `takeChanges` then returns the actions since its last call,
 * followed by the address. The store runs the real split view reducer, because the router reads
 * the detail back from there. Layouts, the window and the mocks are shared, so a test that alters
 * them has to put them back.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { Action } from '@/core/store/actions';
import { AppRouter } from './AppRouter';
import { navigationActions } from './actions';
import type { RouteLayouts } from './layouts';
import { addRoutes, route } from './records';
import { splitViewLayoutReducer } from './reducer';
import { createUrl, type RouteMatch, type RouteName, routeUrls } from './routes';

/**
 * A layout with two panes, whose route may stand beside the given parents. Without parents it
 * takes the main pane.
 */
const beside = (...parents: RouteName[]) => ({ splitViewLayout: { main: {}, parents } });

/**
 * Routes start without a split view, so they stand alone; the entries below replace that for a
 * few.
 */
const layouts = {
  ...(Object.fromEntries(Object.keys(routeUrls).map((name) => [name, {}])) as RouteLayouts),
  login: { splitViewLayout: { main: { size: 'lg' as const }, parents: [] } },
  ssoLoginFailure: beside(),
  playlist: beside(),
  course: beside('playlist'),
  lesson: beside('course'),
  discussion: beside('course'),
  thread: beside('discussion'),
};

/**
 * Found by route name alone, whatever the id: the parent of any lesson here is course 12.
 */
const parents: Partial<Record<RouteName, RouteMatch>> = {
  lesson: { routeName: 'course', params: { id: '12', query: {} } },
  thread: { routeName: 'discussion', params: { id: '5' } },
  ssoLoginFailure: { routeName: 'ssoLogin', params: {} },
};

addRoutes([
  route('lesson', {
    component: () => null,
    stackIndex: 3,
    // Dispatched before the parent of a lesson opens in the main pane, and not when the lesson
    // opens beside a course that is already there.
    entered: ({ id }) => navigationActions.didNavigateToLesson(id),
  }),
]);

let router: AppRouter;
let actions: Action[];
let config: { restrictToLessonScreen: boolean };
const ended = vi.fn();
/** Hears of each change, as workflows do. */
const hear = vi.fn();

/** What the store was told since the last question, and where the browser is. */
function takeChanges() {
  // `splice` empties the list, so the next call starts afresh. An action may name its route as
  // `route` or `routeName`; one that names none is listed by its type.
  const told = actions.splice(0).map(({ type, payload }) => {
    const { route, routeName = route, params } = (payload ?? {}) as Record<string, unknown>;
    return routeName ? `${type} ${createUrl({ routeName, params } as RouteMatch)}` : type;
  });
  return [...told, window.location.pathname + window.location.search];
}

function start(width: number, address = '/home') {
  window.innerWidth = width;
  window.history.replaceState(null, '', address);
  actions = [];
  config = { restrictToLessonScreen: false };
  const state = { config, splitViewLayout: splitViewLayoutReducer(undefined, { type: '' }) };
  const store = {
    getState: () => state,
    dispatch(action: Action) {
      // Recorded and reduced before `hear` runs, so a listener sees the state after the change.
      actions.push(action);
      state.splitViewLayout = splitViewLayoutReducer(state.splitViewLayout, action);
      hear();
    },
  };
  router = new AppRouter(store as never, '', {
    layouts,
    findParentRoute: ({ routeName }) => parents[routeName],
    getFallbackRoute: () => 'home',
    trackView: ({ name }) => ({ end: () => ended(name) }),
  });
  // Opens the first route and so sets the address that later navigation is compared with. Its own
  // announcements are then thrown away.
  router.trigger(address);
  takeChanges();
}

beforeEach(() => {
  ended.mockClear();
  start(1200);
});

test('an address opens its route once', () => {
  router.navigate('search', {});
  router.navigate('search', {});
  expect(takeChanges()).toEqual(['DID_NAVIGATE_ROUTE /search', '/search']);
  router.trigger('course/5/extra');
  // An unknown address leaves the browser where it was, so the view of the search is still running
  // and has not ended.
  expect(takeChanges()).toEqual(['FALLBACK_DEFAULT_ROUTE', '/search']);
  expect(ended.mock.calls).toEqual([['home']]);
});

test('a route whose code is still on its way is looked at once it is there', () => {
  onTestFinished(() => {
    layouts.search = {};
  });
  // While the code is coming, the view is not timed. `reopen` announces the route again with its
  // final layout and starts the timer, which the profile then ends.
  layouts.search = { isComing: true };
  router.navigate('search', {});
  layouts.search = {};
  router.reopen({ routeName: 'search', params: {} });
  router.navigate('profile', {});
  expect(ended.mock.calls).toEqual([['home'], ['search']]);
});

test('of two routes that are chosen while their code is on its way, the last one opens', async () => {
  const { discussion } = layouts;
  onTestFinished(() => void Object.assign(layouts, { discussion }));
  start(1200, '/course/12');
  const preload = async () => Object.assign(layouts, { discussion });
  Object.assign(layouts, { discussion: { isComing: true, component: { preload } } });
  // `preload` puts the real layout back as soon as it is called, so 6 opens at once and clears the
  // awaited 5. When the wait for 5 is over, the router finds that it is no longer wanted.
  for (const id of ['5', '6']) router.navigate('discussion', { id });
  expect(router.hasChosenDetail()).toBe(true);
  await vi.waitFor(() => expect(takeChanges()).toContain('SET_DETAIL /discussion/6'));
  expect(router.getDetail()).toMatchObject({ params: { id: '6' } });
});

test('a route without its id leads where any learner may go', () => {
  // @ts-expect-error: the types ask for it, but what the back end sends may lack one
  router.navigate('lesson', {});
  expect(takeChanges()).toEqual(['FALLBACK_DEFAULT_ROUTE', '/home']);
});

test('a narrow window gives each route an address of its own', () => {
  start(900, '/course/12');
  router.navigate('lesson', { id: '40' });
  expect(takeChanges()).toEqual(['DID_NAVIGATE_ROUTE /lesson/40', '/lesson/40']);
});

test('a wide window shows a route beside the one it belongs to, and moves up when the next goes deeper', () => {
  start(1200, '/course/12?playlistId=7');
  router.navigate('discussion', { id: '5' });
  // The detail is announced like any route, but the address stays that of the course.
  expect(takeChanges()).toEqual([
    'SET_DETAIL /discussion/5',
    'DID_NAVIGATE_ROUTE /discussion/5',
    '/course/12?playlistId=7',
  ]);
  router.navigate('thread', { discussionId: '5', postId: '9' });
  // The thread belongs to discussion 5 in the detail pane, not to the course. The detail is
  // replaced first, then the discussion takes the main pane and the address.
  expect(takeChanges()).toEqual([
    'SET_DETAIL /discussion/5/post/9',
    'DID_NAVIGATE_ROUTE /discussion/5/post/9',
    'DID_NAVIGATE_ROUTE /discussion/5',
    '/discussion/5',
  ]);
  expect(router.isShown('thread', { discussionId: '5', postId: '9' })).toBe(true);
  expect(router.isShown('discussion', { id: '6' })).toBe(false);
});

test('what moves from one pane to the other is never left', () => {
  start(1200, '/course/12');
  router.navigate('discussion', { id: '5' });
  const isShown: boolean[] = [];
  // Asks at each dispatch, in the middle of the move. After SET_DETAIL the discussion is in
  // neither pane until the address changes, and `moving` bridges that gap.
  hear.mockImplementation(() => isShown.push(router.isShown('discussion', { id: '5' })));
  onTestFinished(() => void hear.mockReset());
  router.navigate('thread', { discussionId: '5', postId: '9' });
  expect(isShown).toEqual([true, true, true]);
});

test.each([
  [1200, ['/course/12', '/lesson/40']],
  [900, ['/course/12']],
])('only what a window of %i pixels shows loads again', (width, shown) => {
  start(1200, '/course/12');
  router.navigate('lesson', { id: '40' });
  takeChanges();
  // Sends no resize event, so the lesson stays in the store as the detail. At 900 pixels the
  // course has one pane and the lesson is not counted as shown.
  window.innerWidth = width;
  router.loadAgain();
  expect(takeChanges().slice(0, -1)).toEqual(shown.map((address) => `DID_NAVIGATE_ROUTE ${address}`));
});

test('a turned tablet shows what was chosen beside the course, and both once there is room again', () => {
  start(1200, '/course/12');
  // `followBrowser` starts listening here and returns the operation that stops it, which runs when
  // the test ends.
  onTestFinished(router.followBrowser());
  const turn = (width: number) => {
    window.innerWidth = width;
    window.dispatchEvent(new Event('resize'));
    return [window.location.pathname, ...router.getShown().map(createUrl)];
  };
  router.offerDetail({ routeName: 'lesson', params: { id: '40' } });
  // An offered detail leaves the main pane in use, so the course keeps the single pane while the
  // lesson waits in the store.
  expect(turn(900)).toEqual(['/course/12', '/course/12']);
  expect(turn(1200)).toEqual(['/course/12', '/course/12', '/lesson/40']);
  router.setPaneInUse('detail');
  // The second round needs no new `setPaneInUse`: putting the lesson back beside the course marks
  // the detail as in use again.
  for (let turns = 0; turns < 2; turns++) {
    expect(turn(900)).toEqual(['/lesson/40', '/lesson/40']);
    // Still one pane and no detail left to move, so the pair remembered at 900 pixels survives
    // until there is room.
    expect(turn(800)).toEqual(['/lesson/40', '/lesson/40']);
    expect(turn(1200)).toEqual(['/course/12', '/course/12', '/lesson/40']);
  }
});

test.each([
  ['home', '/home'],
  ['another course', '/course/5'],
])('a wide window that shows %s opens the parent of what was asked for, with that item beside it', (_, address) => {
  // Course 5 is the right kind of route but the wrong item: the lesson belongs to course 12, so it
  // can't open beside this one.
  start(1200, address);
  const { length } = window.history;
  router.navigate('lesson', { id: '40' });
  // The back button leads to where the learner was.
  expect(window.history).toHaveLength(length + 1);
  // The lesson is announced and set as the detail before its parent opens, so whoever hears of the
  // course already finds the lesson chosen.
  expect(takeChanges()).toEqual([
    'DID_NAVIGATE_LESSON',
    'SET_DETAIL /lesson/40',
    'DID_NAVIGATE_ROUTE /course/12',
    'DID_NAVIGATE_ROUTE /lesson/40',
    '/course/12',
  ]);
  router.navigate('playlist', { id: '7' });
  // The lesson doesn't belong beside the playlist, so the detail is cleared before the address
  // changes.
  expect(takeChanges()).toEqual(['CLEAR_DETAIL', 'DID_NAVIGATE_ROUTE /path/7', '/path/7']);
});

test('a wide window shows alone what has no place beside the route that it belongs to', () => {
  // The store knows a parent for it, the SSO login, but its layout doesn't list that route, so no
  // parent is opened.
  router.navigate('ssoLoginFailure', {});
  expect(takeChanges()).toEqual(['DID_NAVIGATE_ROUTE /sso-login-failure', '/sso-login-failure']);
});

test('an app that is restricted to its lesson shows the lesson alone', () => {
  config.restrictToLessonScreen = true;
  // The restriction turns off the split view for the lesson, so its course is neither opened nor
  // announced, even at 1200 pixels.
  router.navigate('lesson', { id: '40' });
  expect(takeChanges()).toEqual(['DID_NAVIGATE_ROUTE /lesson/40', '/lesson/40']);
});

test.each([
  ['login', 1024, 1025],
  ['course', 950, 951],
] as const)('%s has one pane at %i pixels and two at %i', (routeName, narrow, wide) => {
  // The width is read at each question, so no resize event is needed.
  window.innerWidth = narrow;
  expect(router.isSplitViewLayout(routeName)).toBe(false);
  window.innerWidth = wide;
  expect(router.isSplitViewLayout(routeName)).toBe(true);
});

test('the back button of the browser enters the route that it uncovers once', async () => {
  const stop = router.followBrowser();
  // Browsers write the apostrophe in a query as %27. The router must still recognise the address
  // as its own, or it would take its own change for a press of the back button.
  router.navigate('course', { id: '12', query: { playlistId: "o'7" } });
  router.navigate('lesson', { id: '40' });
  takeChanges();
  await new Promise((moved) => {
    window.addEventListener('popstate', moved, { once: true });
    // Going back is asynchronous, hence the wait for `popstate`. The lesson made no history entry,
    // so one step leads from the course to home.
    window.history.back();
  });
  expect(takeChanges()).toEqual(['CLEAR_DETAIL', 'DID_NAVIGATE_ROUTE /home', '/home']);
  expect(router.getHistory().previousLocation?.pathname).toBe('/course/12');

  // Where the uncovered route leads on by itself, the way back stays free.
  const place = () => window.history.state.index;
  const before = place();
  router.navigate('search', {});
  expect(place()).toBe(before);
  // A click ends the state of following the browser. Until then a new route replaces the current
  // entry; from here on it adds one, and the index grows by one.
  window.dispatchEvent(new Event('click'));
  router.navigate('profile', {});
  expect(place()).toBe(before + 1);
  stop();
});
