import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';
import type { Place } from '@/session/unsent/unsent';

export type RatingDialogState = RequestStatus<'setCourseRating'> & {
  isOpen: boolean;
  /** Picture and title of the course. */
  backgroundImage: string;
  title: string;
  /** What the learner said of it before. */
  rating?: number;
  review: string;
  courseId: string;
};

/** Where a learner writes what they think of a course. */
export const reviewOf = (courseId: string) => `review ${courseId}` as Place<{ rating?: number; review: string }>;

export const initialRatingDialogState: RatingDialogState = {
  isOpen: false,
  backgroundImage: '',
  title: '',
  review: '',
  courseId: '',
  ...idleRequests('setCourseRating'),
};

declare module '@/core/store/state' {
  interface RootState {
    ratingDialog: RatingDialogState;
  }
}
