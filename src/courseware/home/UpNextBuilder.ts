/*
 * Turns the courses a learner could begin into one ordered list. Each group of criteria in turn
 * picks, from the courses not yet placed, those that pass all its tests, sorts them and appends
 * them to the result. The constructor first notes the playlist of each course, which both the
 * playlist test and the playlist sort look up. A course that fits no group is left out.
 */
import { recordOf } from '@/core/utilities';
import type { PlaylistSummary } from '../playlists/state';
import { type CourseSummary, DueDateType } from '../records';
import { UpNextCriteria } from './state';

type Comparison = (a: CourseSummary, b: CourseSummary) => number;

const { PublishedDate, PlaylistCourseOrder, Mandatory, Overdue, DueWithinSevenDays, Due, Availability } =
  UpNextCriteria;

/**
 * A missing date parses to NaN, and every comparison with NaN is false: it is never before
 * anything, nor anything before it.
 */
const isBefore = (a: string | undefined, b: string | undefined) => Date.parse(a ?? '') < Date.parse(b ?? '');
/**
 * Stands in for a missing date of publication, so that in `byDueDate` such a course counts as
 * published in 1970 and comes early.
 */
const EPOCH = new Date(0).toISOString();

const isDue = ({ mandatory }: CourseSummary) => mandatory?.enabled && mandatory.type === DueDateType.DueBy;

/** By due date if both courses have one, else by the date of publication. The earliest comes first. */
const byDueDate: Comparison = (a, b) => {
  const isEarlier =
    isDue(a) && isDue(b)
      ? isBefore(a.mandatory?.date, b.mandatory?.date)
      : isBefore(a.publishedAt ?? EPOCH, b.publishedAt ?? EPOCH);
  return isEarlier ? -1 : 1;
};

/** The newest first. */
const byPublication: Comparison = (a, b) => {
  if (!a.publishedAt || !b.publishedAt) return 0;
  return isBefore(a.publishedAt, b.publishedAt) ? 1 : -1;
};

/** Puts what a learner could begin in order: group by group, each with its own tests and sorts. */
export class UpNextBuilder {
  /** The first playlist that holds a course. */
  readonly coursesByPlaylist: Record<string, PlaylistSummary> = {};

  constructor(
    readonly playlists: PlaylistSummary[],
    readonly courses: CourseSummary[],
    readonly criteriaOrder: UpNextCriteria[][],
    readonly coursesAvailability: Record<string, boolean> = {},
  ) {
    for (const { courseId } of courses) {
      // With a course in several playlists the order of `playlists` decides, not their `lexoRank`.
      const playlist = playlists.find(({ courseIds }) => courseIds.includes(courseId));
      if (playlist) this.coursesByPlaylist[courseId] = playlist;
    }
  }

  private playlistOf = ({ courseId }: CourseSummary) => recordOf(this.coursesByPlaylist, courseId);

  buildPredicate(criterion: UpNextCriteria): (course: CourseSummary) => boolean {
    switch (criterion) {
      case Due:
      case DueWithinSevenDays:
      case Overdue:
        return (course) => Boolean(isDue(course));
      case Mandatory:
        return ({ mandatory }) => Boolean(mandatory?.enabled);
      case PlaylistCourseOrder:
        // The strict comparison matters: a course without a playlist gives undefined, and must
        // fail just as one in a completed playlist does.
        return (course) => this.playlistOf(course)?.isCompleted === false;
      case PublishedDate:
        return ({ publishedAt }) => Boolean(publishedAt);
      case Availability:
        return () => true;
      default:
        // As a course must pass every test of its group, one unknown name empties the whole group.
        // Later groups can still take the courses.
        return () => false;
    }
  }

  buildSort(criterion: UpNextCriteria): Comparison {
    switch (criterion) {
      case Due:
      case DueWithinSevenDays:
      case Mandatory:
      case Overdue:
        return byDueDate;
      case PlaylistCourseOrder:
        return (a, b) => this.comparePlaces(a, b);
      case PublishedDate:
        return byPublication;
      case Availability:
        // True counts as 1: with only `b` available the result is 1 - 0, which puts `b` first.
        // Equal ones keep their order, since sorting is stable.
        return (a, b) => Number(this.isAvailable(b)) - Number(this.isAvailable(a));
      default:
        return () => 0;
    }
  }

  private isAvailable = ({ courseId }: CourseSummary) => recordOf(this.coursesAvailability, courseId) ?? false;

  private comparePlaces(a: CourseSummary, b: CourseSummary): number {
    const [first, second] = [this.playlistOf(a), this.playlistOf(b)];
    if (!first || !second) return 0;
    if (first.id !== second.id) {
      return first.lexoRank && second.lexoRank ? first.lexoRank.localeCompare(second.lexoRank) : 0;
    }
    // In a playlist of `first`, `second`, comparing `first` with `second` sees 1 > 0 and gives -1,
    // so `first` stays ahead.
    return first.courseIds.indexOf(b.courseId) > first.courseIds.indexOf(a.courseId) ? -1 : 1;
  }

  apply(): CourseSummary[] {
    // A Map keeps the order of insertion, which is the order of the result, and its keys keep a
    // course from appearing twice.
    const placed = new Map<string, CourseSummary>();
    for (const group of this.criteriaOrder) {
      // For an empty group `every` is true of any course, so it takes all that is left, unsorted.
      const tests = group.map((criterion) => this.buildPredicate(criterion));
      const courses = this.courses.filter(
        (course) => !placed.has(course.courseId) && tests.every((passes) => passes(course)),
      );
      // Each sort goes over the whole list: the last criterion decides.
      for (const criterion of group) courses.sort(this.buildSort(criterion));
      for (const course of courses) placed.set(course.courseId, course);
    }
    return [...placed.values()];
  }
}
