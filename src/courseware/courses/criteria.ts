import { weakMapMemoize } from 'reselect';
import type { LessonProgress } from '../lessons/progress';
import type { CompletionCriteria } from './state';

/** The whole rule by which a course is judged, for a record that may leave any of it out. */
export const completeCriteria = weakMapMemoize(
  (criteria?: { [Name in keyof CompletionCriteria]?: CompletionCriteria[Name] | null }): CompletionCriteria => ({
    lessonIds: criteria?.lessonIds ?? [],
    // None of a course would be completed before it has begun.
    percentage: criteria?.percentage || 100,
    openToComplete: criteria?.openToComplete ?? false,
    milestone: criteria?.milestone ?? 'percentage',
    certificateEnabled: criteria?.certificateEnabled ?? false,
  }),
);

/** How far the learner has come in a course. */
export type CourseCompletion = {
  unlockedLessonsIds: string[];
  completedLessonsIds: string[];
  openedLessonsIds: string[];
  isCompleted: boolean;
  /** From 0 to 1. */
  percentageCompleted: number;
};

export function judgeCourse(
  ids: string[],
  progress: Record<string, Partial<LessonProgress>>,
  criteria?: Partial<CompletionCriteria>,
): CourseCompletion {
  const idsOf = (flag: 'unlocked' | 'completed' | 'opened') => ids.filter((id) => progress[id]?.[flag]);
  const completedLessonsIds = idsOf('completed');
  const openedLessonsIds = idsOf('opened');

  const { milestone, lessonIds, percentage, openToComplete } = completeCriteria(criteria);
  const done = openToComplete ? openedLessonsIds : completedLessonsIds;
  // One that was withdrawn can't be done any more.
  const mandatoryIds = lessonIds.filter((id) => ids.includes(id));
  const isByLessons = milestone === 'lessons' && mandatoryIds.length > 0;
  const isCompleted = isByLessons
    ? mandatoryIds.every((id) => done.includes(id))
    : ids.length > 0 && done.length >= (percentage * ids.length) / 100;
  return {
    unlockedLessonsIds: idsOf('unlocked'),
    completedLessonsIds,
    openedLessonsIds,
    isCompleted,
    percentageCompleted: isByLessons && isCompleted ? 1 : done.length / (ids.length || 1),
  };
}
