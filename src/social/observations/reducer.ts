/*
 * Keeps the slice in step with the actions: the selected observation, the results with the search
 * they belong to, and the loading and error fields. A different search empties the list at once,
 * while a repeated one or a further page leaves the items in place until the reply comes.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { followLoads } from '@/core/requests/loads';
import { readPage } from '@/core/requests/pages';
import { isSame } from '@/core/utilities';
import { failureCode } from '@/courseware/failures';
import { observationActions as actions, RESULTS_PER_PAGE } from './actions';
import { initialObservationsState } from './state';

export const observationsReducer = createReducer(initialObservationsState, (on) => {
  on.addCase(actions.fetchObservation, (state) => {
    state.fetchingObservationErrorCode = undefined;
  });
  on.addCase(actions.fetchObservationSuccess, (state, { payload }) => {
    state.selectedObservation = payload;
  });
  // The id is stored with the code because another observation may be selected at the time. A new
  // fetch clears only the code, and the id means nothing without it.
  on.addCase(actions.fetchObservationFailure, (state, { payload, askedFor }) => {
    state.fetchingObservationErrorCode = failureCode(payload);
    state.failedObservationId = askedFor.observationId;
  });
  on.addCase(actions.setSelectedObservation, (state, { payload }) => {
    state.selectedObservation = payload.observation;
  });
  // The list goes together with its search. If the search is already the starting one, both stay
  // as they are.
  on.addCase(actions.forgetResultsSearch, (state) => {
    if (isSame(state.resultsSearch, initialObservationsState.resultsSearch)) return;
    state.resultsSearch = initialObservationsState.resultsSearch;
    state.completedObservationsList = initialObservationsState.completedObservationsList;
  });
  // Searching "fire" after an empty term replaces the search and the list, so the loading flag
  // goes up. Asking for page 2 of "fire" with 10 items held changes neither, and the flag stays
  // down.
  on.addCase(actions.fetchAllObservationSubmissions, (state, { payload: { options, observationFilters: filters } }) => {
    const search = { searchTerm: options.searchTerm ?? '', filters };
    if (!isSame(search, state.resultsSearch)) {
      state.resultsSearch = search;
      state.completedObservationsList = initialObservationsState.completedObservationsList;
    }
    // While the flag is up, a loading indicator stands in place of the list.
    state.fetchingAllObservationSubmissionsLoading = !state.completedObservationsList.items.length;
    state.fetchingAllObservationSubmissionsError = '';
  });
  // The reply is not compared with the stored search; `takeLatest` in the watcher is what ends an
  // older one.
  on.addCase(actions.fetchAllObservationSubmissionsSuccess, (state, { payload, askedFor: { options } }) => {
    const { items, reading } = state.completedObservationsList;
    state.completedObservationsList = readPage(items, reading, options.page, RESULTS_PER_PAGE, payload);
    state.fetchingAllObservationSubmissionsLoading = false;
  });
  // Items that were already listed stay.
  on.addCase(actions.fetchAllObservationSubmissionsFailure, (state, { payload }) => {
    state.fetchingAllObservationSubmissionsLoading = false;
    state.fetchingAllObservationSubmissionsError = describeFailure(payload).message;
  });
  followLoads(on, { fetchingObservation: actions.fetchObservation });
});
