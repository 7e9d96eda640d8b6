import { type KeyboardEvent, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { SearchPanel } from '@/catalogue/search/SearchPanel';
import { useMainRoute } from '@/core/router/hooks';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { searchActions } from '@/courseware/search/actions';
import { searchSelectors } from '@/courseware/search/selectors';
import { SearchInput } from '@/design/controls/SearchInput';
import { Box } from '@/design/primitives/Box';
import * as styles from './SearchBox.css';

/** How long the old screen takes to move out. Until then the search keeps its state, which that screen still shows. */
const SCREEN_CHANGE_TIME = 300;

/** The search field of the wide layout. Elsewhere than on the search screen it opens a panel below it. */
export function SearchBox() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const term = useSelector(searchSelectors.getSearchTerm);
  const isOnSearch = useMainRoute().routeName === 'search';
  const [isPanelOpen, setIsPanelOpen] = useState(false);
  const field = useRef<HTMLInputElement>(null);
  const [isCleared, setIsCleared] = useState(false);
  const clearing = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    // A term that was chosen in the panel has led to another screen.
    setIsPanelOpen(false);
    const timer = setTimeout(() => dispatch(searchActions.setIsPreviewMode(!isOnSearch)), SCREEN_CHANGE_TIME);
    return () => clearTimeout(timer);
  }, [isOnSearch, dispatch]);

  const open = () => {
    setIsPanelOpen(true);
    dispatch(searchActions.fetchSearchCatalog());
    dispatch(searchActions.setIsOpen(true));
    trackingPlan.searchFunctionClicked();
  };
  const setTerm = (text: string) => {
    clearTimeout(clearing.current);
    setIsCleared(false);
    dispatch(searchActions.setSearchTerm(text));
    if (!text) dispatch(searchActions.setIsPreviewMode(true));
  };
  const search = () => {
    setIsPanelOpen(false);
    __router.navigate('search', {});
    dispatch(searchActions.addRecentSearchTerm(term));
    setTimeout(() => dispatch(searchActions.setIsPreviewMode(false)), SCREEN_CHANGE_TIME);
  };
  const clear = () => {
    setIsCleared(true);
    clearing.current = setTimeout(() => setTerm(''), SCREEN_CHANGE_TIME);
    __router.navigate('home', {}, true);
  };
  const closeOnEscape = ({ key }: KeyboardEvent) => {
    if (key !== 'Escape') return;
    field.current?.focus();
    setIsPanelOpen(false);
  };

  return (
    <Box
      role="search"
      className={styles.box}
      onBlur={({ currentTarget, relatedTarget }) => {
        if (!currentTarget.contains(relatedTarget)) setIsPanelOpen(false);
      }}
      onKeyDown={closeOnEscape}
    >
      <SearchInput
        ref={field}
        placeholder={t('common.search-courseware')}
        value={isCleared ? '' : term}
        isFullWidth
        onFocus={open}
        onClick={() => setIsPanelOpen(true)}
        onChange={({ target }) => {
          setIsPanelOpen(true);
          setTerm(target.value);
        }}
        // An Enter that ends the composition of a word does not search yet.
        onKeyDown={({ key, nativeEvent }) => key === 'Enter' && !nativeEvent.isComposing && search()}
        onClear={clear}
      />
      {isPanelOpen && !isOnSearch && (
        // A press on it leaves the focus in the field, which keeps it open.
        <Box className={styles.panel} onMouseDown={(event) => event.preventDefault()} testId="search-popover">
          <SearchPanel onFound={() => setIsPanelOpen(false)} />
        </Box>
      )}
    </Box>
  );
}
