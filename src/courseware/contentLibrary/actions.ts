/*
 * Defines the actions for browsing and searching the content library, for adding courses to the
 * learner's own or removing them, and for reporting one. Each `load` turns its arguments into what
 * is asked for, and that into a request. Where a last function is given, it shapes the reply
 * before it goes on, adding the page or section asked for so that the reply can be put in its
 * place.
 */
import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { LibraryCourse, LibrarySection, Loaded } from './state';

/**
 * Merges these replies into the shared interface. A key that is declared elsewhere with another
 * type doesn't compile.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    librarySections: Loaded<LibrarySection>;
    librarySection: LibrarySection;
    libraryCourses: Loaded<LibraryCourse>;
    libraryCourse: LibraryCourse;
    courseReviews: Loaded<CourseReview>;
  }
}

export type CourseReview = { rating: number; review: string; updatedAt: string };

/**
 * Defaults that a call can replace. Together they let one page of sections bring up to 5 times 25,
 * or 125, courses.
 */
export const SECTIONS_PER_PAGE = 5;
export const COURSES_PER_PAGE = 25;

/**
 * The whole query is sent as the request's data, but only `page` goes on beside the reply. The
 * search term has to be read from what was asked for.
 */
type CourseQuery = {
  page: number;
  pageSize: number;
  searchTerm?: string;
  filterByTagsIds?: string[];
  getOnlyUpdated?: boolean;
  courseIds?: string[];
};

/** One without courses may leave them out, or send `null`, which reads as an empty list. */
const withCourses = (section: LibrarySection): LibrarySection => ({
  ...section,
  courses: section.courses?.items ? section.courses : { items: [], totalCount: 0 },
});

/**
 * Where `data` is passed on whole, the names of the keys are those the back end receives, so
 * renaming one changes the request. `sectionId` is taken out because it belongs in the address,
 * and `shouldRemoveFromMyLibrary` isn't sent with the flag.
 */
export const contentLibraryActions = {
  /** Each section comes with its first courses, unless it has none. */
  ...load(
    'fetchSections',
    'CONTENT_LIBRARY_FETCH_SECTIONS',
    (page: number, pageSize: number = SECTIONS_PER_PAGE, coursesPageSize: number = COURSES_PER_PAGE) => ({
      page,
      pageSize,
      coursesPageSize,
    }),
    (data) => ({ uri: endpoints.librarySections(), data }),
    (reply, { page }) => ({ page, response: { ...reply, items: reply.items.map(withCourses) } }),
  ),
  ...load(
    'fetchSection',
    'CONTENT_LIBRARY_FETCH_SECTION',
    (sectionId: string, coursesPage: number, coursesPageSize: number = COURSES_PER_PAGE) => ({
      sectionId,
      coursesPage,
      coursesPageSize,
    }),
    ({ sectionId, ...data }) => ({ uri: endpoints.librarySection(sectionId), data }),
    (reply, { sectionId, coursesPage }) => ({ sectionId, coursesPage, response: withCourses(reply) }),
  ),
  ...load(
    'fetchCourses',
    'CONTENT_LIBRARY_FETCH_COURSES',
    (query: CourseQuery) => query,
    inSteps((data) => ({ uri: endpoints.libraryCourses(), data })),
    (response, { page }) => ({ page, response }),
  ),
  ...load(
    'fetchCourseItem',
    'CONTENT_LIBRARY_FETCH_COURSE_ITEM',
    (courseId: string) => ({ courseId }),
    ({ courseId }) => ({ uri: endpoints.libraryCourse(courseId), onlyNewest: true }),
    (course) => {
      // An answer without a body can still arrive as a success. The throw turns it into
      // `fetchCourseItemFailure`, so that nothing without an id passes for a course.
      if (!course?.id) throw new Error('The reply holds no course');
      return course;
    },
  ),
  setSearch: actionCreator('CONTENT_LIBRARY_SET_SEARCH', (searchTerm: string) => ({ searchTerm })),

  ...load(
    'addCoursesToLibrary',
    'CONTENT_LIBRARY_ADD_COURSES_TO_LIBRARY',
    (courseIds: string[]) => ({ courseIds }),
    (data) => ({ method: 'POST', uri: endpoints.myCourses(), data }),
  ),
  ...load(
    'removeCoursesFromLibrary',
    'CONTENT_LIBRARY_REMOVE_COURSES_FROM_LIBRARY',
    (courseIds: string[]) => ({ courseIds }),
    inSteps((data) => ({ method: 'DELETE', uri: endpoints.myCourses(), data })),
  ),
  /** Tells the organisation that a course isn't fit to be there. */
  ...load(
    'flagCourseFromLibrary',
    'CONTENT_LIBRARY_FLAG_COURSE_FROM_CONTENT_LIBRARY',
    (courseId: string, shouldRemoveFromMyLibrary: boolean) => ({ courseId, shouldRemoveFromMyLibrary }),
    inSteps(({ courseId }) => ({ method: 'POST', uri: endpoints.courseFlag(courseId), data: {} })),
  ),
};
