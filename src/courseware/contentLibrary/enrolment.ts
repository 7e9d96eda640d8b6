/*
 * Turns a course named in a registration link into a course in the learner's own library. The
 * watcher starts the saga on each selfEnroll; only an individual learner has the course added, and
 * the saga holds until that request has its outcome. All paths end with selfEnrollCompleted.
 */
import { toastActions } from '@/core/config/toast';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { put, select, takeEvery } from '@/core/store/effects';
import { registerActions } from '@/session/registration/actions';
import { userSelectors } from '@/session/user/selectors';
import { contentLibraryActions } from './actions';

/** A registration link may name a course. Organisations choose the courses of their learners themselves. */
function* selfEnrollSaga({ payload: { courseId } }: ReturnType<typeof registerActions.selfEnroll>) {
  const isOnTheirOwn = userSelectors.isIndividualLearner(yield* select(userSelectors.getUser));
  if (isOnTheirOwn) {
    const outcome = yield* waitForOutcome(contentLibraryActions.addCoursesToLibrary([courseId]));
    // A failed addition only shows a toast; it doesn't stop the registration from going on.
    if (!hasSucceeded(outcome)) yield* put(toastActions.showToast(true, __l10n.t('register.course-not-added')));
  }
  // Outside the condition on purpose: whatever waits for the completion must hear of it for
  // learners of an organisation too.
  yield* put(registerActions.selfEnrollCompleted());
}

export function* enrolmentWatchers() {
  yield* takeEvery(registerActions.selfEnroll, selfEnrollSaga);
}
