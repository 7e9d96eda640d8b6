/*
 * Checks how replies of the back end are corrected by work from this device that they do not show
 * yet. The tests put records in place with leaveUncounted, send replies through the functions
 * under test and compare what comes out. Calling `accept` marks the records as taken by the back
 * end, after which they still count for a limited time. Several tests read more than one reply in
 * a row, because what one reply has shown decides how the next is understood.
 */
import { expect, test, vi } from 'vitest';
import { leaveUncounted } from '@/core/testing/leaveUncounted';
import { endedRuns } from '@/core/tracking/endedRuns';
import type { Course } from './courses/state';
import {
  forgetUndone,
  withUncountedCourseProgress,
  withUncountedLessonProgress,
  withUncountedPerformance,
  withUncountedRun,
  withUncountedSlideProgress,
  withUncountedStars,
} from './uncountedWork';

/**
 * `attempt` names the run that the answer belongs to. `already_completed` and `local` hold what
 * this device knew when the answer was given, which later tells its own results from those made
 * elsewhere.
 */
const answer = (id: string, attempt: string) => ({
  ...{ type: 'slide', lesson_id: 'a', id, attempt },
  ...{ already_completed: false, local: { failedAttempts: 1 } },
});
const view = (id: string, attempt: string) => ({ type: 'view', lesson_id: 'a', id, attempt });
const end = (attempt: string) => ({ type: 'attempt', entity: 'a', attempt });
/**
 * `local.lessonsCompleted` is the number of lessons known to be done before this pass, so 0 makes
 * it the first one.
 */
const pass = (entity: string, courseId = 'c') => ({
  type: 'attempt',
  entity,
  courseId,
  successful: true,
  timestamp: 1,
  local: { failedAttempts: 0, lessonsCompleted: 0 },
});
const event = (name: string, timestamp = 1, id = 'c') => ({ type: 'event', name, id, timestamp });
const stored = { attemptId: 'known', slides: [{ id: 's1' }] };

// The columns are the unsent records, the reply, and the run and slides expected. An answer can
// open a run that the reply does not list, and views then add their slides to it. A view alone
// opens none, as the case with an empty reply shows.
test.each<[string, object[], object, string, string[]]>([
  ['nothing', [], stored, 'known', ['s1']],
  ['a run that began since', [answer('s1', 'new'), view('s2', 'new')], stored, 'new', ['s1', 's2']],
  ['further answers', [answer('s2', 'known')], stored, 'known', ['s1', 's2']],
  ['the end', [answer('s2', 'known'), end('known')], stored, '', []],
  ['the last view of a run that has ended', [view('s2', 'known')], {}, '', []],
  ['an answer that it refuses, of a run that has ended', [answer('s2', 'ended')], {}, '', []],
  ['an end whose result has left the device', [], { attemptId: 'ended', slides: [{ id: 's1' }] }, '', []],
])('where a learner goes on when the back end has yet to hear of %s', (_, unsent, reply, run, ids) => {
  leaveUncounted(unsent);
  const ended = { attempt: 'ended', score: 40, successful: false };
  // Only the run called `ended` counts as over on this device; other runs are unknown to the mock.
  vi.spyOn(endedRuns, 'find').mockImplementation((run) => (run === 'ended' ? ended : undefined));
  // A missing run and missing slides become an empty text and an empty list, so that one
  // comparison covers both outcomes.
  const { attemptId = '', slides = [] } = withUncountedRun('a', reply);
  expect([attemptId, slides.map(({ id }) => id)]).toEqual([run, ids]);
});

// The best score is the highest of all: 60 known with 70 and 65 waiting gives 70, while 80 known
// with 70 waiting stays 80.
test.each([
  ['a first success', {}, [70], { completed: true, bestScore: 70 }],
  ['a better score', { completed: true, bestScore: 60 }, [70, 65], { completed: true, bestScore: 70 }],
  ['a worse score', { completed: true, bestScore: 80 }, [70], { completed: true, bestScore: 80 }],
])('%s counts before the back end has heard of it, whatever the clock says', (_, reply, scores, expected) => {
  leaveUncounted(scores.map((score) => ({ type: 'attempt', entity: 'a', score, successful: true })));
  const known = { lessonId: 'a', unlocked: true, opened: true, completed: false, ...reply };
  // Lesson b has no records of its own and must keep what the reply says.
  expect(withUncountedLessonProgress([known, { ...known, lessonId: 'b' }])).toMatchObject([expected, reply]);
});

test.each([
  ['none of them', 0, 3, 1],
  ['others', 3, 3, 1],
  ['all', 4, 4, 0],
])('stars count before the back end has heard of them, also when it knows %s', (_, sent, earned, left) => {
  // Slide s2 is answered twice and counts with its better result, and the answer with a `quiz_id`
  // does not count, which makes 1 + 2 = 3 stars.
  const star = (id: string, stars: number) => ({
    ...{ ...answer(id, 'run'), correct: true, configuration: { nb_stars: 2 } },
    starsRewarded: { earned: stars },
  });
  leaveUncounted([star('s1', 1), star('s2', 2), star('s2', 1), { ...star('s3', 2), quiz_id: 'q' }]);
  // The lesson's stars are the higher of both numbers, not their sum: 0 and 3 give 3, 3 and 3 give
  // 3, 4 and 3 give 4. The remaining stars follow from the total of 4.
  const known = { lessonId: 'a', unlocked: true, opened: true, completed: false, earnedStars: sent };
  expect(withUncountedLessonProgress([known])).toMatchObject([{ earnedStars: earned }]);
  const row = { lessonId: 'a', totalStars: 4, remainingStars: 4 - sent };
  expect(withUncountedStars({ lessonSummaries: [row] } as Course).lessonSummaries).toMatchObject([
    { remainingStars: left },
  ]);
});

test('a failure closes a lesson before the back end has heard of it, unless its course has begun anew since', () => {
  // Months count from 0 in Date.UTC, so 11 is December. The local count of 1 makes this the second
  // failure.
  const failure = (hour: number, more = {}) => ({
    ...{ type: 'attempt', entity: 'a', courseId: 'c', score: 20, successful: false, local: { failedAttempts: 1 } },
    ...{ timestamp: Date.UTC(2026, 11, 1, hour), ...more },
  });
  const reset = { type: 'event', name: 'reset-course-completion', id: 'c', timestamp: Date.UTC(2026, 11, 1, 10) };
  // For lesson a only the failure at 11 lies after the reset at 10. The earlier ones, the one at
  // the very time of the reset and the success at 9 are all undone. Lesson b belongs to another
  // course, which the reset does not touch.
  leaveUncounted([
    failure(9),
    failure(9, { entity: 'b', courseId: 'd' }),
    failure(9, { successful: true }),
    failure(10),
    reset,
    failure(11),
  ]);
  const known = { unlocked: true, opened: true, completed: false, numberOfFailedAttempts: 1 };
  const [a, b, counted] = withUncountedLessonProgress([
    { ...known, lessonId: 'a' },
    { ...known, lessonId: 'b', lastFailedAttemptDate: '2026-12-01T08:00:00.000Z' },
    { ...known, lessonId: 'b', numberOfFailedAttempts: 2 },
  ]);
  // One failure remains for lesson a, taking it from 1 to 2.
  expect(a).toMatchObject({ completed: false, numberOfFailedAttempts: 2 });
  expect(b).toMatchObject({ numberOfFailedAttempts: 2, lastFailedAttemptDate: '2026-12-01T09:00:00.000Z' });
  // The reply already says 2, the number that this failure leads to, so it is not raised to 3.
  expect(counted).toMatchObject({ numberOfFailedAttempts: 2 });
});

test('a course that began anew here takes back what the back end still says, and nothing that came later', () => {
  const reset = {
    ...event('reset-course-completion', Date.UTC(2026, 11, 1, 10)),
    local: { lessonIds: ['a', 'b', 'c'] },
  };
  const { accept } = leaveUncounted([reset]);
  accept();
  // Works for hours of two digits only, so nine o'clock is written out where it is needed.
  const at = (hour: number) => `2026-12-01T${hour}:00:00.000Z`;
  const known = { unlocked: true, opened: true, completed: true, completedDate: at(11), bestScore: 80 };
  const failed = {
    ...known,
    completed: false,
    numberOfFailedAttempts: 3,
    lastFailedAttemptDate: '2026-12-01T09:00:00Z',
  };
  const old = { ...known, lessonId: 'a', completedDate: '2026-12-01T09:00:00Z' };
  // Lesson a was completed and b failed before the reset at 10, so both are taken back. Lesson c
  // was completed at 11, and the fourth lesson is not among those that the reset names.
  const [a, b, later, other] = withUncountedLessonProgress([
    old,
    { ...failed, lessonId: 'b' },
    { ...known, lessonId: 'c' },
    { ...old, lessonId: 'other' },
  ]);
  expect(a).toMatchObject({ completed: false, bestScore: 0, completionResetDate: at(10) });
  expect(b).toMatchObject({ numberOfFailedAttempts: 0 });
  expect([later, other]).toMatchObject([known, { completed: true }]);
  // Once all lessons show that it was counted, the back end's word holds, whatever its clock says.
  const begun = ['a', 'b', 'c'].map((lessonId) => ({ lessonId, unlocked: true, opened: true, completed: false }));
  // Called for its effect, not its result: once all three lessons have been seen uncompleted, the
  // reset is no longer applied.
  withUncountedLessonProgress(begun);
  expect(withUncountedLessonProgress([old])).toEqual([old]);
});

// A pass leads to the count known at that time plus one, and passing the same lesson twice counts
// once. With 2 lessons known it gives 3, or 0.75 of 4. If the reply shows fewer lessons than the
// device knew, as with 3 against none, the pass is added to the reply's count and gives 1, not 4.
test.each<[string, object[], object, object]>([
  ['one of four lessons, twice', [pass('a'), pass('a')], {}, { lessonsCompleted: 1, percentageCompleted: 0.25 }],
  [
    'the third lesson',
    [{ ...pass('a'), local: { lessonsCompleted: 2 } }],
    { lessonsCompleted: 2, percentageCompleted: 0.5 },
    { isBehind: true, lessonsCompleted: 3, percentageCompleted: 0.75 },
  ],
  [
    'a lesson, and has heard of another one from elsewhere',
    [pass('a')],
    { lessonsCompleted: 1, percentageCompleted: 0.25 },
    { isBehind: true },
  ],
  ['the last lesson', [pass('a'), event('course-completed')], {}, { completed: true, percentageCompleted: 1 }],
  [
    'a new beginning after one failure too many',
    [pass('a'), event('course-completed'), event('reset-course-completion', 2)],
    { lessonsCompleted: 2, percentageCompleted: 0.5 },
    { lessonsCompleted: 0, percentageCompleted: 0 },
  ],
  [
    'a lesson that was passed while the course began anew elsewhere',
    [{ ...pass('a'), local: { lessonsCompleted: 3 } }],
    {},
    { lessonsCompleted: 1, percentageCompleted: 0.25 },
  ],
  ['that it is open', [event('course-unlocked'), event('open-course')], {}, { unlocked: true, opened: true }],
  ['something in another course', [pass('a', 'd'), event('course-completed', 1, 'd')], {}, {}],
])('how far a course is when the back end has yet to hear of %s', (_, unsent, reply, expected) => {
  leaveUncounted(unsent);
  const known = { courseId: 'c', unlocked: false, opened: false, completed: false, lessonsTotal: 4, ...reply };
  // The expected values are laid over the reply, so fields that a case does not mention must come
  // through unchanged. Records of another course therefore alter nothing.
  expect(withUncountedCourseProgress([known])).toMatchObject([{ ...known, ...expected }]);
});

const lesson = { lessonId: 'a', unlocked: true, opened: true, completed: false };
const course = { courseId: 'c', unlocked: true, opened: true, completed: false, lessonsTotal: 4, lessonsCompleted: 1 };
/**
 * The local count of 1 matches `lessonsCompleted` in the course above, so this pass makes it 2.
 */
const success = { ...pass('a'), score: 80, local: { failedAttempts: 0, lessonsCompleted: 1 } };
const failure = { ...success, successful: false, score: 20 };
const words = { lessonId: 'a', slideId: 's1', state: 'Because', courseId: 'c' };
/**
 * `local` holds what the slide remembered before the new state. A reply that still says this is
 * merely late, while a different text comes from somewhere else.
 */
const noted = { type: 'slide-state', newStates: [words], local: { s1: 'Be' } };
const remembered = (contentEngineState: string) => [
  { lessonId: 'a', slideId: 's1', earnedStars: 0, contentEngineState },
];

/**
 * The parameter type lets one table hold replies of different shapes, at the price of a cast on
 * each call. The readers wrap a single reply in a list where the function needs one.
 */
type Read = (reply: never) => object[];
const readLesson: Read = (reply) => withUncountedLessonProgress([reply]);
const readCourse: Read = (reply) => withUncountedCourseProgress([reply]);
const readSlides: Read = (items) => withUncountedSlideProgress({ totalCount: 1, items }, ['a']).items;

/** What the back end says before it has counted, what it makes of it, and what it says later. */
test.each<[string, object, Read, object, object, object, object]>([
  ['a pass', success, readLesson, lesson, { completed: true }, { completed: true, bestScore: 80 }, {}],
  ['a failure', failure, readLesson, lesson, { numberOfFailedAttempts: 1 }, { numberOfFailedAttempts: 1 }, {}],
  [
    'an unlocked lesson',
    event('lesson-unlocked', 1, 'a'),
    readLesson,
    { ...lesson, unlocked: false },
    { unlocked: true },
    { unlocked: true },
    { unlocked: false },
  ],
  ['a lesson of a course', success, readCourse, course, { lessonsCompleted: 2 }, { lessonsCompleted: 2 }, {}],
])(
  '%s that was accepted counts until the back end shows it, and not a second time',
  (_, done, read, reply, result, shown, later) => {
    const { accept } = leaveUncounted([done]);
    accept();
    // Reading a reply that does not show the work yet must not use it up, so the result has to be
    // the same three times over.
    for (let time = 0; time < 3; time++) expect(read(reply as never)).toMatchObject([result]);
    const counted = { ...reply, ...shown };
    // This reply shows the work, so it is returned as it stands and nothing is added twice.
    expect(read(counted as never)).toEqual([counted]);
    const reset = { ...reply, ...later };
    // Having been shown once, the work is forgotten. A reply that lacks it now means that the back
    // end has taken it back, and the reply is believed.
    expect(read(reset as never)).toEqual([reset]);
  },
);

const HOUR = 60 * 60_000;

test.each<[string, object, Read, object, object]>([
  ['a pass', success, readLesson, lesson, { completed: true, bestScore: 80 }],
  ['a failure', failure, readLesson, lesson, { numberOfFailedAttempts: 1 }],
  ['a lesson of a course', success, readCourse, course, { lessonsCompleted: 2 }],
  ['a completed course', event('course-completed'), readCourse, course, { completed: true }],
  [
    'a new beginning',
    { ...event('reset-course-completion', Date.now()), local: { lessonIds: ['a'] } },
    readLesson,
    { ...lesson, completed: true, completedDate: '2026-01-01T08:00:00Z' },
    { completed: false },
  ],
  ['what a slide remembers', noted, readSlides, remembered('Be'), { contentEngineState: 'Because' }],
])('%s stands as long as it waits, and an hour at most once it was accepted', (_, done, read, reply, result) => {
  // Only the date is faked, so the clock stands still between the steps while real timers go on
  // working.
  vi.useFakeTimers({ toFake: ['Date'] });
  const { accept } = leaveUncounted([done]);
  // Each read gets a fresh copy, so no change made to one reply can carry over to the next.
  const shown = () => read(structuredClone(reply) as never);
  // Records that still wait do not grow old, not even in 200 days.
  vi.setSystemTime(Date.now() + 200 * 24 * HOUR);
  expect(shown()).toMatchObject([result]);
  accept();
  // The hour runs from acceptance: one second before its end the work still counts, and two
  // seconds later it does not.
  vi.setSystemTime(Date.now() + HOUR - 1000);
  expect(shown()).toMatchObject([result]);
  vi.setSystemTime(Date.now() + 2000);
  // The reply for slides is a list already and the others are single objects; flattening gives a
  // list in both cases.
  expect(shown()).toEqual([reply].flat());
  // The clock was a day ahead, and is put right.
  vi.setSystemTime(Date.now() - 24 * HOUR);
  // Work that has run out stays gone, even when the clock returns to a time before its acceptance.
  expect(shown()).toEqual([reply].flat());
  vi.useRealTimers();
});

test('a pass that the back end has counted is taken back by a reset elsewhere, also where nobody has looked between', () => {
  leaveUncounted([success]).accept();
  const reset = { ...lesson, completionReset: true, completionResetDate: '2026-12-01T08:00:00.000Z' };
  // The first reply after acceptance carries the reset, so the pass was never seen as counted. The
  // reset must still drop it, and the plain reply on the next line must not bring it back.
  expect(withUncountedLessonProgress([reset])).toEqual([reset]);
  expect(withUncountedLessonProgress([lesson])).toEqual([lesson]);
});

test('a course that has begun anew elsewhere is told by its lessons', () => {
  leaveUncounted([success, event('course-completed')]).accept();
  expect(withUncountedCourseProgress([course])).toMatchObject([{ completed: true }]);
  // The lesson passed here is a, yet naming b is enough to end the completion of the course that
  // was accepted from this device.
  forgetUndone('c', false, ['b']);
  expect(withUncountedCourseProgress([course])).toEqual([course]);
});

test('a course that began anew elsewhere, before its last lesson was passed here, is as far as the back end says', () => {
  // The device knew of two lessons when this one was passed, but the replies below show only one,
  // which tells that the course began anew in between.
  const last = { ...success, local: { lessonsCompleted: 2 } };
  const { accept } = leaveUncounted([last, event('course-completed')]);
  expect(withUncountedCourseProgress([course])).toMatchObject([{ completed: true }]);
  accept();
  const performance = { ...course, lessonsCompleted: 1 } as never;
  // The completion held while it was waiting. After acceptance the lower count in the reply wins,
  // and the progress read next has to agree with it.
  expect(withUncountedPerformance([performance], 0)).toEqual([performance]);
  expect(withUncountedCourseProgress([course])).toEqual([course]);
});

test.each([
  ['has not heard of it', 'Be', 'Because'],
  ['has it', 'Because', 'Because'],
  ['has heard of more from another device', 'Because I can', 'Because I can'],
])('what a slide remembers when the back end %s', (_, known, expected) => {
  leaveUncounted([noted]).accept();
  expect(readSlides(remembered(known) as never)).toEqual(remembered(expected));
});

// The answer was given with 1 failure known and the lesson not completed. One failure is therefore
// no news, whatever its date, while a second failure or a completion must come from elsewhere and
// ends the run. A run that the reply lists goes first.
test.each<[string, object, object, string]>([
  ['has not counted it', {}, {}, 'new'],
  ['lists one that was begun elsewhere since', stored, {}, 'known'],
  ['has this device’s own failure late', {}, { numberOfFailedAttempts: 1, lastFailedAttemptDate: '2027-12-01' }, 'new'],
  ['has a failure from elsewhere since', {}, { numberOfFailedAttempts: 2 }, ''],
  ['has a success from elsewhere since', {}, { completed: true }, ''],
])('a run that was left here goes on if the back end %s', (_, reply, progress, run) => {
  leaveUncounted([answer('s1', 'new')]).accept();
  // Must come before the run is read, since the lesson's progress is what tells of results from
  // elsewhere.
  withUncountedLessonProgress([{ ...lesson, ...progress }]);
  expect(withUncountedRun('a', reply).attemptId ?? '').toBe(run);
});

test('a run that the back end has listed is over once it lists none, also in a lesson that was completed before', () => {
  // The lesson was completed before this answer, so its completed progress is no sign that the run
  // is over.
  leaveUncounted([{ ...answer('s1', 'new'), already_completed: true }]).accept();
  withUncountedLessonProgress([{ ...lesson, completed: true }]);
  expect(withUncountedRun('a', { attemptId: 'new', slides: [{ id: 's1', correct: true }] }).attemptId).toBe('new');
  // The same empty reply would leave a run going that was never listed. Here the back end has
  // shown the run once, so its absence means the end.
  expect(withUncountedRun('a', {}).attemptId).toBeUndefined();
});
