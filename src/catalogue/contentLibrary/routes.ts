/*
 * Records the three content library routes with a placeholder as their component; late.ts has
 * records of the same names with the real screens.
 */
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';

export const contentLibraryRoutes = [
  route('contentLibrary', { component: Upcoming, stackIndex: 0, locked: true }),
  route('contentLibrarySection', {
    component: Upcoming,
    stackIndex: 0,
    locked: true,
    // Entering a section is announced by the placeholder's record too, with the id from the
    // address.
    entered: ({ sectionId }) => did.didNavigateToContentLibrarySection(sectionId),
  }),
  route('contentLibraryCourse', {
    component: Upcoming,
    stackIndex: 0,
    locked: true,
    entered: ({ courseId }) => did.didNavigateToContentLibraryCourse(courseId),
  }),
] as const;
