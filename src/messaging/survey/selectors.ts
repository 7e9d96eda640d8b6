/*
 * Picks the question to ask next, undefined when none is left.
 */
import type { RootState } from '@/core/store/state';

export const learnerDemographicSelectors = {
  findNextQuestionAvailable: ({ learnerDemographic }: RootState) => learnerDemographic.questions[0],
};
