/*
 * Draws the search row above the results: a text field with one button beside it. The term belongs
 * to the parent, which hears of each change through `onSearchChange`; only the focus is kept here.
 * On a phone, focus swaps the filter button for a back button, and pressing that one clears the
 * term and brings the filter button back.
 */
import { useState } from 'react';
import { useIsMobile } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { SearchInput } from '@/design/controls/SearchInput';
import { ChevronLeftIcon, FilterIcon } from '@/design/icons/icons';
import * as styles from './observations.css';

type ObservationSearchBarProps = {
  openFilters: () => void;
  filtersCount: number;
  searchTerm: string;
  onSearchChange: (searchTerm: string) => void;
};

/** On a phone the field takes the whole bar until the learner leaves the search. */
export function ObservationSearchBar({ openFilters, filtersCount, ...props }: ObservationSearchBarProps) {
  const { searchTerm, onSearchChange } = props;
  const { t } = useTexts();
  const [isFocused, setIsFocused] = useState(false);
  // Nothing here listens for blur, so on a phone the search stays open until `leave` runs, even if
  // the field loses focus. On wider screens this is false whatever the focus, and the filter
  // button stays.
  const isSearching = useIsMobile() && isFocused;
  // Clearing the field through `onClear` empties the term but keeps the search open; this ends the
  // search as well.
  const leave = () => {
    setIsFocused(false);
    onSearchChange('');
  };
  return (
    <div className={styles.searchBar}>
      <div className={styles.searchRow}>
        {isSearching && (
          <IconButton
            type="button"
            variant="transparent"
            icon={ChevronLeftIcon}
            iconSize="md"
            iconColor="text"
            aria-label={t('common.clear')}
            className={styles.leaveSearch}
            onClick={leave}
          />
        )}
        <SearchInput
          value={searchTerm}
          placeholder={t('observations.searchObservation')}
          className={styles.searchField}
          onFocus={() => setIsFocused(true)}
          onChange={({ target }) => onSearchChange(target.value)}
          onClear={() => onSearchChange('')}
        />
        {!isSearching && (
          <IconButton
            type="button"
            variant="transparent"
            icon={FilterIcon}
            iconSize="md"
            iconColor="blue"
            aria-label={`${t('filters.title')} (${filtersCount})`}
            className={styles.filterButton}
            onClick={openFilters}
          >
            ({filtersCount})
          </IconButton>
        )}
      </div>
    </div>
  );
}
