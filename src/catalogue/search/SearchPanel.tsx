/*
 * Draws what stands below the search field: a preview while the learner types, or the full results
 * once a search was made. The store holds the term, the filtered items and the preview flag, and
 * the panel picks one of the two views from them. Both views read their items through `useFound`,
 * which keeps a term and its items together while filtering goes on. Opening an item runs through
 * one callback of the panel, whichever view it was clicked in.
 */
import { type MouseEvent, type Ref, useCallback, useContext, useDeferredValue, useEffect, useState } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import { RouteContext } from '@/core/router/hooks';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { searchActions } from '@/courseware/search/actions';
import { searchSelectors } from '@/courseware/search/selectors';
import type { SearchCatalogItem } from '@/courseware/search/state';
import { Button } from '@/design/controls/Button';
import { EmptyStateCard } from '@/design/feedback/EmptyStateCard';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { ClockIcon } from '@/design/icons/icons';
import { RowList } from '@/design/lists/ListRow';
import { Typography } from '@/design/primitives/Typography';
import { visuallyHidden } from '@/design/theme/visuallyHidden.css';
import { loadHighlights } from './HighlightedText';
import { FirstSearchIllustration, NoSearchResultsIllustration } from './illustrations';
import { NothingFound, SearchResultItem, SearchResultsList } from './SearchResultsList';
import * as styles from './search.css';

/**
 * The term is passed as a child and serves as the text shown, the term searched for and the text
 * tracked.
 */
export function RecentSearchItem({ children: term }: { children: string }) {
  const isMobile = useIsMobile();
  const dispatch = useDispatch();
  const searchAgain = (event: MouseEvent) => {
    // Click handlers on elements around the panel do not get to see this click.
    event.stopPropagation();
    dispatch(searchActions.setSearchTerm(term));
    // Leaving preview mode is what turns the panel from suggestions to results; setting the term
    // alone would keep the preview.
    dispatch(searchActions.setIsPreviewMode(false));
    trackingPlan.recentSearchItemClicked({ text: term });
    // On a wide window the panel may stand on another screen, so the search screen is opened. On
    // mobile the route stays as it is.
    if (!isMobile) __router.navigate('search', {}, true);
  };
  return (
    <li className={styles.recentRow}>
      <button type="button" className={styles.recentTerm} onClick={searchAgain}>
        <ClockIcon size="md" color="textMuted" />
        <Typography variant="paragraph" as="span" lineClamp={2}>
          {term}
        </Typography>
      </button>
    </li>
  );
}

/** What the learner searched for before. */
export function RecentSearches() {
  const { t } = useTexts();
  // Compared entry by entry, so a new array with the same terms causes no rendering.
  const terms = useSelector(searchSelectors.getRecentSearchTerms, shallowEqual);
  if (!terms.length) {
    return (
      <EmptyStateCard
        showBackground={false}
        className={styles.nothing}
        image={<FirstSearchIllustration />}
        title={t('home.search')}
        description={t('home.search-help')}
      />
    );
  }
  // Each term is also the key of its row, so the list must not hold a term twice.
  return (
    <div className={styles.recent}>
      <Typography variant="subtitle1" as="h2">
        {t('home.recent-searches')}
      </Typography>
      <RowList>
        {terms.map((term) => (
          <RecentSearchItem key={term}>{term}</RecentSearchItem>
        ))}
      </RowList>
    </div>
  );
}

/** Shown when the catalogue could not be loaded. */
function CatalogError({ message }: { message: string }) {
  const { t } = useTexts();
  // Retrying dispatches the same fetch as focusing the field does; the error stays until the store
  // drops it.
  const dispatch = useDispatch();
  return (
    <EmptyStateCard role="alert" showBackground={false} image={<NoSearchResultsIllustration />} description={message}>
      <Button type="button" variant="light" onClick={() => dispatch(searchActions.fetchSearchCatalog())}>
        {t('common.retry')}
      </Button>
    </EmptyStateCard>
  );
}

/** What was found last, until the next term has been looked for. Its rows are drawn bit by bit, between the frames. */
function useFound() {
  const term = useSelector(searchSelectors.getSearchTerm);
  const items = useSelector(searchSelectors.getFilteredItems);
  const isFiltering = useSelector(searchSelectors.getIsFilteringCatalog);
  // Undefined if the panel appears while filtering is under way: there is no earlier result to
  // show yet.
  const [found, setFound] = useState(isFiltering ? undefined : { term, items });
  // Setting state while rendering makes React render again at once, before the children. The
  // comparison ends that loop, so the selector must return the same array while nothing has
  // changed. If "a" was found and "ab" is being filtered, the pair for "a" stays until filtering
  // ends; term and items then change together.
  if (!isFiltering && (found?.term !== term || found.items !== items)) setFound({ term, items });
  // React first renders with the previous pair and prepares the new one at lower priority, so
  // typing can interrupt a long list.
  return useDeferredValue(found);
}

type OpenItem = (item: SearchCatalogItem) => void;

/** Few enough that the recent terms stay in view below them. */
const MOST_SUGGESTIONS = 4;

/** What fits the term that is being typed, and the terms of before. */
function SearchPreview({ onOpen }: { onOpen: OpenItem }) {
  const { t } = useTexts();
  // Read from the live term and not from `useFound`, which lags behind: clearing the field brings
  // back the recent terms at once.
  const isTyping = useSelector(searchSelectors.getSearchTerm) !== '';
  const hasRecentTerms = useSelector(searchSelectors.getRecentSearchTerms).length > 0;
  const isLoading = useSelector(searchSelectors.getIsLoadingCatalog);
  const error = useSelector(searchSelectors.getCatalogError);
  const { term = '', items = [] } = useFound() ?? {};
  // Before the first filtering has ended `term` is empty too, and the recent terms stay in place.
  // As this comes before the error check, a failed catalogue does not hide them either.
  if (!isTyping || !term) return <RecentSearches />;
  if (error) return <CatalogError message={error} />;
  // The indicator is for an empty list only; items already found stay visible while the catalogue
  // is fetched again.
  if (!items.length && isLoading) return <LoadingIndicator />;
  // Recent terms follow only if there are some, or their own empty state would stand below this
  // one.
  if (!items.length) {
    return (
      <>
        <NothingFound />
        {hasRecentTerms && <RecentSearches />}
      </>
    );
  }
  // The hidden status gives screen readers the full count: with 12 items found it says 12, though
  // four rows are drawn.
  return (
    <>
      <p className={visuallyHidden} role="status">
        {t('home.search-results', { count_results: items.length, search_term: term })}
      </p>
      <RowList className={styles.suggestions}>
        {items.slice(0, MOST_SUGGESTIONS).map((item) => (
          <li key={`${item.type}-${item.id}`}>
            <SearchResultItem item={item} condensed highlightedSearchTerm={term} onClick={onOpen} />
          </li>
        ))}
      </RowList>
      {hasRecentTerms && <RecentSearches />}
    </>
  );
}

function SearchResults({ onOpen }: { onOpen: OpenItem }) {
  const found = useFound();
  const isLoading = useSelector(searchSelectors.getIsLoadingCatalog);
  const error = useSelector(searchSelectors.getCatalogError);
  // Anywhere else than on their own screen the results lie in a panel below the field.
  const isInPanel = useContext(RouteContext).routeName !== 'search';

  // An error comes before items found earlier, so these are replaced by the retry card.
  if (error) return <CatalogError message={error} />;
  // Nothing found counts as an answer only after loading; until then an empty list shows the
  // indicator.
  if (!found || (!found.items.length && isLoading)) return <LoadingIndicator />;
  return (
    <SearchResultsList
      searchTerm={found.term}
      items={found.items}
      highlightSearchTerms={isInPanel}
      condensed={isInPanel}
      onItemClicked={onOpen}
    />
  );
}

/** Recent terms show before the first search. "Nothing found" would be wrong there. */
const isPreview = ({ search }: RootState) =>
  search.isPreviewMode || !(search.searchTerm || search.filteredItems.length);

/**
 * Class name and ref go straight to the outer element, so the parent decides on layout and
 * scrolling.
 */
type SearchPanelProps = {
  className?: string;
  ref?: Ref<HTMLDivElement>;
  /** The learner has found what they were looking for. */
  onFound?: () => void;
};

/** Suggestions and recent terms until the learner searches, then what was found. */
export function SearchPanel({ onFound, ...props }: SearchPanelProps) {
  const dispatch = useDispatch();
  // Keeps its identity between renders, so that the memoised results list can skip rendering. That
  // holds only if the caller passes a stable `onFound`.
  const open = useCallback(
    (item: SearchCatalogItem) => {
      // The selection is dispatched before `onFound` runs, so a parent that closes the panel there
      // does not lose it.
      dispatch(searchActions.selectSearchItem(item));
      onFound?.();
    },
    [dispatch, onFound],
  );
  // Runs once per mount, ahead of the first match that needs these fonts.
  useEffect(loadHighlights, []);
  // The two are different components, so switching between them mounts anew and `useFound` starts
  // over from the store.
  const Content = useSelector(isPreview) ? SearchPreview : SearchResults;
  return (
    <div {...props}>
      <Content onOpen={open} />
    </div>
  );
}
