/*
 * Writes replies and choices into the home state. Each case sets its own field, and the two lists
 * from the back end are checked for their shape before they replace what is there.
 */
import { createReducer } from '@reduxjs/toolkit';
import { followLoads } from '@/core/requests/loads';
import { collectionActions } from '../collections/actions';
import { homeActions } from './actions';
import { initialHomeState } from './state';

export const homeReducer = createReducer(initialHomeState, (on) => {
  on.addCase(homeActions.setIsLoading, (state, { payload }) => {
    state.isLoading = payload.loading;
  });
  on.addCase(collectionActions.fetchCollectionsWithProgressSuccess, (state, { askedFor }) => {
    // A load by ids brings only some collections, so it doesn't count; once true, the flag stays
    // true.
    state.areCoursesKnown ||= !askedFor.ids;
  });
  on.addCase(homeActions.selectTabIndex, (state, { payload }) => {
    state.tabIndex = payload.tabIndex;
  });
  on.addCase(homeActions.completeUpNext, (state, { payload }) => {
    state.upNext = payload.courses;
  });
  // A reply that is no list keeps the last known widgets.
  on.addCase(homeActions.fetchForYouWidgetsSuccess, (state, { payload }) => {
    if (Array.isArray(payload)) state.forYouWidgets = payload;
  });
  on.addCase(homeActions.fetchUpNextCriteriaOrderSuccess, (state, { payload }) => {
    // Entries that are no lists are dropped: `[['Due'], null]` leaves `[['Due']]`. Unknown names
    // inside a group stay, and `UpNextBuilder` deals with them.
    if (Array.isArray(payload)) state.criteriaOrder = payload.filter(Array.isArray);
  });
  followLoads(on, { fetchForYouWidgets: homeActions.fetchForYouWidgets });
});
