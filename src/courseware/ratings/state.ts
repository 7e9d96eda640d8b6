export type RatingDialogState = {
  isOpen: boolean;
  /** Picture and title of the course. */
  backgroundImage: string;
  title: string;
  /** What the learner said of it before. */
  rating?: number;
  review?: string;
  courseId?: string;
};

export const initialRatingDialogState: RatingDialogState = { isOpen: false, backgroundImage: '', title: '' };

declare module '@/core/store/state' {
  interface RootState {
    ratingDialog: RatingDialogState;
  }
}
