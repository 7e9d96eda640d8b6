import { waitForOutcome } from '@/core/requests/loads';
import { select } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { lessonActions } from './actions';
import { isLessonDone } from './records';

/** A course that has loaded lists it. */
export const isLessonListed = (id: string, { courseware }: RootState): boolean =>
  Object.values(courseware.courses.courses).some(({ lessonSummaries }) =>
    lessonSummaries.some(({ lessonId }) => lessonId === id),
  );

/**
 * What the learner has done of lessons that others wait for, whatever course they belong to, and which can't be done any
 * more.
 */
export function* fetchPrerequisiteLessons(ids: string[]) {
  yield* waitForOutcome(lessonActions.fetchPrerequisitesProgress(ids));
  const state = yield* select();
  const doubtful = ids.filter((id) => !isLessonDone(id, state) && !isLessonListed(id, state));
  if (doubtful.length) yield* waitForOutcome(lessonActions.fetchLessonsAccess(doubtful));
}
