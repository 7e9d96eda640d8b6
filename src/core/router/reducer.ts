/*
 * Keeps in the store what the learner has opened, as the navigation actions tell it. Items of a
 * course go through one helper that empties the ids of the other kinds; the remaining cases write
 * their own fields and leave the rest, so older ids stay readable after the learner has moved on.
 * A second, separate reducer holds the route in the detail pane.
 */
import { createReducer } from '@reduxjs/toolkit';
import { navigationActions, splitViewLayoutActions } from './actions';
import { initialNavigationState, initialSplitViewLayoutState, type NavigationState } from './state';

type ItemIds = Pick<
  NavigationState,
  'lessonId' | 'conferenceId' | 'assessmentId' | 'discussionId' | 'observationId' | 'documentId'
>;

/** A learner looks at one item of a course at a time. */
function showItem(state: NavigationState, item: Partial<ItemIds>) {
  // Post and slide are not among these, so they outlive a change of item unless a case below sets
  // them.
  const none = {
    lessonId: '',
    conferenceId: '',
    assessmentId: '',
    discussionId: '',
    observationId: '',
    documentId: '',
  };
  // The later source wins: with discussion "5" open, `{ lessonId: '40' }` leaves lesson "40" and
  // an empty discussion. Every key of the item is copied, so a payload handed over whole brings
  // all its fields into the state.
  Object.assign(state, none, item);
}

export const navigationReducer = createReducer(initialNavigationState, (on) => {
  on.addCase(navigationActions.didNavigateRoute, (state, { payload }) => {
    state.route = payload.route;
  });
  on.addCase(navigationActions.didNavigateToHome, (state) => {
    // `courseId` stays, so after a visit to home it can differ from `course.id`.
    state.course = { id: '', from: {} };
  });
  on.addCase(navigationActions.didNavigateToPlaylist, (state, { payload }) => {
    state.playlistId = payload.playlistId;
  });
  on.addCase(navigationActions.didNavigateToCourseCollection, (state, { payload }) => {
    state.collectionId = payload.courseCollectionId;
  });
  for (const action of [navigationActions.didNavigateToCourse, navigationActions.setCourseId]) {
    on.addCase(action, (state, { payload }) => {
      state.courseId = payload.courseId;
      state.course = { id: payload.courseId, from: payload.from };
    });
  }
  on.addCase(navigationActions.didNavigateToBriefcase, (state, { payload }) => {
    state.courseId = payload.courseId;
    // Only the id changes: the list that the course was opened from is kept.
    state.course.id = payload.courseId;
  });
  on.addCase(navigationActions.didNavigateToContentLibrarySection, (state, { payload }) => {
    state.contentLibrarySectionId = payload.sectionId;
  });
  on.addCase(navigationActions.didNavigateToContentLibraryCourse, (state, { payload }) => {
    state.contentLibraryCourseId = payload.courseId;
  });
  on.addCase(navigationActions.didNavigateToRegister, (state, { payload }) => {
    state.inviteCode = payload.code;
    // An invitation without an email or course empties what an earlier one left.
    state.registerEmail = payload.email ?? '';
    state.selfEnrollCourseId = payload.courseId ?? '';
  });
  on.addCase(navigationActions.didNavigateToRapidRefresh, (state, { payload }) => {
    state.rapidRefreshSessionId = { rapidRefreshId: payload.id, session: payload.session };
  });
  on.addCase(navigationActions.didNavigateToSSOLogin, (state, { payload }) => {
    state.companyId = payload.companyId ?? '';
  });

  for (const action of [
    navigationActions.setLessonId,
    navigationActions.didNavigateToLesson,
    navigationActions.didNavigateToLessonPlay,
    navigationActions.didNavigateToLaunchLesson,
    navigationActions.didNavigateToSocialLearning,
  ]) {
    on.addCase(action, (state, { payload }) => showItem(state, { lessonId: payload.lessonId }));
  }
  on.addCase(navigationActions.didNavigateToSocialLearningSlide, (state, { payload }) => {
    showItem(state, { lessonId: payload.lessonId });
    state.slideId = payload.slideId;
  });
  on.addCase(navigationActions.didNavigateToConference, (state, { payload }) => showItem(state, payload));
  on.addCase(navigationActions.didNavigateToBriefcaseDocument, (state, { payload }) =>
    showItem(state, { documentId: payload.documentId }),
  );

  for (const action of [
    navigationActions.didNavigateToObservation,
    navigationActions.didNavigateToObservationFeedback,
  ]) {
    on.addCase(action, (state, { payload }) => showItem(state, payload));
  }

  // The current post is kept as long as the discussion or assignment is the same.
  on.addCase(navigationActions.didNavigateToDiscussion, (state, { payload }) => {
    // Has to come before `showItem`, which overwrites the id compared here. From discussion "5",
    // opening "5" again keeps the post and "6" clears it.
    if (payload.discussionId !== state.discussionId) state.postId = '';
    showItem(state, payload);
  });
  on.addCase(navigationActions.didNavigateToAssessment, (state, { payload }) => {
    // Coming from discussion "5" to assignment "5" still clears the post, since `assessmentId` was
    // empty until then.
    if (payload.assessmentId !== state.assessmentId) state.postId = '';
    showItem(state, payload);
  });
  on.addCase(navigationActions.didNavigateToThread, (state, { payload }) => {
    showItem(state, { discussionId: payload.discussionId });
    state.postId = payload.postId;
  });
  on.addCase(navigationActions.didNavigateToSubmission, (state, { payload }) => {
    showItem(state, { assessmentId: payload.assessmentId });
    state.postId = payload.postId;
  });
});

export const splitViewLayoutReducer = createReducer(initialSplitViewLayoutState, (on) => {
  // A returned value replaces the whole state, so after `clearDetail` the key `detail` is absent.
  on.addCase(splitViewLayoutActions.setDetail, (_state, { payload }) => ({ detail: payload }));
  on.addCase(splitViewLayoutActions.clearDetail, () => ({}));
});
