import { waitForOutcome } from '@/core/requests/loads';
import { all, delay, put, select, takeEvery, takeLatest } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { courseSelectors } from '@/courseware/courses/selectors';
import { microCredentialActions } from './actions';
import { microCredentialSelectors } from './selectors';

const PAUSE = 2000;

/** One that is awaited joins those that already are: each poll asks for all of them. */
function* pollMicroCredentialsWorkflow() {
  for (;;) {
    const awaited = yield* select(microCredentialSelectors.getAwaitedIds);
    if (!awaited.length) return;
    yield* all(awaited.map((id) => waitForOutcome(microCredentialActions.fetchMicroCredential(id))));
    if ((yield* select(microCredentialSelectors.getAwaitedIds)).length) yield* delay(PAUSE);
  }
}

/** The back end takes a while to issue what a course leads to, and the learner may have left or reloaded meanwhile. */
function* awaitMicroCredentialWorkflow({ payload: { courseId } }: { payload: { courseId: string } }) {
  const state = yield* select();
  const { isIndividualLearner, microCredential } = microCredentialSelectors.getMicroCredential(courseId)(state);
  if (!isIndividualLearner || !microCredential?.active || microCredential.earned) return;
  const isAwaited = microCredentialSelectors.isPolling(microCredential.id)(state);
  if (courseSelectors.isCourseCompleted(courseId, state) && !isAwaited)
    yield* put(microCredentialActions.pollMicroCredential(microCredential.id));
}

export function* microCredentialWatchers() {
  yield* takeLatest(microCredentialActions.pollMicroCredential, pollMicroCredentialsWorkflow);
  yield* takeEvery(
    [courseActions.updateCourseCompleted, courseActions.fetchSyncCourseCompleted],
    awaitMicroCredentialWorkflow,
  );
}
