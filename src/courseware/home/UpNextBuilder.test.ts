/*
 * Runs the builder over small made-up courses and compares nothing but the ids that come out, in
 * order. One test uses the default criteria of the state, so a change of those defaults shows here
 * too; the other passes its own groups to reach the edge cases.
 */
import { expect, test } from 'vitest';
import type { PlaylistSummary } from '../playlists/state';
import { type CourseSummary, DueDateType } from '../records';
import { initialHomeState, UpNextCriteria } from './state';
import { UpNextBuilder } from './UpNextBuilder';

const course = (courseId: string, values: Partial<CourseSummary> = {}) =>
  ({ courseId, mandatory: { enabled: false, type: DueDateType.NoDueDate }, ...values }) as CourseSummary;
const due = (courseId: string, date: string) =>
  course(courseId, { mandatory: { enabled: true, type: DueDateType.DueBy, date } });
const playlist = (id: string, lexoRank: string, ...courseIds: string[]) =>
  ({ id, lexoRank, courseIds, isCompleted: false }) as PlaylistSummary;
const order = (...args: ConstructorParameters<typeof UpNextBuilder>) =>
  new UpNextBuilder(...args).apply().map(({ courseId }) => courseId);

test('what is due comes first, then paths in their order, then what is new', () => {
  const courses = [
    course('neither'),
    course('old', { publishedAt: '2026-01-01' }),
    course('new', { publishedAt: '2026-02-01' }),
    course('second'),
    course('first'),
    course('next path'),
    due('later', '2026-05-01'),
    due('soon', '2026-04-01'),
  ];
  // The playlists are handed over in the wrong order on purpose: `lexoRank` has to put `a` first.
  // `soon` is in a playlist as well, but an earlier group has already placed it, so it comes out
  // once.
  const playlists = [playlist('b', 'b', 'next path', 'soon'), playlist('a', 'a', 'first', 'second')];
  // `neither` is absent because it passes the tests of no group.
  expect(order(playlists, courses, initialHomeState.criteriaOrder)).toEqual([
    'soon',
    'later',
    'first',
    'second',
    'next path',
    'new',
    'old',
  ]);
});

test('a group without criteria takes the rest, one with an unknown criterion nothing', () => {
  const courses = [course('a'), course('b', { publishedAt: '2026-01-01' }), course('c')];
  const unknown = 'Popularity' as UpNextCriteria;
  // The first group yields nothing, the second takes `b`, and the empty one takes `a` and `c` as
  // they stood.
  expect(order([], courses, [[unknown], [UpNextCriteria.PublishedDate], []])).toEqual(['b', 'a', 'c']);
  expect(order([], courses, [[UpNextCriteria.Availability]], { c: true })).toEqual(['c', 'a', 'b']);
});
