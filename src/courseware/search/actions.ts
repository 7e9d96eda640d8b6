import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { SearchCatalogItem } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    searchCatalog: SearchCatalogItem[];
  }
}

export const searchActions = {
  setIsOpen: actionCreator('SET_IS_OPEN', (isOpen: boolean) => ({ isOpen })),
  /** In preview mode the learner sees what they searched for before. */
  setIsPreviewMode: actionCreator('SET_IS_PREVIEW_MODE', (isPreviewMode: boolean) => ({ isPreviewMode })),
  /** The results follow when the learner pauses. */
  setSearchTerm: actionCreator('SET_SEARCH_TERM', (searchTerm: string) => ({ searchTerm })),
  filterItems: actionCreator('FILTER_ITEMS', (searchTerm: string) => ({ searchTerm })),
  addRecentSearchTerm: actionCreator('ADD_RECENT_SEARCH_TERM', (searchTerm: string) => ({ searchTerm })),
  /** Opens it on its own screen. */
  selectSearchItem: actionCreator('SELECT_SEARCH_ITEM', (item: SearchCatalogItem) => ({ item })),
  /** The learner has found something, and is busy with it. */
  endSearch: actionCreator('END_SEARCH'),
  forgetFoundItem: actionCreator('FORGET_FOUND_ITEM'),
  /** Everything that can be found. It is searched on the device. */
  ...load(
    'fetchSearchCatalog',
    'FETCH_SEARCH_CATALOG',
    () => ({}),
    () => ({ uri: endpoints.searchCatalog(), onlyNewest: true }),
  ),
};
