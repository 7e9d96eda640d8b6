import { weakMapMemoize } from 'reselect';
import type { CompletionCriteria } from './state';

/** The whole rule by which a course is judged, for a record that may leave any of it out. */
export const completeCriteria = weakMapMemoize(
  (criteria?: { [Name in keyof CompletionCriteria]?: CompletionCriteria[Name] | null }): CompletionCriteria => ({
    lessonIds: criteria?.lessonIds ?? [],
    percentage: criteria?.percentage ?? 100,
    openToComplete: criteria?.openToComplete ?? false,
    milestone: criteria?.milestone ?? 'percentage',
    certificateEnabled: criteria?.certificateEnabled ?? false,
  }),
);
