import type { RootState } from '@/core/store/state';
import { completeCriteria } from '../courses/criteria';
import type { CompletionCriteria } from '../courses/state';
import { getLessonsProgress } from './records';
import type { LessonSummary } from './state';

/** How far the learner has come in a course. */
export type CourseCompletion = {
  unlockedLessonsIds: string[];
  completedLessonsIds: string[];
  openedLessonsIds: string[];
  isCompleted: boolean;
  /** From 0 to 1. */
  percentageCompleted: number;
};

export const getCourseCompletion =
  (lessonSummaries: LessonSummary[], criteria?: Partial<CompletionCriteria>) =>
  (state: RootState): CourseCompletion => {
    const progress = getLessonsProgress(state);
    const ids = lessonSummaries.map(({ lessonId }) => lessonId);
    const idsOf = (flag: 'unlocked' | 'completed' | 'opened') => ids.filter((id) => progress[id]?.[flag]);
    const completedLessonsIds = idsOf('completed');
    const openedLessonsIds = idsOf('opened');

    const { milestone, lessonIds, percentage, openToComplete } = completeCriteria(criteria);
    const done = openToComplete ? openedLessonsIds : completedLessonsIds;
    const total = lessonSummaries.length;
    const isByLessons = milestone === 'lessons' && lessonIds.length > 0;
    const isCompleted = isByLessons
      ? lessonIds.every((id) => done.includes(id))
      : total > 0 && done.length >= (percentage * total) / 100;
    return {
      unlockedLessonsIds: idsOf('unlocked'),
      completedLessonsIds,
      openedLessonsIds,
      isCompleted,
      percentageCompleted: isByLessons && isCompleted ? 1 : done.length / (total || 1),
    };
  };
