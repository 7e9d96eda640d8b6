/*
 * Judges a course by the ids of its listed lessons and the learner's progress in them, handing the
 * criteria on as they come, even partial or left out.
 */
import type { RootState } from '@/core/store/state';
import { type CourseCompletion, judgeCourse } from '../courses/criteria';
import type { CompletionCriteria } from '../courses/state';
import { getLessonsProgress } from './records';
import type { LessonSummary } from './state';

export const getCourseCompletion =
  (lessonSummaries: LessonSummary[], criteria?: Partial<CompletionCriteria>) =>
  (state: RootState): CourseCompletion =>
    judgeCourse(
      lessonSummaries.map(({ lessonId }) => lessonId),
      getLessonsProgress(state),
      criteria,
    );
