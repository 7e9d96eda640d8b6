/*
 * Loads a conference when its route opens and reacts to the replies of two requests. Once a
 * conference arrives, it is passed to syncCourse; once the upcoming sessions arrive, the data that
 * getUpcomingCourse needs is asked for.
 */
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { all, put, select, takeEvery } from '@/core/store/effects';
import { loadCourseAccess } from '@/courseware/courses/workflows';
import { lessonActions } from '@/courseware/lessons/actions';
import { getLessonProgress } from '@/courseware/lessons/records';
import { loadActivityAccess } from '@/courseware/lessons/workflows';
import { syncCourse } from '../activities/workflows';
import { conferenceActions } from './actions';
import { conferenceSelectors } from './selectors';

export function* loadConference({ id }: { id: string }) {
  // Has to be read before the fetch below, which would put the record in the store. A session
  // already known is loaded without the loading flag.
  const isKnown = Boolean(yield* select(conferenceSelectors.makeGetConference(id)));
  const [, outcome] = yield* all([
    waitForOutcome(lessonActions.fetchLessonsProgress([id])),
    waitForOutcome(conferenceActions.fetchConference(id, { showLoading: !isKnown })),
  ]);
  // Waits for both outcomes, because it reads the progress that the first request brings. That
  // request's outcome is dropped, so the result rests on the conference and its access alone.
  if (getLessonProgress(id, yield* select())) yield* put(conferenceActions.markConferenceCompleted(id));
  return hasSucceeded(outcome) && (yield* loadActivityAccess(id, 'Conference'));
}

/** What the announcement goes by: whether the course of the next session is open to the learner. */
function* prepareAnnouncement({ payload }: ReturnType<typeof conferenceActions.fetchUpcomingConferencesSuccess>) {
  const [next] = payload.items;
  if (!next) return;
  // Progress is asked for all the listed sessions, but course access just for the first, the one
  // whose course may be announced.
  yield* put(lessonActions.fetchLessonsProgress(payload.items.map(({ id }) => id)));
  yield* loadCourseAccess(next.courseId);
}

export function* conferenceWatchers() {
  yield* takeEvery(conferenceActions.fetchConferenceSuccess, syncCourse);
  yield* takeEvery(conferenceActions.fetchUpcomingConferencesSuccess, prepareAnnouncement);
}
