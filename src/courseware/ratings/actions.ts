import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';

export const ratingDialogActions = {
  /** Without a course it is about the one that the learner looks at. */
  openRatingDialog: actionCreator(
    'OPEN_RATING_DIALOG',
    (backgroundImage: string, title: string, rating?: number, review?: string, courseId?: string) => ({
      backgroundImage,
      title,
      rating,
      review,
      courseId,
    }),
  ),
  closeRatingDialog: actionCreator('CLOSE_RATING_DIALOG'),
  ...load(
    'setCourseRating',
    'SET_COURSE_RATING',
    (courseId: string, rating: number, review: string) => ({ courseId, rating, review }),
    inSteps(({ courseId, ...data }) => ({ method: 'POST', uri: endpoints.courseRating(courseId), data })),
  ),
};
