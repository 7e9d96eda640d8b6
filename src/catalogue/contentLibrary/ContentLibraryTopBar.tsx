/*
 * Draws the bar above a library page, which is either a title with its buttons or a search field.
 * The parent owns the switch between the two, while the search term lives in the store, where the
 * results pane reads it too. Typed text is first kept locally and dispatched after a pause;
 * clearing or leaving the search empties the term at once.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { contentLibraryActions } from '@/courseware/contentLibrary/actions';
import { contentLibrarySelectors } from '@/courseware/contentLibrary/selectors';
import { IconButton } from '@/design/controls/Button';
import { SearchInput } from '@/design/controls/SearchInput';
import { ChevronLeftIcon, CrossIcon, SearchIcon } from '@/design/icons/icons';
import { TopBarContainer, TopBarContent } from '@/design/primitives/containers';
import { Typography } from '@/design/primitives/Typography';
import { useDebounce } from '@/design/utilities/hooks';
import { restAtFirst } from '@/design/utilities/restAtFirst';
import * as styles from './library.css';

/**
 * Shorter means more searches while the learner types, longer means later results.
 */
const TYPING_TIME = 200;

/** What is typed reaches the store once the learner pauses. */
function LibrarySearchField({ onLeave }: { onLeave: () => void }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const searchTerm = useSelector(contentLibrarySelectors.getSearchTerm);
  // The field starts from the stored term, so a term that is still set shows up again in the
  // input.
  const [text, setText] = useState(searchTerm);
  const typed = useDebounce(text, TYPING_TIME);
  const search = (term: string) => dispatch(contentLibraryActions.setSearch(term));
  // As an effect event this sees the latest searchTerm without making it a dependency. The
  // comparison skips the first run, when text and term are equal, and the late empty text that
  // follows a clear.
  const follow = useEffectEvent((term: string) => {
    if (term !== searchTerm) search(term);
  });
  // Only a change of the debounced text may start a search. If searchTerm were a dependency too,
  // clearing it would run this again with the old text and bring the search back.
  useEffect(() => follow(typed), [typed]);

  // The term is emptied as well, so the next search begins with an empty field.
  const leave = () => {
    onLeave();
    search('');
  };
  return (
    <TopBarContent className={styles.searchBar}>
      <IconButton
        type="button"
        variant="transparent"
        icon={ChevronLeftIcon}
        iconColor="text"
        aria-label={t('generic.back')}
        className={styles.searchBack}
        onClick={leave}
      />
      <SearchInput
        autoFocus
        isFullWidth
        placeholder={t('home.search')}
        value={text}
        onChange={({ target }) => setText(target.value)}
        onClear={() => {
          setText('');
          // Dispatched directly, so the results go without waiting for the debounce.
          search('');
        }}
      />
      <button ref={restAtFirst} type="button" className={styles.searchCancel} onClick={leave}>
        {t('error.dialog.cancel')}
      </button>
    </TopBarContent>
  );
}

type ContentLibraryTopBarProps = {
  title: string;
  /**
   * With close the left button shows a cross and navigates to home; with go-back it shows a
   * chevron and returns to the previous page.
   */
  action: 'close' | 'go-back';
  isSearchActive: boolean;
  /**
   * The search button calls this with true, and leaving the search calls it with false.
   */
  onChangeSearchActive: (isActive: boolean) => void;
};

export function ContentLibraryTopBar({
  title,
  action,
  isSearchActive,
  onChangeSearchActive,
}: ContentLibraryTopBarProps) {
  const { t } = useTexts();
  // Kept here because the two bars replace each other and lose their own state. It is false at
  // first, so opening the page does not move the focus; after a search the title bar mounts anew
  // and its search button takes the focus back.
  const [hasSearched, setHasSearched] = useState(false);
  const leaveSearch = () => {
    setHasSearched(true);
    onChangeSearchActive(false);
  };
  return (
    <TopBarContainer className={styles.topBar}>
      {isSearchActive ? (
        <LibrarySearchField onLeave={leaveSearch} />
      ) : (
        <TopBarContent className={styles.titleBar}>
          <IconButton
            type="button"
            size="lg"
            variant="transparent"
            icon={action === 'close' ? CrossIcon : ChevronLeftIcon}
            iconColor="text"
            className={styles.sign}
            aria-label={t(action === 'close' ? 'common.dismiss' : 'generic.back')}
            testId="ExitLibraryButton"
            onClick={() => (action === 'close' ? __router.navigate('home', {}) : __router.goBack())}
          />
          <Typography variant="title3" as="h1" textAlign="center" lineClamp={2}>
            {title}
          </Typography>
          <IconButton
            ref={restAtFirst}
            type="button"
            size="lg"
            variant="transparent"
            icon={SearchIcon}
            iconColor="text"
            className={styles.sign}
            aria-label={t('home.search')}
            autoFocus={hasSearched}
            onClick={() => onChangeSearchActive(true)}
          />
        </TopBarContent>
      )}
    </TopBarContainer>
  );
}
