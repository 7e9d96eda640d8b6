/*
 * Keeps the offered quizzes, the state of their loads and the outcome of the session played last.
 * List and single item share one loading flag and one error, so the latest reply decides both.
 * Answers, score and the open dialog arrive by separate actions and stay until the next ones
 * replace them. The handlers change the state directly, which createReducer allows because it
 * hands them a draft.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { failureCode } from '@/courseware/failures';
import { rapidRefreshActions } from './actions';
import { initialRapidRefreshState, type RapidRefreshItem, type RapidRefreshState } from './state';

const succeeded = { loading: false, error: '', errorCode: undefined };

/**
 * Leaves the items alone, so quizzes that are known can still be shown after a failed load.
 */
function fail(state: RapidRefreshState, { payload }: { payload: Parameters<typeof describeFailure>[0] }) {
  Object.assign(state, { loading: false, error: describeFailure(payload).message, errorCode: failureCode(payload) });
}

const isSession =
  (courseId: string, session: number) =>
  (item: RapidRefreshItem): boolean =>
    item.courseId === courseId && item.currentSession === session;

export const rapidRefreshReducer = createReducer(initialRapidRefreshState, (on) => {
  on.addCase(rapidRefreshActions.fetchRapidRefreshList, (state) => {
    // An earlier error stays until the reply, unlike at the load of a single item, which clears it
    // at once.
    state.loading = true;
  });
  on.addCase(rapidRefreshActions.fetchRapidRefreshListSuccess, (state, { payload: { items, totalCount } }) => {
    Object.assign(state, { ...succeeded, items, totalCount });
  });
  on.addCase(rapidRefreshActions.fetchRapidRefreshListFailure, fail);

  on.addCase(rapidRefreshActions.fetchRapidRefreshItem, (state) => {
    Object.assign(state, { ...succeeded, loading: true });
  });
  on.addCase(rapidRefreshActions.fetchRapidRefreshItemSuccess, (state, { payload }) => {
    // An older copy is dropped before the new one is added at the end, so a session is never
    // listed twice by this.
    const isSame = isSession(payload.courseId, payload.currentSession);
    Object.assign(state, { ...succeeded, items: [...state.items.filter((item) => !isSame(item)), payload] });
  });
  on.addCase(rapidRefreshActions.fetchRapidRefreshItemFailure, fail);

  on.addCase(rapidRefreshActions.completeRapidRefresh, (state, { payload }) => {
    state.currentInteractions = payload.interactions;
  });
  on.addCase(rapidRefreshActions.updateRapidRefreshScore, (state, { payload }) => {
    state.currentScore = payload.score;
  });
  on.addCase(rapidRefreshActions.setRapidRefreshDialogOpen, (state, { payload }) => {
    state.summaryDialogOpen = payload.open;
  });
  // Home shows the next one as soon as it knows it.
  on.addCase(rapidRefreshActions.didCompleteRapidRefresh, (state, { payload: { courseId, session } }) => {
    // Compares the session too, so a next session of the course that is already known stays.
    state.items = state.items.filter((item) => !isSession(courseId, session)(item));
  });
});
