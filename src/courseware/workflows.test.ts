/*
 * Runs the courseware workflows against a started learner and checks what they leave in the state.
 * A typical test dispatches an action, waits with `until` for the action that ends the workflow,
 * and then reads the outcome through selectors, as a screen would. To make a request fail, lag or
 * answer differently, a test replaces the global `fetch` after `startLearner`, often keeping the
 * former one to pass other requests on. The route is shared by the whole module and set back
 * before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { initialRootState } from '@/app/rootReducer';
import { startLearner, stayAt } from '@/app/testing';
import type { Path } from '@/core/requests/endpoints';
import { sendDirectly } from '@/core/requests/sendDirectly';
import type { RouteMatch, RouteName } from '@/core/router/routes';
import { __store } from '@/core/store/createAppStore';
import { leaveUncounted } from '@/core/testing/leaveUncounted';
import { collectionActions } from './collections/actions';
import { collectionSelectors } from './collections/selectors';
import { courseActions } from './courses/actions';
import { courseSelectors } from './courses/selectors';
import { documentSelectors } from './documents/selectors';
import { lessonActions, lessonActivityActions } from './lessons/actions';
import { updateLocks } from './lessons/prerequisites';
import { areLocksKnown, isLessonDone } from './lessons/records';
import { lessonSelectors } from './lessons/selectors';
import type { Lesson, LessonSummary } from './lessons/state';
import { lockedDialogSelectors } from './lockedDialog/selectors';
import { playlistActions } from './playlists/actions';
import { playlistSelectors } from './playlists/selectors';
import { slideProgressSelectors } from './slideProgress/selectors';

/**
 * Read by the closures handed to `stayAt` whenever they are called, so a test can still change the
 * place after `beforeEach` has run.
 */
let route: RouteName;
/**
 * While true, `isShown` says yes to any route name, as if a second screen stood next to the main
 * one.
 */
let isBeside: boolean;

// The locked course tests write to both variables, so without this reset their place would leak
// into the next test.
beforeEach(() => {
  route = 'course';
  isBeside = false;
  const getMain = () => ({ routeName: route, params: {} }) as RouteMatch;
  stayAt(route, { getMain, getOpened: getMain, isShown: (routeName) => routeName === route || isBeside });
});

/**
 * The dialog's text is markup. With the tags taken out, 'complete <b>Serving customers</b>.'
 * compares as 'complete Serving customers.'.
 */
const plainText = (html: string) => html.replace(/<[^>]+>/g, '');

test('a course arrives with its lessons and documents, and says what each waits for', async () => {
  const { dispatch, getState, until } = startLearner();
  // One sync brings the course and its lesson summaries. `isLoading` is checked after the
  // completing action, because it must have fallen back by then.
  dispatch(courseActions.fetchSyncCourse('service'));
  await until('FETCH_SYNC_COURSE_COMPLETED');
  const { courses, isLoading } = getState().courseware;
  expect(isLoading).toBe(false);
  expect(courses.courses.service?.lessonSummaries.map(({ title }) => title)).toContain('When something went wrong');

  // The lesson has to be loaded before its activity is opened, since opening is the step that
  // finds out what it still waits for.
  dispatch(lessonActions.fetchLessonWithProgress('complaints'));
  await until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
  dispatch(lessonActivityActions.didOpenLessonActivity('complaints', 'Lesson'));
  await until('DID_OPEN_LESSON_ACTIVITY_COMPLETED');
  // The text is there although the dialog is closed: with the route at 'course', the reason is
  // worked out but no dialog opens.
  expect(plainText(lockedDialogSelectors.getContentText(getState()))).toBe(
    'To access this lesson, you need to complete The first ten seconds.',
  );
  // The course's screen says it in place.
  expect(getState().lockedDialog.isOpen).toBe(false);
});

test('a lesson that was left half done goes on also where nobody answers', async () => {
  const { dispatch, getState, until } = startLearner();
  // Rejects with a TypeError, which is how `fetch` itself reports that no connection could be
  // made, as opposed to an answer with an error status.
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  // Both entries share the attempt 'run', and the restored attempt is expected to carry that same
  // id.
  const run = { lesson_id: 'greeting', is_lesson: true, attempt: 'run' };
  const answer = { type: 'slide', id: 'greeting-2', correct: true, configuration: { nb_stars: 2 } };
  // These stand for work done earlier: one slide only viewed, one answered with two stars. They
  // are left before the lesson is fetched, so the load can build the attempt from them.
  leaveUncounted([
    { ...run, type: 'view', id: 'greeting-1' },
    { ...run, ...answer, starsRewarded: { earned: 2 } },
  ]);
  dispatch(lessonActions.fetchLessonWithProgress('greeting'));
  // The load does end in failure. What follows shows that the attempt is there all the same.
  await until('FETCH_LESSON_WITH_PROGRESS_FAILURE');
  // With no attempt the empty object makes both names undefined, so the comparison below fails
  // with a readable difference and not with a TypeError here.
  const { attemptId, slides } = lessonSelectors.getLessonAttempt('greeting')(getState()) ?? {};
  expect([attemptId, slides?.map(({ id }) => id)]).toEqual(['run', ['greeting-1', 'greeting-2']]);
  expect(slideProgressSelectors.getEarnedStars('greeting')(getState())).toBe(2);
});

test('a lesson stays closed while nobody can say that what it waits for was withdrawn', async () => {
  const { dispatch, getState, until } = startLearner();
  // Kept so that the stub can hand on the requests it does not answer itself.
  const answer = globalThis.fetch;
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    // As of assignments, which are no lessons.
    if (url.includes('lessons/access')) return Response.json([{ lessonId: 'greeting', hasAccess: false }]);
    // Holds the course back for 200 ms, so the answer about the lesson can come in well before the
    // course is known.
    if (url.includes('courses/service/sync')) await new Promise((resolve) => setTimeout(resolve, 200));
    return answer(url, init);
  });
  dispatch(lessonActions.fetchLessonWithProgress('complaints'));
  await until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
  dispatch(lessonActivityActions.didOpenLessonActivity('complaints', 'Lesson'));
  await until('DID_OPEN_LESSON_ACTIVITY_COMPLETED');
  // Asks for an explicit false. A missing progress would give undefined and fail the test.
  expect(lessonSelectors.getLessonProgress('complaints', getState())?.unlocked).toBe(false);
  dispatch(lessonActions.fetchLessonsAccess(['greeting']));
  await until('FETCH_LESSONS_ACCESS_SUCCESS');
  // Having no access to a lesson must not pass for having done it, or whatever waits for
  // 'greeting' would open.
  expect(isLessonDone('greeting', getState())).toBe(false);
});

// `told` lists the lessons whose progress is in the live state, `stored` those whose progress is
// only in the offline part. The title takes the first two columns, and the last two fall back to
// an empty list and to being online.
test.each<[outcome: string, kind: string, told: string[], stored?: string[], isOnline?: boolean]>([
  ['closes', 'that is still to do', ['before', 'after']],
  ['stays open', 'whose progress did not come', ['after']],
  ['stays open', 'of which only the device tells, from before the start', [], ['before', 'after']],
  ['stays open', 'that may have been withdrawn since the line was lost', ['before', 'after'], [], false],
])('an open lesson %s behind one %s', async (outcome, _, told, stored = [], isOnline = true) => {
  const { config, courseware, offline } = structuredClone(initialRootState());
  // Unlocked but not completed. As 'after' starts out open, a false at the end can only have been
  // written by the update.
  const progressOf = (lessonId: string) => ({ lessonId, unlocked: true, opened: false, completed: false });
  // Holds the same `courseware` and `offline` objects that are filled in below, so those later
  // writes still reach the learner's starting state.
  const saved = { config: { ...config, isOnline }, courseware, offline };
  courseware.lessons.lessonsProgress = Object.fromEntries(told.map((id) => [id, progressOf(id)]));
  offline.courseware.lessons.lessonsProgress = Object.fromEntries(stored.map((id) => [id, progressOf(id)]));
  // Only the fields needed here are given, hence the cast: 'after' waits for 'before'.
  const row = { lessonId: 'after', prerequisites: [{ id: 'before', title: '' }] } as LessonSummary;
  // The update is handed over as a function, so that it is created for the started store and works
  // on the saved state.
  const { getState, until } = startLearner('ada@example.com', saved, [() => updateLocks([row])]);
  await until('UPDATE_LESSONS_UNLOCK');
  // Compares with a boolean made from the title's word: 'closes' expects false, 'stays open'
  // expects true.
  expect(lessonSelectors.getLessonProgress('after', getState())?.unlocked).toBe(outcome === 'stays open');
});

test('a lesson on the device opens also where nobody tells of what came before', () => {
  // A copy of its own, since the test writes straight into the state without a store.
  const state = structuredClone(initialRootState());
  const { lessons } = state.offline.courseware;
  lessons.lessonsProgress.after = { lessonId: 'after', unlocked: true, opened: false, completed: false };
  // A function, because the same question is asked twice, before and after the lesson is put on
  // the device.
  const isKnown = () => areLocksKnown({ id: 'after', prerequisites: ['before'] } as Lesson, state);
  expect(isKnown()).toBe(false);
  // Even null as the value is enough: the entry under the lesson's id decides, while the stored
  // progress alone did not.
  lessons.lessons.after = null;
  expect(isKnown()).toBe(true);
});

test('a document of which nobody knows whether it is open counts as not loaded', async () => {
  const { dispatch, getState, until } = startLearner();
  const answer = globalThis.fetch;
  // Lets the real answer through and blanks only the documents' progress, so the documents
  // themselves still arrive.
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    const reply = await (await answer(...request)).json();
    return Response.json({ ...reply, briefcaseDocumentsProgress: null });
  });
  dispatch(courseActions.fetchSyncCourse('welcome'));
  await until('FETCH_SYNC_COURSE_COMPLETED');
  // The course sync completes, yet the single document reports an error, because its lock cannot
  // be told without progress.
  expect(documentSelectors.getFetchErrorCode(getState(), 'welcome', 'house-rules')).toBe('NullResponse');
});

test('a document that was taken out of its course is gone here, too', async () => {
  const { dispatch, getState, until } = startLearner();
  // Reads the state anew at each call, so the list can be compared before and after the second
  // sync.
  const titles = () =>
    documentSelectors
      .getBriefcaseSummaryCardList('welcome')(getState())
      .map(({ title }) => title);
  const sync = async () => {
    dispatch(courseActions.fetchSyncCourse('welcome'));
    await until('FETCH_SYNC_COURSE_COMPLETED');
  };
  await sync();
  // The first document is the one to disappear. The rest must remain in the same order.
  const [taken, ...others] = titles();
  const answer = globalThis.fetch;
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    // The default covers answers that carry no documents, on which `filter` would otherwise throw.
    const { briefcaseDocuments = [], ...reply } = await (await answer(...request)).json();
    const documents = briefcaseDocuments.filter(({ title }: { title: string }) => title !== taken);
    return Response.json({ ...reply, briefcaseDocuments: documents });
  });
  await sync();
  // `expect.anything()` refuses undefined, so the test cannot pass on a course that had no
  // documents to begin with.
  expect([taken, titles()]).toEqual([expect.anything(), others]);
});

test('progress comes in batches, one after the other, and a failed one is left out', async () => {
  const { dispatch, until, requests } = startLearner();
  const answer = globalThis.fetch;
  // Only the batch with 'course-150' fails. It is answered here and never reaches the former
  // `fetch`, which is why it is absent from `requests` below.
  vi.stubGlobal('fetch', (url: string, init: RequestInit) =>
    url.includes('course-150') ? Promise.resolve(new Response('{}', { status: 503 })) : answer(url, init),
  );
  // 250 ids make batches of 100, 100 and 50. 'course-150' falls into the second, which holds 100
  // to 199.
  dispatch(courseActions.fetchCoursesProgress(Array.from({ length: 250 }, (_, index) => `course-${index}`)));
  // The first and third batch remain, and 100 + 50 gives the 150.
  expect(await until('FETCH_COURSES_PROGRESS_SUCCESS')).toMatchObject({ payload: { totalCount: 150 } });
  // Splitting at the parameter name yields one piece more than there are ids, hence the minus one.
  expect(requests.map((path) => path.split('courseIds=').length - 1)).toEqual([100, 50]);

  // Now no batch succeeds, and only then does the whole workflow end in failure.
  vi.stubGlobal('fetch', () => Promise.resolve(new Response('{}', { status: 503 })));
  dispatch(courseActions.fetchCoursesProgress(['course-1']));
  await until('FETCH_COURSES_PROGRESS_FAILURE');
});

// The columns are the place, the course, whether the dialog opens, and the text. A place with
// 'beside' keeps its first word as the route and sets `isBeside`.
test.each([
  ['home', 'till', true, 'To access this course, you need to complete Serving customers.'],
  ['course', 'sale', true, 'This course expired on'],
  ['courseCollection', 'till', true, 'To access this course, you need to complete Serving customers.'],
  ['courseCollection beside it', 'till', false, 'To access this course, you need to complete Serving customers.'],
])('on the route %s the locked course %s says why', async (place, courseId, isOpen, text) => {
  // Must come before the course is opened. 'courseCollection beside it' gives the route
  // 'courseCollection' with any other screen counting as shown too, so the dialog stays shut.
  [route, isBeside] = [place.split(' ')[0] as RouteName, place.includes('beside')];
  const { dispatch, getState, until } = startLearner();
  // The collections come first, because they bring the courses whose locks are looked at when one
  // is opened.
  dispatch(collectionActions.fetchCollectionsWithProgress({ page: 1, pageSize: 999 }));
  await until('FETCH_COLLECTIONS_WITH_PROGRESS_COMPLETED');
  dispatch(courseActions.didOpenCourse(courseId));
  // This action is awaited in the closed case as well: the reason is stored either way, and only
  // `isOpen` differs.
  await until('OPEN_LOCKED_DIALOG');
  expect(getState().lockedDialog.isOpen).toBe(isOpen);
  expect(plainText(lockedDialogSelectors.getContentText(getState()))).toContain(text);
});

test('collections are asked for until all are there, and a course in two of them is completed once', async () => {
  const { dispatch, getState, until } = startLearner();
  // With two to a page and more than four in all, at least three pages are needed before the
  // counts can agree.
  dispatch(collectionActions.fetchCollectionsWithProgress({ page: 1, pageSize: 2 }));
  await until('FETCH_COLLECTIONS_WITH_PROGRESS_COMPLETED');
  const { items, totalCount } = getState().courseware.collections;
  expect(totalCount).toBeGreaterThan(4);
  expect(Object.keys(items)).toHaveLength(totalCount);

  const [collection] = Object.values(items);
  // The same collection under a second id puts each of its courses into two collections.
  const reply = { items: [collection, { ...collection, id: 'again' }], totalCount: 2, totalCourses: 2 };
  dispatch(collectionActions.fetchCollectionsSuccess({ options: { page: 1 } }, reply as never));
  const [course] = collection?.courses ?? [];
  const progress = { courseId: course?.courseId, completed: true, completedDate: '2026-01-05T09:00:00Z' };
  dispatch(courseActions.fetchCoursesProgressSuccess({ ids: [] }, { items: [progress], totalCount: 1 } as never));
  // A selector that simply walked through the collections would list the course twice here.
  const completed = collectionSelectors.getCoursesCompleted(getState()).map(({ courseId }) => courseId);
  expect(completed).toContain(course?.courseId);
  // A set drops duplicates and keeps the order, so the lists are equal only if no id occurs twice.
  expect(completed).toEqual([...new Set(completed)]);
});

test('each load of a path tells where the learner goes on', async () => {
  const learner = startLearner();
  // Copies this learner's functions onto the shared store, so code that imports `__store` instead
  // of being given one meets the same learner.
  Object.assign(__store, learner);
  const { dispatch, getState } = learner;
  // Tries again until the item appears, as no single action is named here that marks the moment.
  const expectNext = (id: string) =>
    vi.waitFor(() =>
      expect(getState().courseware.playlists.playlistItems['first-month']?.nextItem).toEqual({ id, type: 'lesson' }),
    );
  dispatch(playlistActions.fetchPlaylistItemWithProgress('first-month'));
  // The first course is done; of the second, the first lesson.
  await expectNext('first-day');
  // Each id serves as client id, attempt and entity at once, which keeps the two results distinct.
  const passes = ['first-day', 'words-between-us'].map((entity) => ({
    ...{ ClientId: entity, type: 'attempt', attempt: entity, entity, courseId: 'welcome' },
    ...{ score: 100, successful: true },
  }));
  // Awaited, so that the results are in before the path is loaded again. The second load must then
  // lead past both lessons to 'handover'.
  await sendDirectly('POST', 'api/Interactions/batch' as Path, passes);
  dispatch(playlistActions.fetchPlaylistItemWithProgress('first-month'));
  await expectNext('handover');
});

test('a lesson that is not there is asked for once, and nobody waits for it any more', async () => {
  const { dispatch, getState, requests, until } = startLearner();
  dispatch(lessonActions.fetchLessonWithProgress('nowhere'));
  await until('FETCH_LESSON_WITH_PROGRESS_FAILURE');
  // Exactly one: a lesson that does not exist must not set off repeated requests.
  expect(requests.filter((path) => path.startsWith('/api/lessons/sync'))).toHaveLength(1);
  expect(getState().courseware.isLoading).toBe(false);
});

test('an empty answer to a path says that there is none', async () => {
  const { dispatch, getState, until } = startLearner();
  // A `Response` without arguments has status 200 and an empty body, so the request succeeds and
  // yet brings nothing.
  vi.stubGlobal('fetch', async () => new Response());
  dispatch(playlistActions.fetchPlaylistItemWithProgress('nowhere'));
  await until('FETCH_PLAYLIST_ITEM_WITH_PROGRESS_FAILURE');
  expect(playlistSelectors.getFetchErrorCode(getState(), 'nowhere')).toBe('NotSpecified');
});

// Each row names the kind, the id, the part of the URL that fails, the actions of a visit, the
// selector for the error, and the action that ends the second, successful visit.
test.each([
  [
    'course',
    'service',
    'lesson-progress',
    [courseActions.fetchSyncCourse('service')],
    courseSelectors.getCourseSyncErrorCode,
    'UPDATE_COURSES_UNLOCK',
  ],
  [
    'lesson',
    'greeting',
    'lesson-progress',
    [lessonActions.fetchLessonWithProgress('greeting')],
    lessonSelectors.getFetchErrorCode,
    'FETCH_LESSON_WITH_PROGRESS_SUCCESS',
  ],
  [
    'collection',
    'shop-floor',
    'courseprogress',
    [collectionActions.fetchCollectionsWithProgress({ ids: ['shop-floor'] })],
    collectionSelectors.getFetchErrorCode,
    'FETCH_COLLECTIONS_WITH_PROGRESS_SUCCESS',
  ],
  [
    'path',
    'refresher',
    'courseprogress',
    [playlistActions.fetchPlaylistItemWithProgress('refresher')],
    playlistSelectors.getFetchErrorCode,
    'FETCH_PLAYLIST_ITEM_WITH_PROGRESS_SUCCESS',
  ],
])(
  'the %s %s whose progress does not come has failed to load, until it comes',
  async (_, id, path, visit, getErrorCode, end) => {
    const { dispatch, getState, until } = startLearner();
    const answer = globalThis.fetch;
    // Only the progress fails. The item itself arrives, and still has to count as not loaded.
    vi.stubGlobal('fetch', (url: string, init: RequestInit) =>
      url.includes(path) ? Promise.resolve(new Response('{}', { status: 503 })) : answer(url, init),
    );
    for (const action of visit) dispatch(action);
    // Polls the error, since the rows share no action that would mark the failed end.
    await vi.waitFor(() => expect(getErrorCode(getState(), id)).toBe('NullResponse'));

    // From here on the progress is answered again. The same visit must then clear the error, not
    // merely load the data.
    vi.stubGlobal('fetch', answer);
    for (const action of visit) dispatch(action);
    await until(end);
    expect(getErrorCode(getState(), id)).toBeUndefined();
  },
);
