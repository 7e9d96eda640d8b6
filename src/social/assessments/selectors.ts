/*
 * Reads assessments, progress, feedback and posts out of the store for the screens. General
 * selectors for posts and activities are bound to this part of the state and passed on, except for
 * two that are held back and exported under names of this feature. Selectors for one assessment or
 * post take the id first and return a function of the state, which lets them call one another.
 */
import { weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { activitySelectors } from '../activities/selectors';
import type { PostComment } from '../posts/records';
import { postSelectors } from '../posts/selectors';
import { type Assessment, SubmissionStatus } from './state';

/**
 * getCurrentPostId is taken out of the rest so that it isn't exported as it is.
 * getPostForAssignment calls it after checking the status.
 */
const { getCurrentPostId, ...posts } = postSelectors(({ courseware }) => courseware.assessments);

const { getItem, ...current } = activitySelectors(
  ({ courseware }) => courseware.assessments.assessments,
  ({ courseware: { assessments } }) => ({
    code: assessments.fetchingAssessmentErrorCode,
    id: assessments.failedAssessmentId,
  }),
);

/**
 * useSelector compares by identity, so a fresh object on each call would render the screen again
 * after every action. The cache holds a result for each combination of arguments, not just for the
 * latest one.
 */
const withStatus = weakMapMemoize((loading: boolean, error: string, assessment?: Assessment) => ({
  loading,
  error,
  assessment,
}));
const feedbackWithStatus = weakMapMemoize((loading: boolean, error: string, feedback?: PostComment) => ({
  loading,
  error,
  feedback,
}));

const getProgress =
  (id: string) =>
  ({ courseware }: RootState) =>
    recordOf(courseware.assessments.progress, id);

/** The statuses of work that has been graded. */
const graded: (SubmissionStatus | undefined)[] = [SubmissionStatus.PASSED, SubmissionStatus.TRYAGAIN];

export const assessmentSelectors = {
  ...posts,
  ...current,
  /** Nothing as long as the work of others is hidden. */
  getPostForAssignment: (id: string) => (state: RootState) =>
    getProgress(id)(state)?.status === SubmissionStatus.NOSUBMISSION ? undefined : getCurrentPostId(id)(state),
  getAssessmentItem: getItem,
  // Loading and error are kept once for all assessments, so they may belong to a request for
  // another id.
  getAssessment: (id: string) => (state: RootState) => {
    const { fetchingAssessmentLoading, fetchingAssessmentError } = state.courseware.assessments;
    return withStatus(fetchingAssessmentLoading, fetchingAssessmentError, getItem(id)(state));
  },
  getProgress,
  /** Whether it is known what the learner may see of it, as far as anybody can tell. */
  isReady: (id: string) => (state: RootState) =>
    Boolean(getItem(id)(state) && (getProgress(id)(state) || state.courseware.assessments.fetchingProgressError)),
  /** Others' work shows to whoever has handed in something, too. */
  isHidden: (id: string, postId: string) => (state: RootState) => {
    // With NoSubmission and postId 'a', post 'a' shows and 'b' is hidden. Unknown progress hides
    // nothing.
    const progress = getProgress(id)(state);
    return progress?.status === SubmissionStatus.NOSUBMISSION && progress.postId !== postId;
  },
  getFeedback:
    (postId: string) =>
    ({ courseware }: RootState) => {
      const { fetchingFeedbackLoading, fetchingFeedbackError, feedback } = courseware.assessments;
      return feedbackWithStatus(fetchingFeedbackLoading, fetchingFeedbackError, recordOf(feedback, postId));
    },
  getSubmissionTitle(state: RootState, { assessmentId }: { assessmentId: string }): string {
    // Unknown progress gives undefined, which isn't in the list, so the title is that of a
    // submission.
    const isGraded = graded.includes(getProgress(assessmentId)(state)?.status);
    return __l10n.t(isGraded ? 'assessments.feedback-title' : 'assessments.submission-title');
  },
};
