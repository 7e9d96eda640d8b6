/*
 * Defines the actions that open and close the rating dialog and send a rating. Opening copies what
 * the dialog shows out of the course; sending puts the course id into the address and the rest
 * into the body.
 */
import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { Course } from '../courses/state';

/**
 * A stored rating of 0 becomes undefined, and so counts as not given.
 */
export const ratingDialogActions = {
  openRatingDialog: actionCreator(
    'OPEN_RATING_DIALOG',
    ({ id, brandingImage, title, userRating, userReview }: Course) => ({
      courseId: id,
      backgroundImage: brandingImage ?? '',
      title,
      rating: userRating || undefined,
      review: userReview ?? '',
    }),
  ),
  closeRatingDialog: actionCreator('CLOSE_RATING_DIALOG'),
  ...load(
    'setCourseRating',
    'SET_COURSE_RATING',
    (courseId: string, rating: number, review: string) => ({ courseId, rating, review }),
    ({ courseId, ...data }) => ({ method: 'POST', uri: endpoints.courseRating(courseId), data }),
  ),
};
