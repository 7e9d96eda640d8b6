import type { RootState } from '@/core/store/state';

/** What may follow the summary of a lesson. The leaderboards hand in their answer as they arrive. */
export const afterSummary = {
  hasRanking: (_courseId: string | undefined, _state: RootState): boolean => false,
};
