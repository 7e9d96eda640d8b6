import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { ratingDialogActions } from '@/courseware/ratings/actions';
import { CourseRatingDialog } from './CourseRatingDialog';

/** Asks for the whole app what the learner thinks of a course. */
export function CourseRatingDialogContainer() {
  const dispatch = useDispatch();
  const { isOpen, backgroundImage, title, rating, review, courseId, setCourseRatingLoading, setCourseRatingError } =
    useSelector((state: RootState) => state.ratingDialog);
  return (
    <CourseRatingDialog
      open={isOpen}
      backgroundImage={backgroundImage}
      title={title}
      userRating={rating}
      userReview={review}
      isSending={setCourseRatingLoading}
      error={setCourseRatingError}
      onClose={() => dispatch(ratingDialogActions.closeRatingDialog())}
      onSubmit={(stars, text) => dispatch(ratingDialogActions.setCourseRating(courseId, stars, text))}
    />
  );
}
