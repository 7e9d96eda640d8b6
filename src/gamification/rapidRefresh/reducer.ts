import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { rapidRefreshActions } from './actions';
import { initialRapidRefreshState } from './state';

export const rapidRefreshReducer = createReducer(initialRapidRefreshState, (on) => {
  on.addCase(rapidRefreshActions.fetchRapidRefreshList, (state) => {
    state.loading = true;
  });
  on.addCase(rapidRefreshActions.fetchRapidRefreshListSuccess, (state, { payload: { items, totalCount } }) => {
    Object.assign(state, { items, totalCount, loading: false, error: '', errorCode: undefined });
  });
  on.addCase(rapidRefreshActions.fetchRapidRefreshListFailure, (state, { payload }) => {
    const { message, code } = describeFailure(payload);
    Object.assign(state, { loading: false, error: message, errorCode: code });
  });
});
