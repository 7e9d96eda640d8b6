import { shallowEqual, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { socialLearningSelectors } from './selectors';

/** Without an id, of the lesson that the learner looks at. */
export const useLessonSocialLearning = (lessonId?: string) => {
  const socialLearning = useSelector(
    (state: RootState) =>
      socialLearningSelectors.getSocialLearningForLessonView(state, lessonId ?? state.navigation.lessonId),
    shallowEqual,
  );
  return { socialLearning };
};
