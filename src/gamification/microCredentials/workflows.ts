import { waitForOutcome } from '@/core/requests/loads';
import { delay, put, select, takeEvery, takeLatest } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { getCourse } from '@/courseware/courses/records';
import { microCredentialActions } from './actions';
import { microCredentialSelectors } from './selectors';

const PAUSE = 2000;

function* pollMicroCredentialWorkflow({
  payload: { id },
}: ReturnType<typeof microCredentialActions.pollMicroCredential>) {
  for (;;) {
    yield* waitForOutcome(microCredentialActions.fetchMicroCredential(id));
    if ((yield* select(microCredentialSelectors.getById(id)))?.earned) return;
    yield* delay(PAUSE);
  }
}

/** The back end takes a while to issue what a course leads to. */
function* courseCompletedWorkflow({ payload }: ReturnType<typeof courseActions.updateCourseCompleted>) {
  const { courseId, completed, wasCompletedBefore } = payload;
  if (!completed || wasCompletedBefore) return;
  const state = yield* select();
  const { isIndividualLearner, microCredential } = microCredentialSelectors.getMicroCredential(courseId)(state);
  if (!isIndividualLearner || !microCredential?.active || !getCourse(courseId, state)) return;
  yield* put(microCredentialActions.pollMicroCredential(microCredential.id));
}

export function* microCredentialWatchers() {
  yield* takeLatest(microCredentialActions.pollMicroCredential, pollMicroCredentialWorkflow);
  yield* takeEvery(courseActions.updateCourseCompleted, courseCompletedWorkflow);
}
