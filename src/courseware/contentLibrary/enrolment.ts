import { waitForOutcome } from '@/core/requests/loads';
import { put, select, takeEvery } from '@/core/store/effects';
import { registerActions } from '@/session/registration/actions';
import { userSelectors } from '@/session/user/selectors';
import { contentLibraryActions } from './actions';

/** A registration link may name a course. Organisations choose the courses of their learners themselves. */
function* selfEnrollSaga({ payload: { courseId } }: ReturnType<typeof registerActions.selfEnroll>) {
  const isOnTheirOwn = userSelectors.isIndividualLearner(yield* select(userSelectors.getUser));
  if (isOnTheirOwn) yield* waitForOutcome(contentLibraryActions.addCoursesToLibrary([courseId]));
  yield* put(registerActions.selfEnrollCompleted());
}

export function* enrolmentWatchers() {
  yield* takeEvery(registerActions.selfEnroll, selfEnrollSaga);
}
