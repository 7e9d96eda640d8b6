/*
 * Checks what the course selectors make of progress, playlist locks, planning and prerequisites.
 * Each test builds a state with `stateWith`, giving only the parts that matter to it, and asks the
 * selectors directly. Some assertions compare by identity, since selectors that build a new object
 * on every call would make their readers update for nothing.
 */
import { expect, test, vi } from 'vitest';
import type { PlaylistSummary } from '../playlists/state';
import { stateWith } from '../testing';
import type { CourseProgress } from './progress';
import { courseSelectors } from './selectors';
import type { Course } from './state';

// Only `Date` is faked, and it stands still; timers stay real. Months count from zero, so 2 is
// March. At this moment `over` is past and `notBegun` still ahead in every time zone.
vi.useFakeTimers({ now: new Date(2026, 2, 4, 12), toFake: ['Date'] });

const progress = (changes: Partial<CourseProgress> = {}): CourseProgress => ({
  courseId: 'c',
  unlocked: true,
  opened: false,
  completed: false,
  ...changes,
});

const over = { endDateTime: '2026-03-03T00:00:00Z' };
const notBegun = { startDateTime: '2026-03-09T00:00:00Z' };

// The columns are the progress, the lock that each playlist puts on the course, its planning, and
// the expected id and text of the status. A lock in one playlist is not enough while another
// leaves the course open, and a beginning without an end does not close it.
test.each<[string, Partial<CourseProgress> | null, Record<string, boolean>, object, string, string]>([
  ['not opened yet', {}, {}, {}, 'new', 'New'],
  ['without progress', null, {}, {}, 'active', 'Active'],
  ['half done', { lessonsCompleted: 2, lessonsTotal: 5 }, {}, {}, 'in-progress', 'Completed 2 of 5'],
  ['with an opened lesson', { lessonsOpened: 1, lessonsTotal: 5 }, {}, {}, 'in-progress', 'Completed 0 of 5'],
  ['done', { completed: true }, {}, {}, 'complete', 'Completed'],
  ['still locked', { unlocked: false }, {}, {}, 'locked', 'Locked'],
  ['that is over', {}, {}, over, 'locked', 'Locked'],
  ['that has a beginning but no end', {}, {}, notBegun, 'new', 'New'],
  ['that one of its playlists leaves open', {}, { p1: true, p2: false }, {}, 'new', 'New'],
  ['that all its playlists lock', {}, { p1: true, p2: true }, {}, 'locked', 'Locked'],
  ['that left its playlists', {}, {}, {}, 'new', 'New'],
])('a course %s', (_, itsProgress, lockedBy, planning, id, text) => {
  // `null` leaves the record out altogether, which gives `active`; an untouched record gives
  // `new`.
  const coursesProgress: Record<string, CourseProgress> = itsProgress ? { c: progress(itsProgress) } : {};
  const state = stateWith({
    courses: { coursesProgress },
    playlists: { playlistProgressesByCourseId: { c: lockedBy } },
  });
  const status = courseSelectors.getCourseStatus('c', planning, state);
  expect(status).toMatchObject({ id, text });
  // The selector builds its numbers and its list of playlists anew, yet an equal status has to
  // come back as the same object.
  expect(courseSelectors.getCourseStatus('c', planning, state)).toBe(status);
});

test('a playlist can lock a course that is open elsewhere', () => {
  const state = stateWith({ playlists: { playlistProgressesByCourseId: { c: { p1: true, p2: false } } } });
  const availableIn = (playlistId?: string) =>
    courseSelectors.isCourseAvailableInPlaylist('c', playlistId, undefined, undefined, state);
  expect(availableIn('p1')).toEqual({ isAvailable: false, lockedInPlaylists: ['p1'] });
  expect(availableIn('p1')).toBe(availableIn('p1'));
  // Asked about no playlist in particular, the course is open, because `p2` does not lock it.
  expect([availableIn('p2'), availableIn()]).toEqual(Array(2).fill({ isAvailable: true, lockedInPlaylists: [] }));
});

test('a path opens its next course as soon as all before it is completed, whatever its locks said before', () => {
  const isOpen = (completed: boolean) => {
    // The stored lock of `c` in `p` stays true in both runs. Only the completion of `a`, the one
    // course before it in the path, differs, so an open `c` proves that the completion outweighs
    // the lock.
    const state = stateWith({
      courses: { coursesProgress: { a: progress({ completed }) } },
      playlists: {
        playlists: [{ id: 'p', courseIds: ['a', 'c'] } as PlaylistSummary],
        playlistProgressesByCourseId: { c: { p: true } },
      },
    });
    const { isCourseAvailable, isCourseAvailableInPlaylist } = courseSelectors;
    return [
      isCourseAvailable('c', undefined, undefined, state),
      isCourseAvailableInPlaylist('c', 'p', undefined, undefined, state),
    ].map(({ isAvailable }) => isAvailable);
  };
  expect([isOpen(false), isOpen(true)]).toEqual([
    [false, false],
    [true, true],
  ]);
});

test('a course opens once every course before it is completed', () => {
  const state = stateWith({
    courses: { coursesProgress: { a: progress({ completed: true }), b: progress() } },
  });
  // No prerequisites means open, and so does the completed `a`. The third waits for `b`, which is
  // not completed, and the last for a course without any progress, which counts as not done.
  const courses = [[], ['a'], ['a', 'b'], ['a', 'unknown']].map(
    (prerequisites, i) => ({ id: `${i}`, title: '', prerequisites }) as unknown as Course,
  );
  const items = courseSelectors.getUnlockPayloadFromPrerequisitesForCourses(courses)(state);
  expect(items.map(({ unlocked }) => unlocked)).toEqual([true, true, false, false]);
});

test('the criteria of a course are complete, and name at most three courses to do first', () => {
  // Only `b` has a record, so the others go by their ids. Four names against a limit of three
  // leave "1 more", and the title shows that its characters are escaped before they become HTML.
  const course = { prerequisites: ['b', 'x', 'y', 'z'], completionCriteria: { percentage: 80 } } as unknown as Course;
  const state = stateWith({ courses: { courses: { c: course, b: { title: 'Tea & <Cake>' } as Course } } });
  expect(courseSelectors.getCompletionCriteria('c', state)).toEqual({
    lessonIds: [],
    percentage: 80,
    openToComplete: false,
    milestone: 'percentage',
    certificateEnabled: false,
    list: '<strong>Tea &amp; &lt;Cake&gt;</strong>, <strong>x</strong>, <strong>y</strong> &amp; 1 more',
  });
});
