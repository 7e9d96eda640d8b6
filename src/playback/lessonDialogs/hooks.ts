import { shallowEqual, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { slideProgressSelectors } from '@/courseware/slideProgress/selectors';

const rowOf = (id: string, state: RootState) =>
  lessonSelectors
    .getLessonCourse(id)(state)
    ?.lessonSummaries.find((summary) => summary.lessonId === id);

export const useLessonStars = (id: string) =>
  useSelector((state: RootState) => {
    const lesson = lessonSelectors.getLesson(id, state);
    // Until its course has come, the lesson itself tells what it has to give.
    const row = lessonSelectors.getLessonCourse(id)(state) ? rowOf(id, state) : lesson;
    // The back end may have heard of some slides and not of others: then they know more than the lesson's own count.
    const earnedStars = Math.max(
      lessonSelectors.getLessonProgress(id, state)?.earnedStars ?? 0,
      slideProgressSelectors.getEarnedStars(id)(state),
    );
    const availableStars = row?.totalStars ?? 0;
    const isEnabled = Boolean(row && lessonSelectors.hasStarsEnabled(row)(state));
    const displayStars = isEnabled && earnedStars + availableStars > 0 && Boolean(lesson) && !lesson?.shouldHideScore;
    return { earnedStars, availableStars, displayStars };
  }, shallowEqual);

export const useLessonSummary = (id: string) =>
  useSelector((state: RootState) => {
    return {
      lesson: lessonSelectors.getLesson(id, state),
      lessonProgress: lessonSelectors.getLessonProgress(id, state),
      lastCompletedSlideIndex: state.pellum.lastCompletedSlideIndex,
      nextAccessibleLesson: lessonSelectors.getNextAccessibleLessonFromCurrentLessonId(id, state),
    };
  }, shallowEqual);

/** While it loads, a lesson counts as available. */
export const useIsLessonAvailable = (id: string): boolean =>
  useSelector((state: RootState) => {
    const item = rowOf(id, state) ?? lessonSelectors.getLesson(id, state);
    return item ? lessonSelectors.isLessonAvailable(item, state) : state.courseware.isLoading;
  });
