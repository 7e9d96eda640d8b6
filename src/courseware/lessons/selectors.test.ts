/*
 * Checks what the lesson selectors answer for states built by stateWith: the status of a lesson,
 * daily limits, course completion, the next lesson, slides, offline copies and memoized rows. The
 * clock stands still at a fixed noon, and tests that move it are set back afterwards, so ages and
 * calendar days come out the same on each run. Small builders supply a valid record, of which a
 * case overrides just the fields it is about. Some tests also send actions through the reducer and
 * read the result with the selectors, to check that the two agree.
 */
import type { Slide } from '@slides/lesson';
import { afterEach, expect, test, vi } from 'vitest';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { initialOfflineState, type OfflineState } from '@/courseware/offline/state';
import { courseSelectors } from '../courses/selectors';
import type { CompletionCriteria, Course } from '../courses/state';
import { stateWith } from '../testing';
import { lessonActions } from './actions';
import type { LessonProgress, LessonsProgress } from './progress';
import { lessonsReducer } from './reducer';
import { lessonSelectors } from './selectors';
import type { Lesson, LessonSummary } from './state';

/** A Wednesday, at noon. */
const now = new Date(2026, 2, 4, 12);

// Only Date is faked, so real timers and promises go on working. This must run before the tables
// below are built, because their rows compute dates from the current time while the module loads.
vi.useFakeTimers({ now, toFake: ['Date'] });
afterEach(() => void vi.setSystemTime(now));

/**
 * Counts back from the clock at the moment of the call, so a test that moves the clock has to do
 * so first.
 */
const ago = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

/**
 * The cast lets the builder leave out fields that the cases don't need.
 */
const summary = (changes: Partial<LessonSummary> = {}): LessonSummary =>
  ({ typeName: 'LessonSummary', lessonType: 'Lesson', lessonId: 'a', title: 'A', ...changes }) as LessonSummary;

/**
 * By default the lesson is open to the learner but not yet looked at, so a case with no changes
 * gives the status 'new'.
 */
const progress = (changes: Partial<LessonProgress> = {}): LessonProgress => ({
  lessonId: 'a',
  unlocked: true,
  opened: false,
  completed: false,
  ...changes,
});

const restricted = (restriction: object) => ({ features: { attemptRestrictionApiResource: restriction } });
/**
 * Zero times together with a recent date describes a learner whose count was reset: the date alone
 * must not lock the lesson.
 */
const failed = (minutesAgo: number, times = 1) => ({
  numberOfFailedAttempts: times,
  lastFailedAttemptDate: ago(minutesAgo),
});
/**
 * Expects two digits, as in '04', and gives midnight UTC. The cases expect the end date to count
 * as a whole day: at noon on the 4th, a window that ends on the 4th is still open.
 */
const day = (date: string) => `2026-03-${date}T00:00:00Z`;
const window = (start: string, end: string) => ({ planning: { startDateTime: day(start), endDateTime: day(end) } });

// The columns are the name, changes to the summary, changes to the progress, further state, and
// the expected status. A null progress means that none is stored, whereas {} stands for the
// default record.
test.each<[string, Partial<LessonSummary>, Partial<LessonProgress> | null, Parameters<typeof stateWith>[0], string]>([
  ['without progress', {}, null, {}, 'new'],
  ['unlocked', {}, {}, {}, 'new'],
  ['still locked', {}, { unlocked: false }, {}, 'locked'],
  ['completed', {}, { completed: true }, {}, 'complete'],
  ['made for another platform, even without progress', { platformsAvailable: ['iOS'] }, null, {}, 'platform-disabled'],
  ['on its last day', window('01', '04'), {}, {}, 'new'],
  ['on the day after', window('01', '03'), {}, {}, 'locked'],
  ['before its first day, even without progress', window('05', '09'), null, {}, 'locked'],
  [
    'that is a live session, whenever',
    { lessonType: 'Conference', ...window('05', '09') },
    { unlocked: false },
    {},
    'new',
  ],
  ['failed a moment ago', restricted({ lockIntervalMin: 30 }), failed(10), {}, 'locked'],
  ['failed long ago', restricted({ lockIntervalMin: 30 }), failed(31), {}, 'new'],
  ['failed, but its course began anew', restricted({ lockIntervalMin: 30 }), failed(10, 0), {}, 'new'],
  ['completed once and for all', restricted({ shouldLockOnCompletion: true }), { completed: true }, {}, 'locked'],
  ['locked for others than reviewers', window('05', '09'), { unlocked: false }, { roles: ['reviewer'] }, 'new'],
])('a lesson %s', (_, changes, itsProgress, contents, status) => {
  // Without a record the map stays empty, which is how a lesson looks before any progress has
  // arrived.
  const lessonsProgress: LessonsProgress = itsProgress ? { a: progress(itsProgress) } : {};
  const state = stateWith({ ...contents, lessons: { lessonsProgress } });
  // No course id is passed, so the status 'required' can't come up here.
  expect(lessonSelectors.getLessonStatus(summary(changes), state).id).toBe(status);
});

/**
 * In minutes, the unit that ago takes.
 */
const HOUR = 60;
// The columns are the name, the day in March, the ages of earlier completions, whether the lesson
// itself is done, whether weekends are allowed, and the expected code. At noon, a completion 25
// hours old no longer counts and one 23 hours old does, so with a limit of two the first case is
// open and the second is not. A lesson done before escapes the limit but not the weekend, and
// where both apply the limit is named.
test.each<[string, number, number[], boolean, boolean, string]>([
  ['below the limit of the day', 4, [25 * HOUR, HOUR], false, false, ''],
  ['at the limit', 4, [23 * HOUR, HOUR], false, false, 'limit'],
  ['at the limit, for a lesson done before', 4, [23 * HOUR, HOUR], true, false, ''],
  ['on Saturday', 7, [], false, false, 'weekend'],
  ['on Saturday, for a lesson done before', 7, [], true, false, 'weekend'],
  ['on Saturday at the limit', 7, [HOUR, HOUR], false, false, 'limit'],
  ['on Saturday, where learners may', 7, [], false, true, ''],
])('%s', (_, date, completions, completed, lessonOnWeekends, code) => {
  // Comes before the state is built, because ago measures the completions from this moment.
  vi.setSystemTime(new Date(2026, 2, date, 12));
  const state = stateWith({
    content: { nbLessonsPerDay: 2, lessonOnWeekends },
    lessonCompletedDates: completions.map(ago),
  });
  expect(lessonSelectors.isLockedToday(progress({ completed }), state)).toBe(code);
});

test('days are those of the learner’s clock, also when it is set forward', () => {
  // Node reads the zone anew when TZ changes, so the dates built below are in New York time. There
  // the clock goes forward in the night to 8 March 2026.
  vi.stubEnv('TZ', 'America/New_York');
  const statusAt = (...time: [day: number, hours: number, minutes: number]) => {
    vi.setSystemTime(new Date(2026, 2, ...time));
    return lessonSelectors.getLessonStatus(summary(window('08', '08')), stateWith()).id;
  };
  // The window is the 8th alone. These are the last minute before it, two moments within it and
  // the first minute after it, all by the local clock, although the window itself is written in
  // UTC.
  const times = [statusAt(7, 23, 59), statusAt(8, 0, 1), statusAt(8, 23, 59), statusAt(9, 0, 0)];
  expect(times).toEqual(['locked', 'new', 'new', 'locked']);

  // The night from the 7th to the 8th was an hour short.
  vi.setSystemTime(new Date(2026, 2, 8, 12));
  // Noon on the 7th was just 23 hours ago. So 23.5 hours back is 11:30 on the 7th, before the same
  // time yesterday, and 22.5 hours back is 12:30, after it. One completion counts, which is below
  // the limit of two; a span of 24 full hours would have counted both.
  const lessonCompletedDates = [ago(23.5 * HOUR), ago(22.5 * HOUR)];
  const state = stateWith({ content: { nbLessonsPerDay: 2 }, lessonCompletedDates });
  expect(lessonSelectors.isLockedToday(progress(), state)).toBe('');
  // The hook above resets the time but not the zone, which would otherwise reach the tests that
  // follow.
  vi.unstubAllEnvs();
});

/**
 * Single letters, so that a string such as 'ab' can name a set of lessons in the table below.
 */
const ids = ['a', 'b', 'c', 'd'];
const fourLessons = ids.map((lessonId) => summary({ lessonId }));

// The columns are the name, the criteria, the completed lessons, the opened ones, and the expected
// outcome. The share is of all four lessons, so one of two mandatory lessons gives 1/4 and not
// 1/2, but it is 1 once the mandatory ones are done. A rule in percent leaves the share as it is:
// two of four under a rule of 50 is complete at 0.5.
test.each<[string, Partial<CompletionCriteria>, string, string, boolean, number]>([
  ['half of the lessons', { percentage: 50 }, 'ab', 'ab', true, 0.5],
  ['too few', { percentage: 75 }, 'ab', 'abcd', false, 0.5],
  ['all, where nothing else is said', {}, 'abc', 'abcd', false, 0.75],
  ['opened ones, where that is enough', { openToComplete: true }, '', 'abcd', true, 1],
  ['the mandatory ones', { milestone: 'lessons', lessonIds: ['a', 'b'] }, 'ab', 'ab', true, 1],
  ['one of two mandatory ones', { milestone: 'lessons', lessonIds: ['a', 'b'] }, 'a', 'ab', false, 0.25],
  [
    'all, where the record leaves the rule out',
    { percentage: null, lessonIds: null } as object,
    'ab',
    'ab',
    false,
    0.5,
  ],
  ['all, where none is asked for', { percentage: 0, milestone: 'lessons', lessonIds: [] }, 'ab', 'ab', false, 0.5],
  ['the mandatory ones that are left', { milestone: 'lessons', lessonIds: ['a', 'withdrawn'] }, 'a', 'a', true, 1],
  ['half, where none is mandatory', { milestone: 'lessons', lessonIds: [], percentage: 50 }, 'ab', 'ab', true, 0.5],
])('a course with %s', (_, criteria, completed, opened, isCompleted, percentageCompleted) => {
  // includes looks for a letter in the string here, so an empty string means that no lesson is
  // completed or opened.
  const lessonsProgress = Object.fromEntries(
    ids.map((id) => [id, progress({ lessonId: id, completed: completed.includes(id), opened: opened.includes(id) })]),
  );
  const state = stateWith({ lessons: { lessonsProgress } });
  expect(lessonSelectors.getCourseCompletion(fourLessons, criteria)(state)).toMatchObject({
    isCompleted,
    percentageCompleted,
  });
});

test('a course without lessons is never complete', () => {
  // Zero percent of nothing would be reached at once if the empty list weren't treated apart.
  expect(lessonSelectors.getCourseCompletion([], { percentage: 0 })(stateWith())).toMatchObject({
    isCompleted: false,
    percentageCompleted: 0,
  });
});

test('after a lesson comes the next one that the learner may open', () => {
  // The selector gives null where there is no next lesson; the optional chaining turns that into
  // undefined for the comparisons.
  const next = (lessonId: string, lessonsProgress = {}) =>
    lessonSelectors.getNextAccessibleLessonFromCurrentLessonId(
      lessonId,
      stateWith({
        courses: { courses: { course: { lessonSummaries: fourLessons } as Course } },
        lessons: {
          lessons: Object.fromEntries(ids.map((id) => [id, { id, courseId: 'course' } as Lesson])),
          lessonsProgress,
        },
      }),
    )?.lessonId;
  // The last lesson has no successor, and an id without a stored lesson leads to no course.
  expect([next('a'), next('d'), next('unknown')]).toEqual(['b', undefined, undefined]);
  // A locked successor ends the search: c is open, but it isn't offered in place of b.
  expect(next('a', { b: progress({ lessonId: 'b', unlocked: false }) })).toBeUndefined();
});

// Plain objects inherit both names, so a bare lookup by id would find something that was never
// stored.
test.each(['constructor', '__proto__'])('no record stands for "%s"', (id) => {
  const state = stateWith();
  const { getLesson, getLessonProgress, getLessonAttempt, getOfflineDownloadStatus } = lessonSelectors;
  const { getCourse, getCourseProgress } = courseSelectors;
  for (const read of [getLesson, getLessonProgress, getCourse, getCourseProgress])
    expect(read(id, state)).toBeUndefined();
  for (const read of [getLessonAttempt, getOfflineDownloadStatus]) expect(read(id)(state)).toBeUndefined();
  // toBe asks for the same object: an action for an unknown lesson must leave the state untouched,
  // not merely equal.
  expect(lessonsReducer(state.courseware.lessons, lessonActions.updateLessonOpened(id, 1))).toBe(
    state.courseware.lessons,
  );
});

test('the slides of a lesson hold the questions of a pool in its place', () => {
  const questions = ['q1', 'q2', 'q3'].map((id) => ({ id, type: 'dial', data: { title: id } }));
  const pool = (settings: object): Slide => ({
    id: 'p',
    type: 'question-pool',
    data: { content: questions, ...settings },
  });
  // Puts a plain title slide before the given one, to show that the pool expands in its place. The
  // second argument is what the learner's run of the pool has saved, if there is one.
  const slidesOf = (slide: Slide, contentEngineState?: object) => {
    const configuration = { slides: [{ id: 's', type: 'title', data: {} }, slide], styleConfiguration: {} };
    const items = { p: { lessonId: 'a', slideId: 'p', earnedStars: 0, contentEngineState } };
    const slideProgress = { a: { totalCount: 1, items } };
    return lessonSelectors.getLessonSlides('a')(
      stateWith({ slideProgress, lessons: { lessons: { a: { configuration } as Lesson } } }),
    );
  };
  // Before a draw the first questions stand in, as many as are to be asked, and their titles are
  // covered by a neutral one.
  expect(slidesOf(pool({ nbQuestionsToAsk: 2 })).map(({ id }) => id)).toEqual(['s', 'q1', 'q2']);
  expect(slidesOf(pool({ nbQuestionsToAsk: 2 }))[1]?.data.title).toBe('Question Pool Slide');
  expect(slidesOf(pool({ showAllSlidesInOrder: true })).map(({ id }) => id)).toEqual(['s', 'q1', 'q2', 'q3']);
  // With no settings a pool counts as one question.
  expect(slidesOf(pool({})).map(({ id }) => id)).toEqual(['s', 'q1']);
  // Once drawn, the saved order holds, q3 before q1, and the questions show their own titles. The
  // first slide has no title, so its id appears.
  const drawn = slidesOf(pool({ nbQuestionsToAsk: 2 }), { slides: ['q3', 'q1'], answers: {} });
  expect(drawn.map(({ id, data }) => data.title ?? id)).toEqual(['s', 'q3', 'q1']);
});

/**
 * The argument is the percentage downloaded. The description holds a relative path, which the test
 * below expects to see as a file on the device.
 */
const copies = (download: number, lessonProgress?: LessonProgress): OfflineState => ({
  ...initialOfflineState,
  status: { a: { progress: download } },
  courseware: {
    ...initialOfflineState.courseware,
    lessons: {
      lessons: { a: { id: 'a', title: 'Copy', description: 'downloads/lessons/a/x.png' } as Lesson },
      lessonsProgress: lessonProgress ? { a: lessonProgress } : {},
    },
  },
});

test('a copy stands in where the back end has sent nothing, with its media as files', () => {
  const device = { dataDirectory: 'file:///data/', applicationDirectory: '' };
  fakeDevice({ cordova: { file: device } });
  // Without a title the back end has sent no lesson, so the copy is all there is. The progress of
  // the copy is expected at any percentage, also while the lesson itself is still held back.
  const read = (isOnline: boolean, download: number, title?: string) => {
    const lessons: Record<string, Lesson> = title ? { a: { id: 'a', title } as Lesson } : {};
    const state = stateWith({ offline: copies(download, progress({ completed: true })), lessons: { lessons } });
    expect(lessonSelectors.getLessonProgress('a', state)?.completed).toBe(true);
    return lessonSelectors.getLesson('a', { ...state, config: { ...state.config, isOnline } });
  };
  // At 95 percent the copy isn't used, with or without a connection; at 100 it is used in both
  // cases.
  for (const isOnline of [true, false]) {
    expect(read(isOnline, 95)).toBeUndefined();
    expect(read(isOnline, 100)).toMatchObject({ title: 'Copy', description: 'file:///data/downloads/lessons/a/x.png' });
  }
  // When both exist, the connection decides: online the back end's edition wins, offline the copy
  // does.
  expect([read(true, 100, 'Newer')?.title, read(false, 100, 'Newer')?.title]).toEqual(['Newer', 'Copy']);
});

test('a newer edition that arrives during a run waits until the learner has seen how it went', () => {
  const [played, newer] = ['Played', 'Newer'].map((title) => ({ id: 'a', title }) as Lesson) as [Lesson, Lesson];
  const run = { attemptId: 'run', interactions: [], lesson: played };
  const steps = [
    lessonActions.startAttemptLesson('a', run),
    lessonActions.fetchLessonSuccess({ lessonId: 'a' }, { items: [newer] }),
    lessonActions.finishAttemptLesson('a', { ...run, score: 100, successful: true }),
    lessonActions.closeLesson('a', true),
    lessonActions.closeLessonSummaryDialog('a', true),
  ];
  // The state is handed from step to step, so the order of the actions is part of the test.
  let { lessons } = stateWith().courseware;
  const titles = steps.map((step) => {
    lessons = lessonsReducer(lessons, step);
    return lessonSelectors.getLesson('a', stateWith({ lessons }))?.title;
  });
  // The newer edition is stored at the second step, but shows only after the last, when the
  // summary dialog closes.
  expect(titles).toEqual(['Played', 'Played', 'Played', 'Played', 'Newer']);
});

test('the rows of a course stay the same lists while other lessons change', () => {
  // Lesson e appears twice, once in the listed module m and once in a module that the course
  // doesn't have.
  const lessonSummaries = [...fourLessons, ...['m', 'gone'].map((moduleId) => summary({ lessonId: 'e', moduleId }))];
  const course = { modules: [{ id: 'm', title: 'M' }], lessonSummaries } as Course;
  const [a, elsewhere] = [progress(), progress({ lessonId: 'elsewhere' })];
  // Of another lesson only the device remembers something.
  const offline = copies(100);
  // Changes the copy in place, which is possible because copies builds a new progress object when
  // it is given none.
  offline.courseware.lessons.lessonsProgress.e = progress({ lessonId: 'e', opened: true });
  // Builds a new state at each call, so equal lists can come only from memoizing on the parts that
  // matter.
  const rows = (lessonsProgress: Record<string, LessonProgress>) => {
    const state = stateWith({ courses: { courses: { course } }, lessons: { lessonsProgress }, offline });
    return [true, false].map((withModules) =>
      lessonSelectors.getMemoizedLessonsSummariesWithProgress(state, 'course', withModules),
    );
  };
  const [inModules, others] = rows({ a });
  const later = rows({ a, elsewhere });
  // The added record belongs to a lesson outside the course, so the very same lists must come
  // back.
  expect(later[0]).toBe(inModules);
  expect(later[1]).toBe(others);
  // The counterpart: a change to a lesson of the course has to reach its row.
  expect(rows({ a: { ...a, completed: true } })[1]?.[0]?.progress).toMatchObject({ completed: true });
  expect(inModules?.[0]?.progress).toMatchObject({ opened: true });
  // No lesson is lost with a module that the course doesn't list.
  expect([inModules, others].map((list) => list?.length)).toEqual([1, 5]);
});
