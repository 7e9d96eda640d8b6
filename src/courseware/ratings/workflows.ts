/*
 * Hands each rating that is sent to keepUntilTaken, under a separate place for each course.
 */
import { keepUntilTaken } from '@/session/unsent/keepUntilTaken';
import { ratingDialogActions } from './actions';
import { reviewOf } from './state';

export function* ratingWatchers() {
  yield* keepUntilTaken(ratingDialogActions.setCourseRating, ({ courseId, ...said }) => [reviewOf(courseId), said]);
}
