import { createReducer } from '@reduxjs/toolkit';
import { searchActions } from './actions';
import { initialSearchState } from './state';

const MAX_RECENT_TERMS = 5;

export const searchReducer = createReducer(initialSearchState, (on) => {
  on.addCase(searchActions.setIsOpen, (state, { payload }) => {
    if (!payload.isOpen) return { ...initialSearchState, recentSearchesTerms: state.recentSearchesTerms };
    state.isOpen = true;
  });
  on.addCase(searchActions.setIsPreviewMode, (state, { payload }) => {
    state.isPreviewMode = payload.isPreviewMode;
  });
  on.addCase(searchActions.setSearchTerm, (state, { payload }) => {
    state.searchTerm = payload.searchTerm;
  });
  on.addCase(searchActions.addRecentSearchTerm, (state, { payload: { searchTerm } }) => {
    if (!searchTerm.trim() || state.recentSearchesTerms.includes(searchTerm)) return;
    state.recentSearchesTerms = [searchTerm, ...state.recentSearchesTerms].slice(0, MAX_RECENT_TERMS);
  });
});
