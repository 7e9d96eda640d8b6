import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';

export const ratingDialogActions = load(
  'setCourseRating',
  'SET_COURSE_RATING',
  (courseId: string, rating: number, review: string) => ({ courseId, rating, review }),
  ({ courseId, ...data }) => ({ method: 'POST', uri: endpoints.courseRating(courseId), data }),
);
