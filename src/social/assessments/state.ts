import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';
import type { PostActivity, PostComment } from '../posts/records';
import { initialPostsState, type PostsState } from '../posts/state';

/** Learners know it as an assignment. */
export type Assessment = PostActivity;

export enum SubmissionStatus {
  NOSUBMISSION = 'NoSubmission',
  SUBMITTED = 'Submitted',
  PASSED = 'Passed',
  TRYAGAIN = 'TryAgain',
}

export type AssessmentProgress = {
  status: SubmissionStatus;
  /** The learner's own submission. */
  postId?: string;
  hasCommented: boolean;
};

export type AssessmentsState = PostsState & {
  /** By assessment. */
  assessments: Record<string, Assessment>;
  progress: Record<string, AssessmentProgress>;
  /** By submission. */
  feedback: Record<string, PostComment>;
  fetchingAssessmentErrorCode?: string;
  /** Which assessment that was. */
  failedAssessmentId?: string;
} & RequestStatus<'fetchingAssessment' | 'fetchingProgress' | 'fetchingFeedback'>;

export const initialAssessmentsState: AssessmentsState = {
  ...initialPostsState,
  assessments: {},
  progress: {},
  feedback: {},
  ...idleRequests('fetchingAssessment', 'fetchingProgress', 'fetchingFeedback'),
  // It counts as on its way from the start: the screen asks for it first of all.
  fetchingProgressLoading: true,
};

declare module '@/courseware/state' {
  interface CoursewareState {
    assessments: AssessmentsState;
  }
}
