import { configSelectors } from '@/core/config/selectors';
import { waitForOutcome } from '@/core/requests/loads';
import { put, select } from '@/core/store/effects';
import { lessonActions } from './actions';
import { isLessonDone, isLessonListed } from './records';
import { lessonSelectors } from './selectors';
import type { LessonSummary } from './state';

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

/**
 * Opens and closes lessons by what they wait for. Where the back end has said nothing of that since the start, or there is no
 * connection, none closes: what came before may have been withdrawn, or be done in a course that is no longer on the device.
 */
export function* updateLocks(summaries: LessonSummary[]) {
  const state = yield* select();
  const { lessonsProgress, withoutProgress } = state.courseware.lessons;
  const isTold = (id: string) => Object.hasOwn(lessonsProgress, id) || Object.hasOwn(withoutProgress, id);
  const isKnown = ({ prerequisites }: LessonSummary) =>
    (prerequisites ?? []).every(({ id }) => isLessonDone(id, state) || isTold(id));
  const items = lessonSelectors.getUnlockPayloadFromPrerequisites(summaries.filter(isKnown))(state);
  const isOnline = configSelectors.isOnline(state);
  yield* put(lessonActions.updateLessonsUnlock(items.filter(({ unlocked }) => unlocked || isOnline)));
}
