/*
 * Puts a search field and a sort menu above the home lists and swaps the lists for the search
 * panel while a search is open. The pieces don't talk to each other directly: the back button
 * writes the open flag to the store, and `SearchSlot` reads it there. With the new navbar both the
 * field and the swap are switched off here, and only sorting is left.
 */
import { type ReactNode, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useNewOnReturn } from '@/core/layout/newOnReturn';
import { useTexts } from '@/core/texts/useTexts';
import { collectionActions } from '@/courseware/collections/actions';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { playlistSelectors } from '@/courseware/playlists/selectors';
import { searchActions } from '@/courseware/search/actions';
import { searchSelectors } from '@/courseware/search/selectors';
import { IconButton } from '@/design/controls/Button';
import { ChevronDownIcon, ChevronLeftIcon, SortByIcon, TickIcon } from '@/design/icons/icons';
import { Dropdown } from '@/design/menus/Dropdown';
import { DropdownItem } from '@/design/menus/DropdownItem';
import { usePresence } from '@/design/motion/usePresence';
import { classNames } from '@/design/primitives/styleProps';
import { userSelectors } from '@/session/user/selectors';
import { SearchField } from '../search/SearchField';
import { SearchPanel } from '../search/SearchPanel';
import * as styles from './home.css';

/** The menu stays open: the cards are sorted anew below it. */
export function LibrarySortMenu() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  // Only the dropdown itself sets this. Choosing an option dispatches and leaves it alone, which
  // is what keeps the menu open.
  const [isOpen, setIsOpen] = useState(false);
  const current = useSelector(collectionSelectors.getLibrarySortOption);
  // The order here is the order in the menu. `option` is both what the action sends and what is
  // compared with the current sorting, so a new entry needs a value that the store knows.
  const options = [
    { option: 'publishDate', label: t('sort-options.newest-to-oldest'), testId: 'publish-date-selected' },
    { option: 'alphabets', label: t('sort-options.alphabetical'), testId: 'alphabets-selected' },
  ] as const;
  return (
    <Dropdown
      isOpen={isOpen}
      onClick={(open) => setIsOpen(Boolean(open))}
      trigger={
        <IconButton
          type="button"
          variant="transparent"
          icon={SortByIcon}
          iconColor="text"
          aria-label={t('sort-options.sort-courses')}
          className={styles.sortButton}
          testId="library-sort-button"
        >
          <ChevronDownIcon size="sm" />
        </IconButton>
      }
    >
      {options.map(({ option, label, testId }) => (
        <DropdownItem
          key={option}
          className={styles.sortOption}
          aria-current={current === option || undefined}
          onClick={() => dispatch(collectionActions.applyLibrarySort(option))}
        >
          {label}
          {current === option && <TickIcon color="blue" testId={testId} />}
        </DropdownItem>
      ))}
    </Dropdown>
  );
}

function HomeSearchInput() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isOpen = useSelector(searchSelectors.getIsOpen);
  // Resets both flags, so that the next search starts in preview mode and not in the mode in which
  // this one ended.
  const close = () => {
    dispatch(searchActions.setIsOpen(false));
    dispatch(searchActions.setIsPreviewMode(true));
  };
  // While the search is closed, `false` holds the place of the back button. The field keeps its
  // position among the children and isn't mounted anew when the button comes or goes, so it keeps
  // its focus and its text.
  return (
    <>
      {isOpen && (
        <IconButton
          type="button"
          variant="transparent"
          icon={ChevronLeftIcon}
          iconColor="text"
          aria-label={t('generic.back')}
          className={styles.searchBack}
          onClick={close}
        />
      )}
      <SearchField className={styles.searchInput} />
    </>
  );
}

/** Hidden while there is nothing to search or sort. The new menus have a search field of their own. */
export function HomeSearchBar({ className, withSort = true }: { className?: string; withSort?: boolean }) {
  // Either count is enough to show the bar: with 0 playlists and 3 courses it is there, with 0 and
  // 0 it isn't.
  const hasPlaylists = useSelector(playlistSelectors.getPlaylistsTotalCount) > 0;
  const hasCourses = useSelector(collectionSelectors.getTotalCourses) > 0;
  const hasNewNavbar = useSelector(userSelectors.hasNewNavbarEnabled);
  // The second part covers a bar that would be empty: with the new navbar there is no field, and
  // without `withSort` no menu either. With the new navbar and sorting, the field's box stays,
  // empty, beside the menu.
  if ((!hasPlaylists && !hasCourses) || (hasNewNavbar && !withSort)) return null;
  return (
    <div className={classNames(styles.searchBar, className)}>
      <div className={styles.searchField}>{!hasNewNavbar && <HomeSearchInput />}</div>
      {withSort && <LibrarySortMenu />}
    </div>
  );
}

/** While the learner searches, what they find stands in place of the rest. */
export function SearchSlot({ children }: { children: ReactNode }) {
  const hasNewNavbar = useSelector(userSelectors.hasNewNavbarEnabled);
  // The open flag is shared through the store, so the navbar check is needed here too. Without it,
  // a search opened under the new navbar would also replace these children.
  const isSearching = useSelector(searchSelectors.getIsOpen) && !hasNewNavbar;
  // What is drawn follows `isPresent` and not `isSearching`, so the panel can stay on the page,
  // marked as leaving, after the search has closed. The ref gives the hook the element it has to
  // watch.
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(isSearching);
  useNewOnReturn(isPresent);
  // The children are not hidden but unmounted while the panel stands, so their local state is gone
  // when they return.
  if (!isPresent) return children;
  return (
    <div
      ref={ref}
      className={styles.searchSlot}
      data-leaving={isLeaving || undefined}
      data-testid="home-search-container"
    >
      <SearchPanel />
    </div>
  );
}
