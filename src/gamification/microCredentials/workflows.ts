import { isRecent } from '@/core/clock';
import { waitForOutcome } from '@/core/requests/loads';
import { delay, put, type Step, select, takeEvery, takeLatest } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { getCourseProgress } from '@/courseware/courses/records';
import type { MicroCredential } from '@/courseware/courses/state';
import { microCredentialActions } from './actions';
import { microCredentialSelectors } from './selectors';

const PAUSE = 2000;

/** So long after a course was completed, in milliseconds, its credential is likely to come any moment. */
const ISSUING_TIME = 60 * 60_000;

function* pollMicroCredentialWorkflow({
  payload: { id },
}: ReturnType<typeof microCredentialActions.pollMicroCredential>) {
  for (;;) {
    yield* waitForOutcome(microCredentialActions.fetchMicroCredential(id));
    if (!(yield* select(microCredentialSelectors.isPolling(id)))) return;
    yield* delay(PAUSE);
  }
}

/** What a course leads to, if the learner has still to get it. */
function* findOwed(courseId: string): Step<MicroCredential | undefined> {
  const access = yield* select(microCredentialSelectors.getMicroCredential(courseId));
  const { isIndividualLearner, microCredential } = access;
  return isIndividualLearner && microCredential?.active && !microCredential.earned ? microCredential : undefined;
}

function* awaitMicroCredential({ payload }: ReturnType<typeof courseActions.updateCourseCompleted>) {
  const { courseId, completed, wasCompletedBefore } = payload;
  const owed = completed && !wasCompletedBefore && (yield* findOwed(courseId));
  if (owed) yield* put(microCredentialActions.pollMicroCredential(owed.id));
}

/** The learner may have left or reloaded before it was issued. One that is long due may never be: it is asked for once. */
function* lookForMicroCredential({ payload }: ReturnType<typeof courseActions.fetchSyncCourseCompleted>) {
  const { completed, completedDate } = getCourseProgress(payload.courseId, yield* select()) ?? {};
  const owed = completed && (yield* findOwed(payload.courseId));
  if (!owed || (yield* select(microCredentialSelectors.isPolling(owed.id)))) return;
  const { pollMicroCredential, fetchMicroCredential } = microCredentialActions;
  const isComing = isRecent(Date.parse(completedDate ?? ''), ISSUING_TIME);
  yield* put(isComing ? pollMicroCredential(owed.id) : fetchMicroCredential(owed.id));
}

export function* microCredentialWatchers() {
  yield* takeLatest(microCredentialActions.pollMicroCredential, pollMicroCredentialWorkflow);
  yield* takeEvery(courseActions.updateCourseCompleted, awaitMicroCredential);
  yield* takeEvery(courseActions.fetchSyncCourseCompleted, lookForMicroCredential);
}
