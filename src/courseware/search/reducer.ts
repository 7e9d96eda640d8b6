/*
 * Keeps the state of the catalog search: whether it is open, the term, the catalog, the results
 * and the recent terms. Typing stores the term and marks the results as pending; filterItems then
 * computes them from the loaded catalog and clears the mark. Closing starts over from the initial
 * state.
 */
import { createReducer, original } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { lessonActions } from '../lessons/actions';
import { searchActions } from './actions';
import { findItems } from './findItems';
import { initialSearchState, type SearchCatalogItem, type SearchState } from './state';

const MAX_RECENT_TERMS = 5;

/**
 * Only the recent terms outlive a closed search; everything else, the catalog included, returns to
 * its initial value.
 */
const closed = ({ recentSearchesTerms }: SearchState): SearchState => ({ ...initialSearchState, recentSearchesTerms });

export const searchReducer = createReducer(initialSearchState, (on) => {
  on.addCase(searchActions.setIsOpen, (state, { payload }) => {
    if (!payload.isOpen) return closed(state);
    state.isOpen = true;
  });
  on.addCase(searchActions.setIsPreviewMode, (state, { payload }) => {
    state.isPreviewMode = payload.isPreviewMode;
  });
  on.addCase(searchActions.setSearchTerm, (state, { payload }) => {
    state.searchTerm = payload.searchTerm;
    // Stays set until filterItems has run, so the results held meanwhile may belong to an earlier
    // term.
    state.isFilteringCatalog = true;
  });
  on.addCase(searchActions.filterItems, (state, { payload }) => {
    // Without the reducer's change tracking, which would take longer than the search itself.
    const { catalog } = original(state) ?? state;
    // Frozen beforehand, so that Immer doesn't go through the results to freeze them itself.
    state.filteredItems = Object.freeze(findItems(catalog, payload.searchTerm)) as SearchCatalogItem[];
    state.isFilteringCatalog = false;
  });
  on.addCase(searchActions.addRecentSearchTerm, (state, { payload: { searchTerm } }) => {
    // Blank terms are ignored, and one already listed keeps its place instead of moving to the
    // front.
    if (!searchTerm.trim() || state.recentSearchesTerms.includes(searchTerm)) return;
    // The newest comes first, so a sixth term pushes out the oldest.
    state.recentSearchesTerms = [searchTerm, ...state.recentSearchesTerms].slice(0, MAX_RECENT_TERMS);
  });
  on.addCase(searchActions.selectSearchItem, (state, { payload }) => {
    state.lastSearchItemSelected = payload.item;
  });
  on.addCase(searchActions.forgetFoundItem, (state) => {
    delete state.lastSearchItemSelected;
  });

  on.addCase(searchActions.fetchSearchCatalog, (state) => {
    state.isLoadingCatalog = true;
    delete state.catalogError;
  });
  on.addCase(searchActions.fetchSearchCatalogSuccess, (state, { payload }) => {
    state.catalog = [...payload];
    state.isLoadingCatalog = false;
  });
  on.addCase(searchActions.fetchSearchCatalogFailure, (state, { payload }) => {
    state.isLoadingCatalog = false;
    state.catalogError = describeFailure(payload).message;
  });

  // Opening a lesson ends the search just as endSearch does. When the search isn't open the state
  // is returned as it is, so lessons opened from elsewhere reset nothing here.
  for (const { type } of [searchActions.endSearch, lessonActions.openLesson])
    on.addCase(type, (state) => (state.isOpen ? closed(state) : state));
});
