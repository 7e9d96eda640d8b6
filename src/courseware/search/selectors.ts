/*
 * Reads single values out of the search slice. The catalogue error is held back as long as the
 * catalogue has items, so a failed reload shows no error while the earlier catalogue can still be
 * searched.
 */
import type { RootState } from '@/core/store/state';

type State = Pick<RootState, 'search'>;

export const searchSelectors = {
  getIsOpen: ({ search }: State) => search.isOpen,
  getIsPreviewMode: ({ search }: State) => search.isPreviewMode,
  getSearchTerm: ({ search }: State) => search.searchTerm,
  getRecentSearchTerms: ({ search }: State) => search.recentSearchesTerms,
  getFilteredItems: ({ search }: State) => search.filteredItems,
  getIsLoadingCatalog: ({ search }: State) => search.isLoadingCatalog,
  getIsFilteringCatalog: ({ search }: State) => search.isFilteringCatalog,
  /** Why there is nothing to search. */
  getCatalogError: ({ search }: State) => (search.catalog.length ? undefined : search.catalogError),
};
