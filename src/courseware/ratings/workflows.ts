import { carryOut, hasSucceeded } from '@/core/requests/loads';
import { put, takeLatest } from '@/core/store/effects';
import { keepUntilTaken } from '@/session/unsent/keepUntilTaken';
import { ratingDialogActions } from './actions';
import { reviewOf } from './state';

/** A rating that did not arrive is still there to be sent again: the dialog stays, and says so. */
export function* setCourseRatingWorkflow(action: ReturnType<typeof ratingDialogActions.setCourseRating>) {
  const outcome = yield* carryOut(action);
  if (hasSucceeded(outcome)) yield* put(ratingDialogActions.closeRatingDialog());
}

export function* ratingWatchers() {
  yield* keepUntilTaken(ratingDialogActions.setCourseRating, ({ courseId, ...said }) => [reviewOf(courseId), said]);
  yield* takeLatest(ratingDialogActions.setCourseRating, setCourseRatingWorkflow);
}
