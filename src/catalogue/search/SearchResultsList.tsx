/*
 * Renders the items found by a search as rows of buttons, in a roomy or a condensed form. The list
 * shows an empty state or a count followed by the rows, and hands each click up with its item.
 * Rows are added gradually, and the search term is the key of that gradual list, so a new term
 * starts it afresh. The single row and the empty state are exported as well, for use outside the
 * full list.
 */
import { memo } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import type { SearchCatalogItem, SearchItemType } from '@/courseware/search/state';
import { EmptyStateCard } from '@/design/feedback/EmptyStateCard';
import { GradualList } from '@/design/lists/GradualList';
import { RowList } from '@/design/lists/ListRow';
import { BackgroundImage } from '@/design/media/BackgroundImage';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { Asset } from '@/playback/offline/Asset';
import { HighlightedText } from './HighlightedText';
import { NoSearchResultsIllustration } from './illustrations';
import * as styles from './search.css';

/**
 * Typed as a full record, so a new item type does not compile until it has a label here.
 */
const labels: Record<SearchItemType, string> = {
  Course: 'Course',
  CourseCollection: 'Course Collection',
  Lesson: 'Lesson',
  Conference: 'Conference',
  Discussion: 'Discussion',
  Assignment: 'Assignment',
  Observation: 'Observation',
  Playlist: 'Playlist',
  BriefcaseDocument: 'Briefcase Document',
};

export function getSearchEntityLabel(type: string): string {
  // Checks own properties only: a type such as "toString" would otherwise find the method
  // inherited from `Object.prototype`.
  if (Object.hasOwn(labels, type)) return labels[type as SearchItemType];
  console.error(`unknown type of search entity${type}`);
  // The empty string is falsy, which `SearchResultItem` takes as the sign to draw nothing.
  return '';
}

type SearchResultItemProps = {
  item: SearchCatalogItem;
  onClick: (item: SearchCatalogItem) => void;
  /**
   * Left out, the texts are shown without any highlighting.
   */
  highlightedSearchTerm?: string;
  /**
   * Smaller words and thumbnail, a single line of description and no type label.
   */
  condensed?: boolean;
};

export function SearchResultItem({ item, onClick, highlightedSearchTerm, condensed = false }: SearchResultItemProps) {
  const { id, type, title, description, thumbnail } = item;
  const label = getSearchEntityLabel(type);
  // An item of unknown type yields no button, yet it is still part of the count above the list,
  // which is taken from `items.length`.
  if (!label) return null;
  // The constant assertions keep the literal types, which `Typography` needs for its variant and
  // colour; as plain strings they would be too wide. A description gets one line when condensed
  // and two otherwise, while titles get two in both forms.
  const words = condensed
    ? ({ title: 'normal', description: 'subtext', color: 'textMuted', lines: 1 } as const)
    : ({ title: 'title3', description: 'normal', color: 'text', lines: 2 } as const);
  return (
    <button
      type="button"
      className={classNames(styles.result, condensed && styles.condensed)}
      onClick={() => onClick(item)}
    >
      <BackgroundImage
        src={thumbnail && new Asset(thumbnail, 'lesson', id).remoteURL}
        className={classNames(styles.thumbnail, condensed && styles.smallThumbnail, !thumbnail && styles.noThumbnail)}
      />
      <span className={styles.words}>
        <Typography variant={words.title} as="span" lineClamp={2}>
          <HighlightedText searchTerm={highlightedSearchTerm} text={title} />
        </Typography>
        {description && (
          <Typography variant={words.description} as="span" color={words.color} lineClamp={words.lines}>
            <HighlightedText searchTerm={highlightedSearchTerm} text={description} />
          </Typography>
        )}
        {!condensed && <span className={styles.label}>{label}</span>}
      </span>
    </button>
  );
}

/**
 * Carries the status role, so that screen readers hear of an empty result as they hear of the
 * count.
 */
export function NothingFound() {
  const { t } = useTexts();
  return (
    <EmptyStateCard
      role="status"
      showBackground={false}
      className={styles.nothing}
      image={<NoSearchResultsIllustration />}
      title={t('home.search-no-results-title')}
      description={t('home.search-no-results-subtitle')}
    />
  );
}

type SearchResultsListProps = {
  /**
   * Has to be the term that `items` were found with, not the one being typed, since the count
   * names both in one sentence.
   */
  searchTerm: string;
  items: readonly SearchCatalogItem[];
  /**
   * Kept apart from `searchTerm`, because the count needs the term even where the rows are not
   * highlighted.
   */
  highlightSearchTerms: boolean;
  condensed: boolean;
  onItemClicked: (item: SearchCatalogItem) => void;
};

/**
 * Memoised on a shallow comparison of the props: `items` and `onItemClicked` must keep their
 * identity between renders, or the whole list is drawn again with each change in the panel.
 */
export const SearchResultsList = memo(function SearchResultsList({
  searchTerm,
  items,
  highlightSearchTerms,
  condensed,
  onItemClicked,
}: SearchResultsListProps) {
  const { t } = useTexts();
  // Decided before the count is drawn, so the count never announces zero results.
  if (!items.length) return <NothingFound />;
  return (
    <>
      {searchTerm && (
        <Typography variant="small" as="p" color="textMuted" role="status" className={styles.count}>
          {t('home.search-results', { count_results: items.length, search_term: searchTerm })}
        </Typography>
      )}
      <RowList>
        {/* A term of one letter finds thousands of items. */}
        <GradualList key={searchTerm} as="li" items={items}>
          {(item) => (
            <li key={`${item.type}-${item.id}`} className={styles.row}>
              <SearchResultItem
                item={item}
                condensed={condensed}
                highlightedSearchTerm={highlightSearchTerms ? searchTerm : undefined}
                onClick={onItemClicked}
              />
            </li>
          )}
        </GradualList>
      </RowList>
    </>
  );
});
