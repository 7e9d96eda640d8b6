import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';
import type { PostActivity, PostComment, PostsPage } from '../posts/records';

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

export type AssessmentsState = {
  /** By assessment. */
  assessments: Record<string, Assessment>;
  progress: Record<string, AssessmentProgress>;
  posts: Record<string, PostsPage>;
  /** By submission. */
  postComments: Record<string, PostsPage<PostComment>>;
  feedback: Record<string, PostComment>;
  fetchingAssessmentErrorCode?: string;
} & RequestStatus<
  | 'fetchingAssessment'
  | 'fetchingPostItem'
  | 'fetchingPosts'
  | 'savingPost'
  | 'fetchingPostComments'
  | 'savingPostComment'
  | 'fetchingProgress'
  | 'fetchingFeedback'
  | 'editPostSubscription'
>;

export const initialAssessmentsState: AssessmentsState = {
  assessments: {},
  progress: {},
  posts: {},
  postComments: {},
  feedback: {},
  ...idleRequests(
    'fetchingAssessment',
    'fetchingPostItem',
    'fetchingPosts',
    'savingPost',
    'fetchingPostComments',
    'savingPostComment',
    'fetchingProgress',
    'fetchingFeedback',
    'editPostSubscription',
  ),
  // The screen waits for the progress before it shows anything.
  fetchingProgressLoading: true,
};

declare module '@/courseware/state' {
  interface CoursewareState {
    assessments: AssessmentsState;
  }
}
