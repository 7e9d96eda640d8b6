/*
 * Tests the rating prompt, the registration for push messages and the screens they open, against a
 * fake device. The shared store gets a fixed user state and a mock dispatch, so no real reducer
 * runs here.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import type { DeviceBridge } from '@/core/device/bridge';
import { notificationService } from '@/core/device/notificationService';
import { __store } from '@/core/store/createAppStore';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { LaunchComment } from '@/playback/peerMedia/launchComment';
import { initialUserState, type User } from '@/session/user/state';
import { setupAppRatePrompt } from './appRating';
import { openPushMessage } from './pushMessages';

const signedIn = { tokens: [{ type: 'CampusToken', value: 'token', expiresAt: '2099-01-01T00:00:00.000Z' }] };

/**
 * Overwrites the methods of the shared store and doesn't put them back, so a test that depends on
 * the user calls this first. The fields given here win over the signed-in defaults: `tokens: []`
 * signs the learner out.
 */
const asUser = (user: object) => {
  const dispatch = vi.fn();
  Object.assign(__store, { dispatch, getState: () => ({ user: { ...initialUserState, ...signedIn, ...user } }) });
  return dispatch;
};

/**
 * Months count from zero: this is 2 March 2024 at noon, local time. In that leap year, 29 February
 * is two days before.
 */
const now = new Date(2024, 2, 2, 12);

// The wait must be over, not just reached: exactly two days is too early, a second more is enough.
// One month after 31 January would be 31 February, which Date carries over to 2 March, so that
// case ends exactly at `now`.
test.each<[string, Partial<User>, boolean]>([
  ['was never asked', {}, true],
  ['declined yesterday, and never wanted to be reminded', { declinedRating: '2024-03-01T12:00:00' }, true],
  ['wanted to be reminded two days ago', { remindRating: '2024-02-29T12:00:00' }, false],
  ['wanted that a moment earlier', { remindRating: '2024-02-29T11:59:59' }, true],
  ['declined after that, a month ago', { remindRating: '2024-01-30', declinedRating: '2024-01-31T12:00:00' }, false],
  ['did so a moment earlier', { remindRating: '2024-01-30', declinedRating: '2024-01-31T11:59:59' }, true],
  ['did both at once', { remindRating: '2024-02-28', declinedRating: '2024-02-28' }, true],
  ['has rated the app', { hasRatedApp: true }, false],
  ['has signed out', { tokens: [] }, false],
])('a learner who %s is asked to rate the app: %s', (_, user, isAsked) => {
  vi.useFakeTimers({ now });
  onTestFinished(() => void vi.useRealTimers());
  asUser(user);
  const AppRate = { setPreferences: vi.fn(), promptForRating: vi.fn() };
  fakeDevice({ AppRate });
  setupAppRatePrompt();
  // The single `false` is the default of `immediately`, which leaves the count of uses to the
  // device.
  expect(AppRate.promptForRating.mock.calls).toEqual(isAsked ? [[false]] : []);
});

test('a phone that can not be reached by push messages at first tries again, and opens what is tapped', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const dispatch = asUser({});
  const listeners: Record<string, (event: unknown) => void>[] = [];
  // Every call gets its own listeners, so `listeners[0]` belongs to the first attempt and
  // `listeners[1]` to the one after the error.
  const init = () => {
    const own: (typeof listeners)[number] = {};
    listeners.push(own);
    return { on: (event: string, listener: never) => void Object.assign(own, { [event]: listener }) };
  };
  fakeDevice({ PushNotification: { init } as DeviceBridge['PushNotification'] });
  const opened = vi.fn();
  notificationService.initialize(opened);
  listeners[0]?.error?.(new Error('No connection'));
  // The new attempt waits on a timer. Without it there would be no `listeners[1]`, and the
  // optional calls below would do nothing.
  vi.runAllTimers();
  listeners[1]?.registration?.({ registrationId: 'push' });
  expect(dispatch).toHaveBeenCalledExactlyOnceWith({ type: 'SET_MOBILE_PUSH_TOKEN', payload: { token: 'push' } });
  listeners[1]?.notification?.({ additionalData: { foreground: true, type: 'Course' } });
  // Only this one counts as a tap; the message before came while the app was in the foreground.
  listeners[1]?.notification?.({ additionalData: { foreground: false, type: 'BrainBoost' } });
  expect(opened.mock.calls).toEqual([[{ foreground: false, type: 'BrainBoost' }]]);
});

test('a message about a comment on a video opens the slide, and there the comments', () => {
  // The comment to launch is kept on the shared LaunchComment and would outlast this test.
  onTestFinished(() => LaunchComment.unsetAutoOpenComment());
  const navigate = vi.fn();
  vi.stubGlobal('__router', { navigate });
  const video = { lessonId: '40', slideId: '7', videoId: 'v' };
  openPushMessage({ type: 'VideoCommentCreated', ...video });
  // Every plain object inherits a `constructor`, so this type would find something in a careless
  // lookup. It must not navigate.
  openPushMessage({ type: 'constructor' });
  expect(navigate.mock.calls).toEqual([['peerAuthoringLesson', { id: '40', slideId: '7' }]]);
  expect(LaunchComment).toMatchObject({ openCommentWindow: true, ...video });
});
