export type SearchItemType =
  | 'Course'
  | 'CourseCollection'
  | 'Lesson'
  | 'Conference'
  | 'Discussion'
  | 'Assignment'
  | 'Observation'
  | 'Playlist'
  | 'BriefcaseDocument';

export type SearchCatalogItem = {
  id: string;
  type: SearchItemType;
  title: string;
  description: string;
  thumbnail?: string;
  /** Its texts are what the search looks through. */
  metadata: Record<string, unknown>;
};

export type SearchState = {
  isOpen: boolean;
  /** Recent terms are shown instead of results. */
  isPreviewMode: boolean;
  isLoadingCatalog: boolean;
  /** What was typed has not been looked for yet. */
  isFilteringCatalog: boolean;
  catalog: SearchCatalogItem[];
  /** Why the last catalogue did not come. The one before stays in use. */
  catalogError?: string;
  filteredItems: SearchCatalogItem[];
  searchTerm: string;
  /** Newest first. */
  recentSearchesTerms: string[];
  lastSearchItemSelected?: SearchCatalogItem;
};

export const initialSearchState: SearchState = {
  isOpen: false,
  isPreviewMode: true,
  isLoadingCatalog: false,
  isFilteringCatalog: false,
  catalog: [],
  filteredItems: [],
  searchTerm: '',
  recentSearchesTerms: [],
};

declare module '@/core/store/state' {
  interface RootState {
    search: SearchState;
  }
}
