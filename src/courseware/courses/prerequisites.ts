import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { getCourse, getCourseProgress } from './records';
import { findCourseSummary } from './summaries';

/** A course's own record knows only the ids: their names come from wherever the store has them. */
const titleOf = (courseId: string, state: RootState): string | undefined =>
  (findCourseSummary(courseId, state) ?? getCourse(courseId, state))?.title ??
  recordOf(state.courseware.courses.courseTitles, courseId);

/** The courses that still have to be completed before this one opens. A title that is still on its way is absent. */
export function getPrerequisitesToDo(courseId: string, state: RootState): { id: string; title?: string }[] {
  const prerequisites =
    findCourseSummary(courseId, state)?.prerequisites ??
    getCourse(courseId, state)?.prerequisites?.map((id) => ({ id, title: titleOf(id, state) })) ??
    [];
  return prerequisites.filter(({ id }) => !getCourseProgress(id, state)?.completed);
}
