export type SlideProgressItem = {
  earnedStars: number;
  lessonId: string;
  slideId: string;
  /** What the slide's engine in the player wants to remember. Only the engine reads it. */
  contentEngineState?: unknown;
};

export type LessonSlideProgress = { totalCount: number; items: Record<string, SlideProgressItem> };

/** By lesson, then by slide. */
export type SlideProgressState = Record<string, LessonSlideProgress>;

export const initialSlideProgressState: SlideProgressState = {};

declare module '@/core/store/state' {
  interface RootState {
    slideProgress: SlideProgressState;
  }
}
