/*
 * Holds assessments, the learner's progress on them, feedback and the posts handed in, and changes
 * them as requests start, succeed or fail. Fetched entries are replaced as a whole, while saving
 * or editing a post and saving a comment only patch progress that is already known. Plain cases
 * stand before the matchers, because Redux Toolkit throws if addCase is called after addMatcher.
 */
import { createReducer } from '@reduxjs/toolkit';
import { followLoads } from '@/core/requests/loads';
import { isAction } from '@/core/store/actions';
import { failureCode } from '@/courseware/failures';
import type { PostComment } from '../posts/records';
import { followPosts } from '../posts/reducer';
import { findPost } from '../posts/selectors';
import { assessmentActions as actions } from './actions';
import { initialAssessmentsState, SubmissionStatus } from './state';

export const assessmentsReducer = createReducer(initialAssessmentsState, (on) => {
  // Only the code is cleared. The id of the last failure stays, so it means something only
  // together with a code.
  on.addCase(actions.fetchAssessment, (state) => {
    state.fetchingAssessmentErrorCode = undefined;
  });
  on.addCase(actions.fetchAssessmentSuccess, (state, { payload }) => {
    state.assessments[payload.id] = payload;
  });
  // The payload describes the failure, so the id has to come from what was asked for.
  on.addCase(actions.fetchAssessmentFailure, (state, { payload, askedFor }) => {
    state.fetchingAssessmentErrorCode = failureCode(payload);
    state.failedAssessmentId = askedFor.id;
  });
  on.addCase(actions.fetchAssessmentProgressSuccess, (state, { payload, askedFor: { assessmentId } }) => {
    state.progress[assessmentId] = payload;
  });
  // A reply without an id stands for no feedback. Deleting the entry keeps older feedback from
  // showing.
  on.addCase(actions.fetchFeedbackSuccess, ({ feedback }, { payload, askedFor: { postId } }) => {
    if (payload.id) feedback[postId] = payload as PostComment;
    else delete feedback[postId];
  });
  on.addCase(actions.clearAssessmentPosts, (state, { payload }) => {
    delete state.posts[payload.assessmentId];
  });
  followPosts(on, actions, 'assessmentId');
  // The progress isn't loaded again, so it is changed here. Work that is handed in again waits for a new grade.
  on.addMatcher(isAction(actions.savePostSuccess), ({ progress }, { payload, askedFor: { assessmentId } }) => {
    // Unknown progress isn't made up here. Where it is known, hasCommented keeps its value.
    const known = progress[assessmentId];
    if (known) Object.assign(known, { status: SubmissionStatus.SUBMITTED, postId: payload.id });
  });
  on.addMatcher(isAction(actions.editPostSuccess), ({ progress }, { askedFor: { assessmentId } }) => {
    const known = progress[assessmentId];
    if (known) known.status = SubmissionStatus.SUBMITTED;
  });
  on.addMatcher(isAction(actions.saveCommentSuccess), (state, { payload, askedFor: { assessmentId, postId } }) => {
    const known = state.progress[assessmentId];
    // Comments on one's own work don't count.
    if (known && findPost(state, postId)?.userId !== payload.userId) known.hasCommented = true;
  });
  followLoads(on, {
    fetchingAssessment: actions.fetchAssessment,
    fetchingProgress: actions.fetchAssessmentProgress,
    fetchingFeedback: actions.fetchFeedback,
  });
});
