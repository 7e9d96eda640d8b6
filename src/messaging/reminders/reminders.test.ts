/*
 * Runs the reminder workflows with a started learner and a fake phone that keeps reminders in a
 * map, then tests the choice of lesson and the reading of time settings on their own. The workflow
 * tests dispatch an action, wait for a later one with `until`, and look at what the phone holds.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import type { LocalNotifications } from '@/core/device/bridge';
import { notificationService } from '@/core/device/notificationService';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __persistedStore, __store } from '@/core/store/createAppStore';
import type { RootState } from '@/core/store/state';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { startWatchers } from '@/core/testing/startWatchers';
import { gameActions } from '@/gamification/games/actions';
import { accountSettingsActions } from '@/session/accountSettings/actions';
import { sessionActions } from '@/session/login/actions';
import { logoutActions } from '@/session/logout/actions';
import { logoutWatchers } from '@/session/logout/workflows';
import { pickReminderLesson } from './pickReminderLesson';
import { parseReminderTime } from './reminders';
import type { UpcomingLessonNotification } from './state';

/**
 * Lesson reminders carry their time in `at`, prize reminders in `trigger`.
 */
type Held = { id: number; at?: Date; trigger?: { at: Date }; title: string; text: string; data: object };

/** A phone that holds reminders. */
function fakeReminders(platform = 'Android') {
  // Keyed by id, so a reminder scheduled again replaces the old one, as the workflows count on. A
  // Map also keeps the order of insertion, which the lists of keys below rely on.
  const held = new Map<number, Held>();
  const phone = { isAllowed: true };
  const service = {
    schedule(reminders, done) {
      if (phone.isAllowed) for (const reminder of reminders as Held[]) held.set(reminder.id, reminder);
      done?.(phone.isAllowed);
    },
    cancel: (ids, done) => {
      for (const id of ids) held.delete(id);
      done();
    },
    cancelAll: () => held.clear(),
    on: vi.fn(),
  } satisfies LocalNotifications;
  fakeDevice({ device: { platform, version: '14' }, cordova: { plugins: { notification: { local: service } } } });
  return { held, service, phone };
}

/**
 * Seven times the day: 7, 21, 49 and 91 stand for days 1, 3, 7 and 13.
 */
const LESSON_IDS = [7, 21, 49, 91];
/**
 * The index of the reminder, 0 to 3, is written behind the fixed digits; it is not the day.
 */
const PRIZE_IDS = [1000000000, 1000000001, 1000000002, 1000000003];

/**
 * Points the shared store at the started learner too, for code that reads the store directly. The
 * settings are changed in place, so this has to happen before the sign-in is dispatched.
 */
async function signInOnPhone(changes: Partial<RootState['user']['ks']['notifications']> = {}) {
  const phone = fakeReminders();
  const learner = startLearner();
  Object.assign(__store, { getState: learner.getState, dispatch: learner.dispatch });
  const { user } = learner.getState();
  Object.assign(user.ks.notifications, changes);
  return { ...phone, ...learner };
}

test('the phone reminds of the next lesson and the next prize until the learner signs out', async () => {
  // Only Date is faked. The delays in the workflows and the waiting in the test still need real
  // timers.
  vi.useFakeTimers({ now: new Date(2027, 2, 1, 20, 15, 30), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  // Neither setting is a time of day, so both kinds of reminder fall back to 9:00.
  const { held, dispatch, getState, until, service } = await signInOnPhone({ content: '', prizing: 'noon' });
  dispatch(sessionActions.sessionLoginSuccess());
  await until('SET_LAST_LESSON_SCHEDULED');
  expect([...held.keys()]).toEqual(LESSON_IDS);
  // Day 1 after 1 March is 2 March. The seconds of the clock, 30, are cut off for lessons.
  expect(held.get(7)).toMatchObject({
    at: new Date(2027, 2, 2, 9, 0),
    text: expect.stringContaining('Complete '),
    smallIcon: 'res://icon.png',
  });
  // The prizes come a little later.
  dispatch(gameActions.fetchGameData());
  await vi.waitFor(() => expect([...held.keys()]).toEqual([...LESSON_IDS, ...PRIZE_IDS]));
  const lastPrize = held.get(1000000003);
  // Day 16 after 1 March. Prize reminders keep the seconds of the moment they were scheduled,
  // hence 9:00:30.
  expect(String(lastPrize?.trigger?.at)).toBe(String(new Date(2027, 2, 17, 9, 0, 30)));
  expect(lastPrize?.text).toMatch(/^The next prize is \w/);

  const navigate = vi.fn();
  vi.stubGlobal('__router', { navigate });
  notificationService.initLocalClickListener();
  notificationService.initLocalClickListener();
  const [[, tap]] = service.on.mock.calls as [[string, (reminder?: object) => void]];
  // The last two have no usable data, a text and a lesson reminder without its lesson id, and must
  // open nothing.
  for (const reminder of [held.get(7), held.get(1000000000), { data: 'text' }, { data: { type: 'content' } }])
    tap(reminder);
  const { lastLessonIdScheduled } = getState().local_notification;
  expect(navigate.mock.calls).toEqual([
    ['lesson', { id: lastLessonIdScheduled }],
    ['game', {}],
  ]);

  // Signing out also works on the persisted store, which is replaced by mocks here.
  Object.assign(__persistedStore, { pause: vi.fn(), persist: vi.fn(), purge: vi.fn() });
  startWatchers(logoutWatchers, { dispatch, getState })(logoutActions.userLogout(false, false));
  await vi.waitFor(() => expect([...held.keys()]).toEqual([]));
  await vi.waitFor(() => expect(getState().local_notification.lastLessonIdScheduled).toBe(''));
});

test('the reminders stay while the same lesson is next, and follow a change of the language', async () => {
  const { held, dispatch, until, service } = await signInOnPhone();
  // A cancel that fails must not stop the scheduling: the error is reported once, and the four
  // reminders are held all the same.
  const cancel = vi.spyOn(service, 'cancel').mockImplementation(() => {
    throw new Error('The device is busy');
  });
  const report = vi.spyOn(Monitoring, 'captureException').mockReturnValue();
  dispatch(sessionActions.sessionLoginSuccess());
  await until('SET_LAST_LESSON_SCHEDULED');
  expect(held.size).toBe(4);
  expect(report).toHaveBeenCalledOnce();

  // Emptied by hand, so that the four counted at the end can only come from the change of
  // language.
  held.clear();
  dispatch(sessionActions.sessionLoginSuccess());
  await until('FETCH_LESSON_NOTIFICATIONS_SUCCESS');
  // Still the one call from before: the same lesson is next, so the workflow stopped ahead of the
  // cancelling.
  expect(cancel).toHaveBeenCalledOnce();
  dispatch(accountSettingsActions.setLanguage('de'));
  await until('SET_LAST_LESSON_SCHEDULED');
  expect(held.size).toBe(4);
});

test('without a lesson to remind of, the reminders go', async () => {
  const { held, dispatch, until } = await signInOnPhone();
  // 7 is the id of the reminder for day 1, while 8 is no multiple of 7 and so belongs to no lesson
  // reminder. It has to stay.
  for (const id of [7, 8]) held.set(id, {} as Held);
  vi.stubGlobal('fetch', async () => Response.json({ items: [] }));
  dispatch(sessionActions.sessionLoginSuccess());
  await until('FETCH_LESSON_NOTIFICATIONS_SUCCESS');
  await vi.waitFor(() => expect([...held.keys()]).toEqual([8]));
});

/**
 * `more` is spread last and so wins over the defaults. Each lesson gets a course of its own, so
 * that finishing one course doesn't touch the other lesson.
 */
const lesson = (lessonId: string, more: Partial<UpcomingLessonNotification> = {}): UpcomingLessonNotification => ({
  ...{ lessonId, lessonTitle: lessonId, courseId: `course of ${lessonId}` },
  ...{ availableOnAndroid: true, availableOnIos: true, lessonPrerequisites: [], coursePrerequisites: [], ...more },
});

// The changes apply to the first candidate. The second can always be done, so "next" is the answer
// whenever the first is turned down.
test.each<[string, Partial<UpcomingLessonNotification>, boolean]>([
  ['that can be done now', {}, true],
  ['that is over', { lessonStartDate: '2020-01-01', lessonEndDate: '2020-01-31' }, false],
  ['of a course that is over', { courseEndDate: '2020-01-31' }, false],
  ['for the other kind of phone', { availableOnAndroid: false }, false],
  ['that is done', { lessonId: 'done' }, false],
  ['of a course that is done', { courseId: 'done' }, false],
  ['behind another candidate', { lessonPrerequisites: ['next'] }, false],
  ['behind the course of another candidate', { coursePrerequisites: ['course of next'] }, false],
  ['behind what is done or no candidate', { lessonPrerequisites: ['done'], coursePrerequisites: ['other'] }, true],
])('a lesson %s', (_, more, isPicked) => {
  fakeDevice();
  // Serves as the progress of lessons and of courses alike, so the id "done" is finished in both.
  const done = { done: { completed: true } };
  const candidates = [lesson('first', more), lesson('next')];
  expect(pickReminderLesson(candidates, done, done)?.lessonId).toBe(isPicked ? 'first' : 'next');
});

// "18" lacks the minutes, "25:00" is beyond the last hour, and null is read as the text "null".
// All of them mean 9:00.
test.each([
  ['18:30', [18, 30]],
  ['9:00', [9, 0]],
  ['', [9, 0]],
  ['noon', [9, 0]],
  ['18', [9, 0]],
  ['25:00', [9, 0]],
  [null, [9, 0]],
])('the time setting "%s" means %j', (setting, time) => {
  expect(parseReminderTime(setting)).toEqual(time);
});
