import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';

export const contentLibraryActions = {
  ...load(
    'addCoursesToLibrary',
    'CONTENT_LIBRARY_ADD_COURSES_TO_LIBRARY',
    (courseIds: string[]) => ({ courseIds }),
    (data) => ({ method: 'POST', uri: endpoints.myCourses(), data }),
  ),
  removeCoursesFromLibrary: actionCreator('REMOVE_COURSES_FROM_LIBRARY', (courseIds: string[]) => ({ courseIds })),
  /** Tells the organisation that a course isn't fit to be there. */
  flagCourseFromLibrary: actionCreator(
    'FLAG_COURSE_FROM_CONTENT_LIBRARY',
    (courseId: string, shouldRemoveFromMyLibrary: boolean) => ({ courseId, shouldRemoveFromMyLibrary }),
  ),
};
