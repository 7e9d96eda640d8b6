/** What the app's screens know of the lesson player. */
export type PellumState = {
  isOpen: boolean;
  isQuizOpen: boolean;
  /** What was opened last. The rest is about that; the lesson before it may still be closing. */
  lessonId: string;
  /** The last slide that the learner moved past; -1 for none. */
  lastCompletedSlideIndex: number;
  slideIndex: number;
  isMenuOpen: boolean;
  /** Off while a narration plays that can't be skipped. */
  isNavigationEnabled: boolean;
};

export const initialPellumState: PellumState = {
  isOpen: false,
  isQuizOpen: false,
  lessonId: '',
  lastCompletedSlideIndex: -1,
  slideIndex: 0,
  isMenuOpen: false,
  isNavigationEnabled: true,
};

declare module '@/core/store/state' {
  interface RootState {
    pellum: PellumState;
  }
}
