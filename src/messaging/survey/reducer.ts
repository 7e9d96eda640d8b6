/*
 * Counts closed lessons, notes the courses whose rating was asked for, and keeps the questions
 * still open. A question leaves the list as soon as its answer is sent and returns if that fails,
 * whereas a declined one leaves only on success.
 */
import { createReducer } from '@reduxjs/toolkit';
import { courseActions } from '@/courseware/courses/actions';
import { lessonActions } from '@/courseware/lessons/actions';
import { learnerDemographicActions as actions } from './actions';
import { type DemographicQuestion, initialLearnerDemographicState, type LearnerDemographicState } from './state';

const close = (state: LearnerDemographicState) => {
  state.isOpen = false;
};

const remove = (state: LearnerDemographicState, { payload }: { payload: { questionId: string } }) => {
  state.questions = state.questions.filter(({ id }) => id !== payload.questionId);
};

export const learnerDemographicReducer = createReducer(initialLearnerDemographicState, (on) => {
  on.addCase(lessonActions.closeLesson, (state, { payload }) => {
    // A lesson that was closed without being played does not bring the survey nearer.
    if (payload.wasPlayed) state.numberOfLessonsClosed += 1;
  });
  on.addCase(courseActions.hasBeenPromptRating, (state, { payload }) => {
    state.ratingsAskedFor = [...(state.ratingsAskedFor ?? []), payload.courseId];
  });
  on.addCase(actions.open, (state) => {
    state.isOpen = true;
  });
  on.addCase(actions.close, close);
  on.addCase(actions.saveAnswer, (state, action) => {
    close(state);
    remove(state, action);
  });
  // The learner is asked again, when its turn comes.
  on.addCase(actions.saveAnswerFailure, (state, { askedFor }) => {
    // Filtering the full list restores the order: with "role, goal" asked and only "goal" left, a
    // failed "role" comes back in front. Questions answered in the meantime match neither
    // condition and stay out.
    const isOpen = ({ id }: DemographicQuestion) =>
      id === askedFor.questionId || state.questions.some((question) => question.id === id);
    state.questions = (state.asked ?? state.questions).filter(isOpen);
  });
  on.addCase(actions.optOut, close);
  on.addCase(actions.fetchUnansweredQuestionsSuccess, (state, { payload }) => {
    state.questions = payload;
    state.asked = state.questions;
  });
  // Usually the question is gone by now; this catches one that a fetch brought back while the
  // answer was on its way.
  on.addCase(actions.saveAnswerSuccess, remove);
  on.addCase(actions.optOutSuccess, remove);
});
