import type { RootState } from '@/core/store/state';

type State = Pick<RootState, 'search'>;

export const searchSelectors = {
  getIsOpen: ({ search }: State) => search.isOpen,
  getIsPreviewMode: ({ search }: State) => search.isPreviewMode,
  getSearchTerm: ({ search }: State) => search.searchTerm,
  getRecentSearchTerms: ({ search }: State) => search.recentSearchesTerms,
};
