/*
 * Runs the download workflows on a fake phone: a test dispatches what a learner or the line would,
 * waits for later actions by their type, then compares the offline state with the folders that
 * `stored` lists. `fakePhone` is set up before `startLearner`. A restart is a second
 * `startLearner` that gets the `offline` and `config` parts of the first one's state. The flags on
 * `line` decide how transfers end, so a test can hold a download half done.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { featureWatchers } from '@/app/loadFeatures';
import { startLearner, stayAt } from '@/app/testing';
import { configActions } from '@/core/config/actions';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { courseActions } from '@/courseware/courses/actions';
import { courseSelectors } from '@/courseware/courses/selectors';
import { lessonActions, lessonActivityActions } from '@/courseware/lessons/actions';
import { lessonActivitySelectors } from '@/courseware/lessons/activities';
import { initialOfflineState } from '@/courseware/offline/state';
import { offlineActions } from './actions';
import { fakePhone } from './testing';
import { downloadWatchers } from './workflows';

// Only the app package of a device brings them along.
featureWatchers.push(downloadWatchers);

// Anew for each test: a phone that is put away takes all stand-ins along.
beforeEach(() =>
  stayAt('lesson', {
    // `lessonPlay` counts as shown for the lesson `played` alone, which is how the last test has a
    // lesson that is being played.
    isShown: (routeName, params) => routeName !== 'lessonPlay' || (params as { id: string }).id === 'played',
  }),
);

const { downloadLessonOffline, deleteLessonOffline } = offlineActions;

test('a lesson comes with all that it belongs to, and takes everything along when it goes', async () => {
  const { stop, stored } = fakePhone();
  const { dispatch, getState, actions, until } = startLearner();
  // Asked for twice on purpose: the second request must not stop the transfers of the first, hence
  // the check that `stop` was not called.
  dispatch(downloadLessonOffline('greeting'));
  dispatch(downloadLessonOffline('greeting'));
  await until('SAVE_DATA_OFFLINE');
  await until('ALL_DOWNLOADS_COMPLETED');
  expect(getState().offline).toMatchObject({ downloading: false, status: { greeting: { progress: 100 } } });
  // Other actions give an empty list, which `flatMap` drops, so only the progress numbers remain,
  // in the order of their dispatch.
  const steps = actions.flatMap(({ type, payload }) =>
    type === 'DOWNLOAD_LESSON_OFFLINE_PROGRESS' ? (payload as { progress: number }).progress : [],
  );
  expect(steps.slice(0, 3)).toEqual([0, 0, 10]);
  expect(stop).not.toHaveBeenCalled();
  // `stored` follows the order in which folders were made, which is of no concern here, so the
  // list is sorted before the comparison.
  expect(stored().toSorted()).toEqual([
    'collections/shop-floor',
    'courses/service',
    'lessons/greeting',
    'playlists/refresher',
  ]);

  dispatch(deleteLessonOffline('greeting'));
  // `cleanUp` removes folders first, then drops courses, collections and playlists from the store
  // in this order. After the playlist, both the phone and the copies can be checked.
  await until('DELETE_PLAYLSIT_OFFLINE_SUCCESS');
  expect(stored()).toEqual([]);
  expect(getState().offline.courseware).toMatchObject({ courses: { courses: {} }, collections: {}, playlists: {} });
});

test('after a restart without a line, what was done before still opens lessons and counts for the course', async () => {
  fakePhone();
  const before = startLearner();
  before.dispatch(lessonActions.fetchLessonWithProgress('complaints'));
  await before.until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
  // `greeting` is done but never downloaded. Its progress has to be saved along with `complaints`
  // to be known after the restart.
  before.dispatch(lessonActions.updateLessonCompleted('greeting', 100));
  before.dispatch(downloadLessonOffline('complaints'));
  await before.until('SAVE_DATA_OFFLINE');
  const { offline, config } = before.getState();

  // Only the offline copies and the configuration pass over, so the lesson and its course must be
  // found in the copies.
  const { dispatch, getState, until } = startLearner('ada@example.com', {
    offline,
    config: { ...config, isOnline: false, isCutOff: true },
  });
  dispatch(lessonActivityActions.didOpenLessonActivity('complaints', 'Lesson'));
  await until('DID_OPEN_LESSON_ACTIVITY_COMPLETED');
  expect(lessonActivitySelectors.isLessonAvailableForActivity(getState(), 'complaints', 'Lesson')).toBe(true);
  dispatch(lessonActions.updateLessonCompleted('complaints', 100));
  dispatch(courseActions.calculateCourseCompletion('service'));
  // One is `greeting`, completed before the restart, the other `complaints`, completed after it: 1
  // + 1 = 2.
  expect(courseSelectors.getCourseProgress('service', getState())?.lessonsCompleted).toBe(2);
});

// The pattern picks the answers that carry the new id. In the first case only those about courses
// do, so lessons still name `service`; in the second, lessons and breadcrumbs name `service-2` as
// well.
test.each([
  ['old', /api\/courses\//],
  ['new', /api\/(?:courses|lessons|breadcrumb-info)\//],
])('a course that came under another id stays on the device, where its lessons name the %s one', async (_, renamed) => {
  const { stored } = fakePhone();
  const before = startLearner();
  const answer = fetch;
  // A request for `service-2` is passed on as one for `service`, so both get the same answer. The
  // quotes in the replacement limit it to whole JSON strings, and passing `reply` on keeps its
  // status and headers.
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const reply = await answer(url.replace('service-2', 'service'), init);
    return renamed.test(url) ? new Response((await reply.text()).replaceAll('"service"', '"service-2"'), reply) : reply;
  });
  before.dispatch(courseActions.fetchSyncCourse('service'));
  await before.until('FETCH_SYNC_COURSE_COMPLETED');
  before.dispatch(downloadLessonOffline('greeting'));
  await before.until('SAVE_DATA_OFFLINE');
  const { offline, config } = before.getState();

  const { dispatch, getState, until } = startLearner('ada@example.com', {
    offline,
    config: { ...config, isOnline: false, isCutOff: true },
  });
  // Each tidies up before the next has its turn.
  for (const id of ['one', 'another']) dispatch(deleteLessonOffline(id));
  // Neither lesson was downloaded; the deletions only set off the tidying. The second success
  // shows that the first round of it is over.
  for (let turn = 0; turn < 2; turn++) await until('DELETE_LESSON_OFFLINE_SUCCESS');
  // `cleanUp` also keeps a collection that lists the old id, because `newIds` leads from there to
  // the copy's present one.
  expect(stored()).toEqual(expect.arrayContaining(['courses/service-2', 'collections/shop-floor']));
  expect(collectionSelectors.getCollection('shop-floor', getState())).toBeDefined();
  for (const id of ['service', 'service-2']) expect(courseSelectors.getCourse(id, getState())?.id).toBe('service-2');
});

test('downloads take turns: only that of a deleted lesson ends, and a failed one takes nothing along', async () => {
  const { line, stop, stored } = fakePhone();
  const { dispatch, getState, until } = startLearner();
  const statuses = () => Object.keys(getState().offline.status);
  // A slow transfer reports all its bytes but never ends. `greeting` therefore stays at 99 and the
  // other two wait behind it.
  line.isSlow = true;
  for (const id of ['greeting', 'advising', 'complaints']) dispatch(downloadLessonOffline(id));
  // Nobody may call it stored yet.
  await vi.waitFor(() => expect(getState().offline.status.greeting?.progress).toBe(99));
  await vi.waitFor(() => expect(stored()).toContain('lessons/greeting'));
  // `advising` is still waiting, so its deletion must leave the running transfer of `greeting`
  // alone.
  dispatch(deleteLessonOffline('advising'));
  await until('DELETE_LESSON_OFFLINE_SUCCESS');
  expect(stop).not.toHaveBeenCalled();
  expect(statuses()).toEqual(['greeting', 'complaints']);

  line.isSlow = false;
  // This one is under way, so its transfer has to be stopped before `complaints` gets its turn.
  // The save awaited next is that of `complaints`, as `greeting` never got so far.
  dispatch(deleteLessonOffline('greeting'));
  await until('SAVE_DATA_OFFLINE');
  expect(stop).toHaveBeenCalled();
  await vi.waitFor(() => expect(statuses()).toEqual(['complaints']));

  line.isDown = true;
  vi.spyOn(console, 'error').mockReturnValue();
  dispatch(downloadLessonOffline('greeting'));
  await until('SHOW_TOAST');
  await until('DELETE_LESSON_OFFLINE_SUCCESS');
  await vi.waitFor(() => expect(stored()).not.toContain('lessons/greeting'));
  // The failed lesson belongs to the same course as `complaints`, whose copy still needs the
  // course folder.
  expect(stored()).toEqual(expect.arrayContaining(['lessons/complaints', 'courses/service']));
  expect(getState().offline).toMatchObject({ downloading: false, status: { complaints: { progress: 100 } } });
});

test('a start and a lost line delete what is not complete, a line that is back only what is over and not being played', async () => {
  const { line, stored } = fakePhone(
    'lessons/half',
    'lessons/old',
    'lessons/kept',
    'lessons/of-somebody-else',
    'courses/of-somebody-else',
  );
  // `half` is incomplete and `old` has expired, so both go. `played` has expired too but is on
  // screen, and stays. `withdrawn` goes although it is complete and in date. The folders made
  // above have no entry that survives, so none of them may remain.
  const status = {
    played: { progress: 100, expiryDate: '2020-01-01T00:00:00.000Z' },
    half: { progress: 40 },
    old: { progress: 100, expiryDate: '2020-01-01T00:00:00.000Z' },
    greeting: { progress: 100, expiryDate: '2099-01-01T00:00:00.000Z' },
    withdrawn: { progress: 100, expiryDate: '2099-01-01T00:00:00.000Z' },
  };
  vi.spyOn(console, 'error').mockReturnValue();
  const { dispatch, getState, until } = startLearner('ada@example.com', {
    offline: { ...initialOfflineState, status },
  });
  const statuses = () => Object.keys(getState().offline.status);
  await vi.waitFor(() => expect(statuses()).toEqual(['played', 'greeting']));
  await vi.waitFor(() => expect(stored()).toEqual([]));

  // Keeps `advising` incomplete, so that the same download can be seen to outlast the return of
  // the line and to go when the line is lost.
  line.isSlow = true;
  dispatch(downloadLessonOffline('advising'));
  await vi.waitFor(() => expect(stored()).toContain('lessons/advising'));
  dispatch(configActions.setOnline(true, false));
  await until('FETCH_LESSONS_ACCESS_SUCCESS');
  expect(statuses()).toEqual(['played', 'greeting', 'advising']);
  dispatch(configActions.setOnline(false, true));
  await vi.waitFor(() => expect(statuses()).toEqual(['played', 'greeting']));
  await vi.waitFor(() => expect(stored()).toEqual([]));
});
