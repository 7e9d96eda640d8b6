import type { CompletionCriteria } from '@/courseware/courses/state';

type Criteria = CompletionCriteria & { list?: string };

/** What the learner still has to do for a course; of its lessons it takes this percentage. */
export function getCourseRequirementText(required: number, isCompleted: boolean, criteria?: Criteria): string {
  if (!criteria) return '';
  const { milestone, lessonIds, openToComplete } = criteria;
  const values = { ...criteria, percentage: required };
  if (isCompleted) return __l10n.t('course.requirement.complete', values);
  // Where none is mandatory, all of them count.
  if (milestone === 'lessons' && lessonIds.length) {
    return __l10n.t(openToComplete ? 'course.requirement.openLessons' : 'course.requirement.completeLessons', values);
  }
  return __l10n.t(
    openToComplete ? 'course.requirement.openPercentage' : 'course.requirement.completePercentage',
    values,
  );
}
