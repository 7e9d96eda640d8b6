/*
 * Gathers what a view of one lesson's comments needs from the store: the lesson, its commented
 * slides, and whether these are known or did not come. Each part has its own subscription.
 */
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { socialLearningSelectors } from './selectors';

/** The slides of a lesson that have comments, once they are known. */
export function useCommentedSlides(lessonId: string) {
  const lesson = useSelector((state: RootState) => lessonSelectors.getLesson(lessonId, state));
  const slides = useSelector(socialLearningSelectors.getCommentedSlides(lessonId));
  const isKnown = useSelector(socialLearningSelectors.hasCommentsOfLesson(lessonId));
  const hasFailed = useSelector(({ social_learning }: RootState) => social_learning.failedLessonId === lessonId);
  // A failure is told only while no comments are known: those that are there already outrank it.
  return { lesson, slides, isKnown, hasFailed: hasFailed && !isKnown };
}
