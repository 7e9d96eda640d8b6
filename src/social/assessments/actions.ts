/*
 * Defines the actions of assessments together with the requests behind them. Each `load` pairs a
 * function that turns arguments into a payload with one that turns this payload into a uri, so
 * both have to agree on the field names. What posts have in common comes from `postActions`, which
 * is given the endpoints to use.
 */
import { endpoints } from '@/core/requests/endpoints';
import { existing, inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import { type CommentsReply, postActions } from '../posts/actions';
import type { Post, PostComment, PostsPage } from '../posts/records';
import type { Assessment, AssessmentProgress } from './state';

/**
 * Merges into the shared interface, so the keys are global and must match the names of the
 * endpoints used below.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    assessmentItem: Assessment;
    assessmentProgress: AssessmentProgress;
    appAssessmentPosts: PostsPage;
    appAssessmentPostItem: Post;
    assessmentPosts: Post;
    assessmentPostItem: Post;
    assessmentPostComments: CommentsReply;
    /** Empty before there is any. */
    assessmentPostFeedback: Partial<PostComment>;
  }
}

/**
 * Loads also bring creators for their outcomes, such as fetchFeedbackSuccess, and types with
 * _SUCCESS or _FAILURE at the end, so renaming one here reaches reducers, workflows and tests.
 * `inSteps` stands where the others build a uri.
 */
export const assessmentActions = {
  ...postActions('ASSESSMENT', 'assessmentId', {
    appPosts: endpoints.appAssessmentPosts,
    appPost: endpoints.appAssessmentPostItem,
    posts: endpoints.assessmentPosts,
    post: endpoints.assessmentPostItem,
    comments: endpoints.assessmentPostComments,
    subscription: endpoints.assessmentPostSubscriptions,
  }),
  ...load(
    'fetchAssessment',
    'FETCH_ASSESSMENT',
    (id: string) => ({ id }),
    ({ id }) => ({ uri: endpoints.assessmentItem(id) }),
    existing,
  ),
  ...load(
    'fetchAssessmentProgress',
    'FETCH_ASSESSMENT_PROGRESS',
    (assessmentId: string) => ({ assessmentId }),
    ({ assessmentId }) => ({ uri: endpoints.assessmentProgress(assessmentId) }),
  ),
  /** With everything that tells whether it is open to the learner. */
  ...load(
    'fetchAssessmentWithProgress',
    'FETCH_ASSESSMENT_WITH_PROGRESS',
    (id: string) => ({ id }),
    inSteps<{ assessment: Assessment }>(),
  ),
  /** What an assessor has said to a submission. The back end tells only its author. */
  ...load(
    'fetchFeedback',
    'FETCH_ASSESSMENT_POST_FEEDBACK',
    (assessmentId: string, postId: string) => ({ assessmentId, postId }),
    ({ assessmentId, postId }) => ({ uri: endpoints.assessmentPostFeedback(assessmentId, postId) }),
  ),
  clearAssessmentPosts: actionCreator('CLEAR_ASSESSMENT_POSTS', (assessmentId: string) => ({ assessmentId })),
};
