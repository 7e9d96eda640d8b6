/*
 * Reads slide progress from the store, with one lookup by lesson id as the base. A lesson that the
 * store does not hold counts as having no slides, so it gives 0 stars and an empty set of engine
 * states.
 */
import { weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import type { LessonSlideProgress } from './state';

type State = Pick<RootState, 'slideProgress'>;

/**
 * Building the record makes a new object, so it is memoized on the lesson's progress object.
 * Callers get the same reference until that object is replaced.
 */
const engineStatesOf = weakMapMemoize(
  (progress?: LessonSlideProgress): Record<string, unknown> =>
    Object.fromEntries(
      Object.entries(progress?.items ?? {}).map(([slideId, { contentEngineState }]) => [slideId, contentEngineState]),
    ),
);

export const slideProgressSelectors = {
  getSlideProgress:
    (lessonId: string) =>
    ({ slideProgress }: State) =>
      recordOf(slideProgress, lessonId),
  getEarnedStars: (lessonId: string) => (state: State) =>
    Object.values(slideProgressSelectors.getSlideProgress(lessonId)(state)?.items ?? {}).reduce(
      (sum, { earnedStars = 0 }) => sum + earnedStars,
      0,
    ),
  /** By slide id. */
  getSlideContentEngineStates:
    (lessonId: string) =>
    ({ slideProgress }: State) =>
      engineStatesOf(recordOf(slideProgress, lessonId)),
};
