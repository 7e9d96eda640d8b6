import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { followLoads } from '@/core/requests/loads';
import { failureCode } from '@/courseware/failures';
import { observationActions as actions } from './actions';
import { initialObservationsState } from './state';

export const observationsReducer = createReducer(initialObservationsState, (on) => {
  on.addCase(actions.fetchObservation, (state) => {
    state.fetchingObservationErrorCode = undefined;
  });
  on.addCase(actions.fetchObservationSuccess, (state, { payload }) => {
    state.selectedObservation = payload;
  });
  on.addCase(actions.fetchObservationFailure, (state, { payload, askedFor }) => {
    state.fetchingObservationErrorCode = failureCode(payload);
    state.failedObservationId = askedFor.observationId;
  });
  on.addCase(actions.setSelectedObservation, (state, { payload }) => {
    state.selectedObservation = payload.observation;
  });
  // The list shows a loading indicator in its place while the flag is up, so later pages don't raise it.
  on.addCase(actions.fetchAllObservationSubmissions, (state, { payload }) => {
    state.fetchingAllObservationSubmissionsLoading = payload.options.page === 1;
    state.fetchingAllObservationSubmissionsError = '';
  });
  on.addCase(actions.fetchAllObservationSubmissionsSuccess, (state, { payload, askedFor }) => {
    const { items, totalCount } = payload;
    const before = askedFor.options.page === 1 ? [] : state.completedObservationsList.items;
    state.completedObservationsList = { totalCount, items: [...before, ...items] };
    state.fetchingAllObservationSubmissionsLoading = false;
  });
  on.addCase(actions.fetchAllObservationSubmissionsFailure, (state, { payload, askedFor }) => {
    // What is held answers an earlier search.
    if (askedFor.options.page === 1)
      state.completedObservationsList = initialObservationsState.completedObservationsList;
    state.fetchingAllObservationSubmissionsLoading = false;
    state.fetchingAllObservationSubmissionsError = describeFailure(payload).message;
  });
  followLoads(on, { fetchingObservation: actions.fetchObservation });
});
