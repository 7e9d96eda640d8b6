/*
 * Gives a component the comment summary of a lesson. The selector may build a new object at each
 * call, so `shallowEqual` prevents needless renders.
 */
import { shallowEqual, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { socialLearningSelectors } from './selectors';

export const useLessonSocialLearning = (lessonId: string) => {
  const socialLearning = useSelector(
    (state: RootState) => socialLearningSelectors.getSocialLearningForLessonView(state, lessonId),
    shallowEqual,
  );
  return { socialLearning };
};
