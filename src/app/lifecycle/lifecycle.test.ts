/*
 * Runs the lifecycle sagas and listeners against a stubbed router, a faked device and a state
 * built for each case, and checks what they dispatch, where they navigate and what they track.
 * Tests that use `start` feed actions or window events to the watchers, whose own actions land in
 * `dispatched`; the others call a saga or listener directly. Several tests change an object after
 * handing it over, because the code under test must read the state or the device again at a later
 * moment.
 */
import { runSaga, stdChannel } from 'redux-saga';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { configActions } from '@/core/config/actions';
import { initialConfigState } from '@/core/config/state';
import { AppEventBus } from '@/core/eventBus';
import type { WatcherList } from '@/core/feature';
import { requestSession, setRequestSession } from '@/core/requests/requestSession';
import type { RouteMatch, RouteName } from '@/core/router/routes';
import type { Action } from '@/core/store/actions';
import { __store, type AppStore } from '@/core/store/createAppStore';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { startWatchers } from '@/core/testing/startWatchers';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import { interactionTracker } from '@/core/tracking/interactionTracker';
import { appTracker } from '@/core/tracking/tracking';
import { initialCoursesState } from '@/courseware/courses/state';
import { initialRootState } from '../rootReducer';
import { applicationResume } from '../start/actions';
import { connectionWatchers } from './connection';
import { listenOrientationChange, listenTrackingPauseResume } from './listeners';
import { lifecycleWatchers, trackVisitSaga } from './workflows';

const navigate = vi.fn();
const loadAgain = vi.fn();
const course: RouteMatch = { routeName: 'course', params: { id: '5' } };
let dispatched: Action[];

// The two mocks and `dispatched` are shared by the whole file, so calls left from one test would
// spoil the counts of the next.
beforeEach(() => {
  dispatched = [];
  navigate.mockReset();
  loadAgain.mockReset();
  // A new object for each test, so that a `getOpened` assigned by one test doesn't reach the next.
  vi.stubGlobal('__router', {
    navigate,
    loadAgain,
    findMatch: () => course,
    getMain: () => course,
    isSplitViewLayout: () => true,
    hasChosenDetail: () => true,
  });
});

type Changes = Record<string, object>;

/**
 * Merges one level deep: fields given for a slice replace its initial ones, and the rest stay.
 * Anything nested further is replaced whole, which is why a case that changes `courseware.courses`
 * spreads `initialCoursesState` itself.
 */
function stateWith(changes: Changes) {
  const slices = initialRootState() as unknown as Changes;
  const changed = Object.entries(changes).map(([name, slice]) => [name, { ...slices[name], ...slice }]);
  return { ...slices, ...Object.fromEntries(changed) };
}

/**
 * The state is built anew at each read, so a test can alter `changes` while a saga is waiting.
 */
const start = (watchers: WatcherList, changes: Changes) =>
  startWatchers(watchers, { dispatch: (action) => dispatched.push(action), getState: () => stateWith(changes) });

// The profile has no entry in `isThere` and so counts as usable offline. The lesson stays because
// an open player makes the learner busy, whatever is on the device.
test.each<[string, RouteName, Changes, boolean]>([
  ['the games', 'game', {}, true],
  [
    'a course that is not on the device',
    'course',
    { courseware: { courses: { ...initialCoursesState, courses: { c: { id: 'c' } } } } },
    true,
  ],
  ['the profile', 'profile', {}, false],
  ['a lesson that plays', 'lesson', { pellum: { isOpen: true } }, false],
])('losing the connection on %s', async (_, routeName, changes, leavesForHome) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  Object.assign(__router, { getOpened: () => ({ routeName, params: { id: 'c' } }) });
  fakeDevice({ navigator: { userAgent: '', onLine: false } });
  const tell = start(connectionWatchers, changes);
  // Back in between, it may stay away for a moment once more.
  for (const online of [false, true, false]) {
    // Losses fall at 0 and 8000 ms, with a return at 4000. `takeLatest` drops the first wait on
    // the return, so at 12000 nothing has happened yet, and the second wait ends at 13000. Without
    // that cancelling, the first loss would be acted on at 5000.
    tell(configActions.setOnline(online, !online));
    await vi.advanceTimersByTimeAsync(4000);
  }
  expect([...dispatched, ...navigate.mock.calls]).toEqual([]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(dispatched).toEqual([configActions.setCutOff()]);
  expect(navigate.mock.calls).toEqual(leavesForHome ? [['home', {}, true]] : []);
});

test('a learner who plays by the time that the connection is given up stays', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  Object.assign(__router, { getOpened: () => ({ routeName: 'game', params: {} }) });
  const changes: Changes = {};
  start(connectionWatchers, changes)(configActions.setOnline(false, true));
  // The game left the learner stranded when the line went. Only the second check, after the delay,
  // can see that the player has opened since.
  changes.pellum = { isOpen: true };
  await vi.advanceTimersByTimeAsync(5000);
  expect(navigate).not.toHaveBeenCalled();
});

test('once the connection is back the screen loads again', () => {
  const tell = start(connectionWatchers, {});
  tell(configActions.setOnline(true, false));
  // Already online before, so this one must not load the screen a second time.
  tell(configActions.setOnline(true, true));
  expect(loadAgain).toHaveBeenCalledOnce();
});

test('a window that has become wide fills its second pane', async () => {
  start(lifecycleWatchers, {});
  window.dispatchEvent(new Event('resize'));
  // Both events fall within the 200 ms that a size must last, so they lead to a single navigation.
  window.dispatchEvent(new Event('resize'));
  await vi.waitFor(() => expect(dispatched).toHaveLength(1));
  expect(dispatched).toEqual([{ type: 'MAIN_NAVIGATE', payload: { route: 'course', params: { id: '5' } } }]);
});

test('each start is one visit', () => {
  const trackVisit = vi.spyOn(appTracker, 'trackVisit');
  // With a token already in the state the saga has nothing to wait for, so the visit is tracked
  // before this call returns.
  start(lifecycleWatchers, { user: { id: 'ada' }, config: { devicePushNotificationToken: 'push' } })(
    applicationResume(),
  );
  expect(trackVisit).toHaveBeenCalledExactlyOnceWith(
    { type: 'visit' },
    expect.objectContaining({ id: 'ada' }),
    'push',
    __l10n.language,
    undefined,
  );
});

test('the visit of a phone waits for the token that messages are sent to', async () => {
  const trackVisit = vi.spyOn(appTracker, 'trackVisit').mockReturnValue();
  fakeDevice({ PushNotification: { init: vi.fn() } });
  const channel = stdChannel<Action>();
  const config = { ...initialConfigState };
  const getState = () => ({ ...initialRootState(), config });
  const tracking = runSaga({ channel, dispatch: vi.fn(), getState }, trackVisitSaga);
  expect(trackVisit).not.toHaveBeenCalled();
  // The state must hold the token before the action is put: the action only wakes the saga, which
  // then reads the token from the state and not from the payload.
  config.devicePushNotificationToken = 'push';
  channel.put(configActions.setMobilePushToken('push'));
  await tracking.toPromise();
  expect(trackVisit.mock.lastCall?.[2]).toBe('push');
});

test('Android names its new orientation only after the event', async () => {
  const orientation = { type: 'portrait-primary' };
  fakeDevice({ screen: { orientation } });
  const dispatch = vi.fn();
  const config = { ...initialConfigState, orientation: 'portrait-primary' };
  listenOrientationChange({ getState: () => ({ config }), dispatch } as unknown as AppStore);
  window.dispatchEvent(new Event('orientationchange'));
  // Changed after the event, as on Android. A listener that read the type at once would find it
  // equal to the one in the state and dispatch nothing.
  orientation.type = 'landscape-primary';
  await vi.waitFor(() =>
    expect(dispatch).toHaveBeenCalledExactlyOnceWith(configActions.setOrientation(orientation.type)),
  );
});

test('views are timed only while the learner is there and the page can be seen', () => {
  vi.useFakeTimers({ now: 0, toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const enqueue = vi.spyOn(interactionQueue, 'enqueueInteraction').mockResolvedValue();
  const heard: string[] = [];
  // Subscribed before the listeners are set up, since a page that is hidden at that moment emits
  // its first pause straight away.
  for (const name of ['pause-tracking', 'resume-tracking'] as const) AppEventBus.on(name, () => heard.push(name));
  const hide = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  listenTrackingPauseResume();
  Object.assign(__store, { getState: () => ({}) });
  setRequestSession({ ...requestSession, getToken: () => undefined });
  expect(interactionTracker.trackViewInteraction({ type: 'view', name: 'login' })).toBeUndefined();
  setRequestSession({ ...requestSession, getToken: () => ({ type: 'CampusToken', value: 'token', expiresAt: '' }) });
  const view = interactionTracker.trackViewInteraction({ type: 'view', name: 'home' });
  for (const [time, hidden] of [
    [5000, false],
    [6000, true],
    [9000, false],
  ] as const) {
    vi.setSystemTime(time);
    hide.mockReturnValue(hidden);
    document.dispatchEvent(new Event('visibilitychange'));
  }
  vi.setSystemTime(9500);
  view?.end();
  expect(heard).toEqual(['pause-tracking', 'resume-tracking', 'pause-tracking', 'resume-tracking']);
  // The view opens at 0 on a hidden page, so its time starts at 5000. Hiding at 6000 closes a
  // record of 1000 ms; showing at 9000 starts another, which `end` closes at 9500 with 500 ms.
  expect(enqueue.mock.calls.map(([record]) => record)).toMatchObject([
    { name: 'home', timestamp: 5000, duration: 1000 },
    { name: 'home', timestamp: 9000, duration: 500 },
  ]);
});
