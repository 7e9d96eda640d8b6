import type { CompletionCriteria } from '@/courseware/courses/state';

type Criteria = CompletionCriteria & { list?: string };

/** What the learner still has to do for a course, both percentages from 0 to 100. */
export function getCourseRequirementText(required: number, progress: number, criteria?: Criteria): string {
  if (!criteria) return '';
  const { milestone, openToComplete } = criteria;
  const values = { ...criteria, percentage: required };
  if (progress >= required) return __l10n.t('course.requirement.complete', values);
  if (milestone === 'lessons') {
    return __l10n.t(openToComplete ? 'course.requirement.openLessons' : 'course.requirement.completeLessons', values);
  }
  return __l10n.t(
    openToComplete ? 'course.requirement.openPercentage' : 'course.requirement.completePercentage',
    values,
  );
}
