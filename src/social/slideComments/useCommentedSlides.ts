import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { socialLearningSelectors } from './selectors';

/**
 * The slides of a lesson that have comments, once they are known. One that the lesson no longer has can't be shown.
 */
export function useCommentedSlides(lessonId: string) {
  const lesson = useSelector((state: RootState) => lessonSelectors.getLesson(lessonId, state));
  const comments = useSelector(socialLearningSelectors.getAllCommentsForALesson(lessonId));
  const isKnown = useSelector(socialLearningSelectors.hasCommentsOfLesson(lessonId));
  const hasFailed = useSelector(({ social_learning }: RootState) => social_learning.failedLessonId === lessonId);
  const slides = useMemo(
    () =>
      comments.flatMap((said) => {
        const slide = lesson?.configuration.slides.find(({ id }) => id === said.id);
        return slide ? [{ slide, ...said }] : [];
      }),
    [lesson, comments],
  );
  return { lesson, slides, isKnown, hasFailed: hasFailed && !isKnown };
}
