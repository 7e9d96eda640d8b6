import { recordOf } from '@/core/utilities';
import type { CoursesProgress } from '../courses/progress';
import { coursewareHelpers } from '../helpers';
import { type CourseSummary, DueDateType } from '../records';
import type { CourseCollection, LibrarySortOption } from './state';

type MandatoryGroups<Item> = Record<'dueDate' | 'noDueDate' | 'nonMandatory', Item[]>;

/** A step for folding a list into what is due on a day, what must be done some time, and the rest. */
export const groupByMandatory =
  <Item>(lookup: (item: Item) => (CourseSummary & { complete?: boolean }) | undefined) =>
  (groups: MandatoryGroups<Item>, item: Item): MandatoryGroups<Item> => {
    const summary = lookup(item);
    const isDue = summary?.mandatory?.enabled && !summary.complete;
    const isDated = summary?.mandatory?.type === DueDateType.DueBy;
    groups[isDue ? (isDated ? 'dueDate' : 'noDueDate') : 'nonMandatory'].push(item);
    return groups;
  };

/** The date by which a collection sorts: a course counts from the day it was published. */
export function getCollectionDate(collection: CourseCollection): string | undefined {
  if (coursewareHelpers.isManualCourseCollection(collection)) return collection.modified;
  return collection.courses[0]?.publishedAt ?? collection.modified;
}

const timeOf = (collection: CourseCollection) => Date.parse(getCollectionDate(collection) ?? '') || 0;
const byDate = (a: CourseCollection, b: CourseCollection) => timeOf(b) - timeOf(a);
const byTitle = (a: CourseCollection, b: CourseCollection) =>
  a.title.localeCompare(b.title, undefined, { numeric: true });

const sortBy = (collections: CourseCollection[], option: LibrarySortOption) =>
  [...collections].sort(option === 'alphabets' ? byTitle : byDate);

const dueTime = ({ courses }: CourseCollection) => Date.parse(courses[0]?.mandatory?.date ?? '') || Number.MAX_VALUE;

export const coursewareSorting = {
  groupByMandatory,
  getCollectionDate,
  sortLibraryCourses: sortBy,
  sortLibraryCollections: sortBy,
  /** What is due comes first, the earliest at the top; then what must be done; then the newest. */
  sortCourseCollections(collections: CourseCollection[], progress: CoursesProgress): CourseCollection[] {
    const lookup = (collection: CourseCollection) => {
      const [summary] = coursewareHelpers.isManualCourseCollection(collection) ? [] : collection.courses;
      return summary && { ...summary, complete: recordOf(progress, summary.courseId)?.completed };
    };
    const groups = collections.reduce(groupByMandatory(lookup), { dueDate: [], noDueDate: [], nonMandatory: [] });
    return [
      ...groups.dueDate.sort((a, b) => dueTime(a) - dueTime(b)),
      ...groups.noDueDate.sort(byDate),
      ...groups.nonMandatory.sort(byDate),
    ];
  },
  /** One list of collections and single courses: a collection of one stands for its course. */
  getManualCollectionsAndCourses: (collections: CourseCollection[]): (CourseCollection | CourseSummary)[] =>
    collections.flatMap((collection) =>
      coursewareHelpers.isManualCourseCollection(collection) ? collection : (collection.courses[0] ?? []),
    ),
};
