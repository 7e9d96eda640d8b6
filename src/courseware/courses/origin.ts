import type { RouteMatch } from '@/core/router/routes';
import { getLastOpened } from '@/core/router/selectors';
import type { CourseOrigin } from '@/core/router/state';
import type { RootState } from '@/core/store/state';
import { newIdOf } from './records';

/** The list that a course was opened from, if it is the last one. */
export function courseOrigin(courseId: string, state: RootState): CourseOrigin {
  const { course } = getLastOpened(state);
  return courseId === course.id ? course.from : {};
}

export function toCourse(courseId: string, state: RootState): RouteMatch {
  const id = newIdOf(courseId, state);
  return { routeName: 'course', params: { id, query: courseOrigin(id, state) } };
}

/** To the course of an item, if the store holds the item and it has one. */
export const toCourseOf =
  (find: (id: string, state: RootState) => { courseId: string } | undefined) =>
  ({ id }: { id: string }, state: RootState) => {
    const item = find(id, state);
    return item?.courseId ? toCourse(item.courseId, state) : undefined;
  };
