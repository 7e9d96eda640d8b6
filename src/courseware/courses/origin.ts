import type { RouteMatch } from '@/core/router/routes';
import type { CourseOrigin, NavigationState } from '@/core/router/state';
import type { RootState } from '@/core/store/state';

/** The list that the current course was opened from. */
export const courseOrigin = (courseId: string, course: NavigationState['course']): CourseOrigin =>
  courseId === course.id ? course.from : {};

export const toCourse = (id: string, { navigation }: RootState): RouteMatch => ({
  routeName: 'course',
  params: { id, query: courseOrigin(id, navigation.course) },
});

/** To the course of an item, if the store holds the item and it has one. */
export const toCourseOf =
  (find: (id: string, state: RootState) => { courseId: string } | undefined) =>
  ({ id }: { id: string }, state: RootState) => {
    const item = find(id, state);
    return item?.courseId ? toCourse(item.courseId, state) : undefined;
  };
