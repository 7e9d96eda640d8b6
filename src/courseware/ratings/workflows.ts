import { carryOut, hasSucceeded } from '@/core/requests/loads';
import { put, takeLatest } from '@/core/store/effects';
import { ratingDialogActions } from './actions';

/** A rating that did not arrive is still there to be sent again: the dialog stays, and says so. */
export function* setCourseRatingWorkflow(action: ReturnType<typeof ratingDialogActions.setCourseRating>) {
  const outcome = yield* carryOut(action);
  if (hasSucceeded(outcome)) yield* put(ratingDialogActions.closeRatingDialog());
}

export function* ratingWatchers() {
  yield* takeLatest(ratingDialogActions.setCourseRating, setCourseRatingWorkflow);
}
