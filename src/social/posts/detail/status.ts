import type { TextKey } from '@/core/texts/keys';
import { SubmissionStatus } from '../../assessments/state';

/** Whether the learner has done all that a discussion asks for. */
export enum PostStatus {
  INCOMPLETE = 'Incomplete',
  COMPLETE = 'Complete',
}

/** Something that a learner has to do to complete a discussion or an assignment. */
export type CompletionTask = { text: string; completed: boolean };

const texts: Partial<Record<string, TextKey>> = {
  [SubmissionStatus.NOSUBMISSION]: 'common.postPill.noSubmission',
  [SubmissionStatus.SUBMITTED]: 'common.postPill.pendingGrade',
  [SubmissionStatus.TRYAGAIN]: 'common.postPill.tryAgain',
  [SubmissionStatus.PASSED]: 'common.postPill.passed',
  [PostStatus.COMPLETE]: 'common.postPill.completed',
};

export const statusText = (status: PostStatus | SubmissionStatus): TextKey =>
  texts[status] ?? 'common.postPill.incomplete';
