import { carryOut } from '@/core/requests/loads';
import { takeLatest } from '@/core/store/effects';
import { ratingDialogActions } from './actions';

export function* ratingWatchers() {
  yield* takeLatest(ratingDialogActions.setCourseRating, carryOut);
}
