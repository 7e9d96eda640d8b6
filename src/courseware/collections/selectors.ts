/*
 * Reads the collections from the store and derives the lists made of them: the home order, the
 * library, the courses in progress or completed, and those that a completed course unlocks. The
 * collection lists start at `getCollections`, which picks either the loaded items or the copies on
 * the device, so they follow that choice together. Progress is joined in by course id from the
 * course records. Lists built with `createSelector` are computed anew only when one of their
 * inputs changes.
 */
import { createSelector } from 'reselect';
import { appConfig } from '@/core/config/appConfig';
import { getLastOpened } from '@/core/router/selectors';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { userSelectors } from '@/session/user/selectors';
import { areLocksKnown, getCourseProgress, getCourses, getCoursesProgress, isSameCourse } from '../courses/records';
import { coveringFailure } from '../failures';
import { coursewareHelpers } from '../helpers';
import { showsCopies } from '../offline/copies';
import { fixFileUrlsInDictionary } from '../offlineFiles';
import type { CourseSummary, UnlockPayloadItem } from '../records';
import { wasUnlocked } from '../seenLocks/state';
import { coursewareStatus } from '../status';
import { getBrandingStyleObject } from '../styles';
import { coursewareSorting } from './sorting';
import type { CourseCollection } from './state';

/**
 * The choice is made for the record as a whole, never mixed collection by collection. It depends
 * on the loaded items too: with none loaded and the line down, the copies are shown at once.
 */
const getCollections = (state: RootState): Record<string, CourseCollection> =>
  showsCopies(state.courseware.collections.items, state)
    ? fixFileUrlsInDictionary(state.offline.courseware.collections)
    : state.courseware.collections.items;

/** One that a lost line has taken from the lists is still there for whoever looks at it. */
const getCollection = (collectionId: string, state: RootState): CourseCollection | undefined =>
  recordOf(getCollections(state), collectionId) ?? recordOf(state.courseware.collections.items, collectionId);

/** The course that was opened last, if it is one of them, else the first. */
export const lastOpenedOrFirst = (courses: CourseSummary[] = [], state: RootState): CourseSummary | undefined =>
  courses.find(({ courseId }) => isSameCourse(courseId, getLastOpened(state).course.id, state)) ?? courses[0];

const getLibrarySortOption = ({ courseware }: RootState) => courseware.collections.librarySortOption;
/**
 * The user selector takes the user's part of the state, so this wraps it for use beside selectors
 * that take the whole.
 */
const showsCollections = ({ user }: RootState) => userSelectors.shouldShowCourseCollectionSection(user);

/** In the order of the home screen. */
const getMemoizedCollections = createSelector(getCollections, getCoursesProgress, (collections, progress) =>
  coursewareSorting.sortCourseCollections(Object.values(collections), progress),
);

/**
 * These come in the order of the record, not of the home screen; a list that needs an order has to
 * sort them itself.
 */
const getManualCollections = createSelector(getCollections, (collections) =>
  Object.values(collections).filter(coursewareHelpers.isManualCourseCollection),
);

/** A course in two collections is listed twice. */
const getAllCoursesInCollections = createSelector(getCollections, (collections) =>
  Object.values(collections).flatMap(({ courses }) => courses),
);

/**
 * A `Map` keeps the place of a key's first entry and the value of its last: courses a, b, a become
 * a, b, with the later copy of a.
 */
const getCoursesOnce = createSelector(getAllCoursesInCollections, (courses) => [
  ...new Map(courses.map((course) => [course.courseId, course])).values(),
]);

/**
 * Starts from the courses listed once, so that one in two collections isn't counted twice.
 */
const getCoursesInProgress = createSelector(getCoursesOnce, getCoursesProgress, (courses, progress) =>
  courses.filter(({ courseId }) => {
    // A course without a progress record reads as 0 percent and isn't in progress. One at 100
    // percent that isn't marked as completed still is.
    const { percentageCompleted = 0, completed = false } = recordOf(progress, courseId) ?? {};
    return percentageCompleted > 0 && !completed;
  }),
);

/**
 * The date is required here, though a progress record may lack it, so that the list can be sorted
 * by it.
 */
type CompletedCourse = CourseSummary & { completionDate: string; coursewareType: 'CourseSummary' };

/**
 * The course completed last comes first. `flatMap` with a list of one or none filters and maps in
 * one step, which also lets the type promise a date.
 */
const getCoursesCompleted = createSelector(getCoursesOnce, getCoursesProgress, (courses, progress) =>
  courses
    .flatMap((course): CompletedCourse[] => {
      const { completed, completedDate } = recordOf(progress, course.courseId) ?? {};
      // A course marked as completed but without a date is left out, as it would have no place in
      // the order.
      return completed && completedDate
        ? [{ ...course, completionDate: completedDate, coursewareType: 'CourseSummary' }]
        : [];
    })
    .sort((a, b) => Date.parse(b.completionDate) - Date.parse(a.completionDate)),
);

/** Each course in a collection that stands for it, so that it has a place of its own in a sorted list. */
const toSingleCourses = (collection: CourseCollection): CourseCollection[] =>
  collection.courses.map((course) => ({
    ...collection,
    title: course.title,
    isManual: false,
    numberOfCourse: 1,
    courses: [course],
  }));

/**
 * True when the completed course is one of the prerequisites and all of them are completed, itself
 * included. With prerequisites a and b, completing a unlocks nothing until b is completed too. An
 * empty list gives false, since it doesn't hold the completed course.
 */
const isUnlockedBy = (completedId: string, prerequisites: string[], state: RootState) =>
  prerequisites.includes(completedId) &&
  prerequisites.every((id) => recordOf(getCoursesProgress(state), id)?.completed);

/**
 * The order of arguments differs: `getCollection` takes the id before the state, `getTitle` and
 * its neighbours take the state first, and `getCourseForCollection` takes an id and returns a
 * selector.
 */
export const collectionSelectors = {
  getCollections,
  getCollection,
  getMemoizedCollections,
  getLibrarySortOption,
  // Needs neither state nor id, because the status is the same for each collection.
  getCollectionStatus: () => coursewareStatus('active', 'course.status.active'),
  // Counts the collections shown now, those that stand for a single course included, and not the
  // `totalCount` of the back end.
  getCollectionsCount: (state: RootState) => Object.keys(getCollections(state)).length,
  getManualCollectionsCount: (state: RootState) => getManualCollections(state).length,
  // Adds up the lengths of the lists, so a course in two manual collections counts twice.
  getManualCollectionsCourseCount: (state: RootState) =>
    getManualCollections(state).reduce((sum, { courses }) => sum + courses.length, 0),
  getManualCollectionsSortedByRank: createSelector(getManualCollections, (collections) =>
    [...collections].sort((a, b) => a.rank - b.rank),
  ),
  // Gives undefined for an unknown collection and for one without courses.
  getCourseForCollection: (collectionId: string) => (state: RootState) =>
    lastOpenedOrFirst(getCollection(collectionId, state)?.courses, state),
  getFetchErrorCode(state: RootState, id: string) {
    // The state remembers one failed id for all collections, so for another id the code is passed
    // on as undefined.
    const { fetchCollectionsErrorCode: code, failedCollectionId } = state.courseware.collections;
    const isWhole = areLocksKnown(getCollection(id, state), state);
    return coveringFailure(failedCollectionId === id ? code : undefined, isWhole);
  },
  getTitle: (state: RootState, id: string) => getCollection(id, state)?.title,
  // Undefined as long as the collection is unknown, as there is nothing to take a style from.
  getTextColor(state: RootState, id: string) {
    const collection = getCollection(id, state);
    return collection && getBrandingStyleObject(collection).text;
  },
  // For an unknown collection, or one without a picture, `imageUrl` is called with undefined.
  getBackground: (state: RootState, id: string) => appConfig.imageUrl(getCollection(id, state)?.brandingImage),

  getAllCoursesInCollections,
  getCoursesInProgress,
  getCoursesInProgressCount: (state: RootState) => getCoursesInProgress(state).length,
  getCoursesCompleted,
  // Completed courses without a date are missing from this number, as they are from the list.
  getCoursesCompletedCount: (state: RootState) => getCoursesCompleted(state).length,
  getCoursesAndCourseCollections: createSelector(
    getMemoizedCollections,
    coursewareSorting.getManualCollectionsAndCourses,
  ),

  getSortedLibraryCollections: createSelector(
    getMemoizedCollections,
    getLibrarySortOption,
    showsCollections,
    (collections, option, isShown) =>
      isShown
        ? coursewareSorting.sortLibraryCollections(
            collections.filter(({ isManual }) => isManual),
            option,
          )
        : [],
  ),
  /** Courses that stand for themselves. Where no collections are shown, theirs are here too. */
  getSortedLibraryCourses: createSelector(
    getMemoizedCollections,
    getLibrarySortOption,
    showsCollections,
    (collections, option, isShown) =>
      coursewareSorting
        .sortLibraryCourses(
          collections.filter(({ isManual }) => !isManual || !isShown).flatMap(toSingleCourses),
          option,
        )
        .flatMap(({ courses }) => courses),
  ),
  // The total of the back end arrives with the pages of the whole list and belongs to the loaded
  // items. For the copies the courses are counted instead, one in two collections twice.
  getTotalCourses: (state: RootState) =>
    showsCopies(state.courseware.collections.items, state)
      ? getAllCoursesInCollections(state).length
      : state.courseware.collections.totalCourses,

  /** The courses that open because this one is completed. None after it was reset. */
  getUnlockPayloadFromPrerequisites:
    (courseId: string) =>
    (state: RootState): UnlockPayloadItem[] => [
      ...Object.values(getCourses(state))
        .filter(({ id, prerequisites = [] }) => id !== courseId && isUnlockedBy(courseId, prerequisites, state))
        .map(({ id, title, versionNumber }) => ({
          id,
          title,
          unlocked: true,
          wasUnlocked: wasUnlocked(id, getCourseProgress(id, state), state),
          courseVersionNumber: versionNumber,
        })),
      ...getAllCoursesInCollections(state)
        .filter((course) => course.courseId !== courseId)
        .filter(({ prerequisites = [] }) =>
          isUnlockedBy(
            courseId,
            prerequisites.map(({ id }) => id),
            state,
          ),
        )
        .map((course) => ({
          id: course.courseId,
          title: course.title,
          unlocked: true,
          wasUnlocked: wasUnlocked(course.courseId, getCourseProgress(course.courseId, state), state),
          courseVersionNumber: course.versionNumber,
        })),
    ],
};
