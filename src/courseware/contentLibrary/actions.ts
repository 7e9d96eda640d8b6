import { actionCreator } from '@/core/store/actions';

export const contentLibraryActions = {
  removeCoursesFromLibrary: actionCreator('REMOVE_COURSES_FROM_LIBRARY', (courseIds: string[]) => ({ courseIds })),
  /** Tells the organisation that a course isn't fit to be there. */
  flagCourseFromLibrary: actionCreator(
    'FLAG_COURSE_FROM_CONTENT_LIBRARY',
    (courseId: string, shouldRemoveFromMyLibrary: boolean) => ({ courseId, shouldRemoveFromMyLibrary }),
  ),
};
