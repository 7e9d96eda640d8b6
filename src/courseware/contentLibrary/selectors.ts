/*
 * Reads the library's slice of the store. The lookups find one section or course, or tell whether
 * there are sections; the selectors hand out stored fields as they are. Nothing is computed into
 * new objects, so an unchanged state gives the same references.
 */
import type { RootState } from '@/core/store/state';
import type { LibraryCourse, LibrarySection } from './state';

/**
 * Shared by all callers: a fresh object for each call would look like a change to any component
 * that compares references.
 */
const emptySection: LibrarySection = { id: '', name: '', courses: { items: [], totalCount: 0 } };

const findSection =
  (sectionId: string) =>
  ({ contentLibrary }: RootState): LibrarySection | undefined =>
    contentLibrary.sections.items.find(({ id }) => id === sectionId);

/**
 * findCourse takes the first match: the course shown in detail, then search results, then the
 * loaded sections. Copies of one course may differ between them, so this order decides which is
 * seen.
 */
export const contentLibraryLookup = {
  findSection,
  /** An empty one for a section that is not loaded. */
  getSection: (sectionId: string) => (state: RootState) => findSection(sectionId)(state) ?? emptySection,
  // Goes by the count that came with the list, not by the items held.
  hasSections: ({ contentLibrary }: RootState) => contentLibrary.sections.totalCount > 0,
  /** Wherever the learner may have come across the course. */
  findCourse:
    (courseId: string) =>
    ({ contentLibrary: { courseItem, courseSearchResults, sections } }: RootState): LibraryCourse | undefined =>
      [courseItem, ...courseSearchResults.items, ...sections.items.flatMap(({ courses }) => courses.items)].find(
        (course) => course?.id === courseId,
      ),
};

export const contentLibrarySelectors = {
  getError: ({ contentLibrary }: RootState) => contentLibrary.error,
  getIsLoading: ({ contentLibrary }: RootState) => contentLibrary.loading,
  getSections: ({ contentLibrary }: RootState) => contentLibrary.sections,
  getSearchTerm: ({ contentLibrary }: RootState) => contentLibrary.searchTerm,
  getCourseSearchResults: ({ contentLibrary }: RootState) => contentLibrary.courseSearchResults,
  getAddingCoursesError: ({ contentLibrary }: RootState) => contentLibrary.addingCoursesError,
  getAddingCoursesLoading: ({ contentLibrary }: RootState) => contentLibrary.addingCoursesLoading,
};
