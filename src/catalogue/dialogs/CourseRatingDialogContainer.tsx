/*
 * Connects the rating dialog to the store and to the learner's unsent writing. The store says
 * which course is being rated and how sending goes, while `useWriting` supplies the words shown
 * and takes each change.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { ratingDialogActions } from '@/courseware/ratings/actions';
import { reviewOf } from '@/courseware/ratings/state';
import { useWriting } from '@/session/unsent/useWriting';
import { CourseRatingDialog } from './CourseRatingDialog';

/** Asks for the whole app what the learner thinks of a course. */
export function CourseRatingDialogContainer() {
  const dispatch = useDispatch();
  const { isOpen, backgroundImage, title, rating, review, courseId, setCourseRatingLoading, setCourseRatingError } =
    useSelector((state: RootState) => state.ratingDialog);
  // The draft is kept under the course's own key, with the stored rating and review handed over
  // beside it.
  const { words, write, giveUp } = useWriting(reviewOf(courseId), { rating, review });
  // Serves the cancel button and the dialog's own closing alike, so both give up the draft.
  // Submitting does not come through here: it only dispatches, and the dialog stays until the
  // store closes it.
  const cancel = () => {
    giveUp();
    dispatch(ratingDialogActions.closeRatingDialog());
  };
  return (
    <CourseRatingDialog
      open={isOpen}
      backgroundImage={backgroundImage}
      title={title}
      userRating={words.rating}
      userReview={words.review}
      isSending={setCourseRatingLoading}
      error={setCourseRatingError}
      onChange={write}
      onClose={cancel}
      onSubmit={(stars, text) => dispatch(ratingDialogActions.setCourseRating(courseId, stars, text))}
    />
  );
}
