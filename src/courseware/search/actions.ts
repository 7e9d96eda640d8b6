import { actionCreator } from '@/core/store/actions';

export enum SearchActionType {
  SET_IS_OPEN = 'SET_IS_OPEN',
  SET_IS_PREVIEW_MODE = 'SET_IS_PREVIEW_MODE',
  SET_SEARCH_TERM = 'SET_SEARCH_TERM',
  ADD_RECENT_SEARCH_TERM = 'ADD_RECENT_SEARCH_TERM',
  FETCH_SEARCH_CATALOG = 'FETCH_SEARCH_CATALOG',
}

export const searchActions = {
  setIsOpen: actionCreator(SearchActionType.SET_IS_OPEN, (isOpen: boolean) => ({ isOpen })),
  /** In preview mode the learner sees what they searched for before. */
  setIsPreviewMode: actionCreator(SearchActionType.SET_IS_PREVIEW_MODE, (isPreviewMode: boolean) => ({
    isPreviewMode,
  })),
  setSearchTerm: actionCreator(SearchActionType.SET_SEARCH_TERM, (searchTerm: string) => ({ searchTerm })),
  addRecentSearchTerm: actionCreator(SearchActionType.ADD_RECENT_SEARCH_TERM, (searchTerm: string) => ({ searchTerm })),
  fetchSearchCatalog: actionCreator(SearchActionType.FETCH_SEARCH_CATALOG),
};
