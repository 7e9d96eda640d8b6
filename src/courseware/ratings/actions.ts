import { failureCreator, outcomeCreator } from '@/core/requests/outcomes';
import { actionCreator } from '@/core/store/actions';

export type CourseRating = { courseId: string; rating: number; review: string };

export const ratingDialogActions = {
  setCourseRating: actionCreator(
    'SET_COURSE_RATING',
    (courseId: string, rating: number, review: string): CourseRating => ({ courseId, rating, review }),
  ),
  setCourseRatingSuccess: outcomeCreator('SET_COURSE_RATING_SUCCESS', (_rating: CourseRating, reply: unknown) => reply),
  setCourseRatingFailure: failureCreator('SET_COURSE_RATING_FAILURE'),
};
