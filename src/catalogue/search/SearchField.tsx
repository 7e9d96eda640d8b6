import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { searchActions } from '@/courseware/search/actions';
import { searchSelectors } from '@/courseware/search/selectors';
import { SearchInput } from '@/design/controls/SearchInput';

type SearchFieldProps = {
  /** Asks for the catalogue with each visit, not only with the first. */
  refetches?: boolean;
  className?: string;
};

/** Where learners type what they look for. A panel of recent terms, or of results, stands below it. */
export function SearchField({ refetches = false, className }: SearchFieldProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isOpen = useSelector(searchSelectors.getIsOpen);
  const term = useSelector(searchSelectors.getSearchTerm);

  const open = () => {
    if (!isOpen || refetches) dispatch(searchActions.fetchSearchCatalog());
    if (isOpen) return;
    dispatch(searchActions.setIsOpen(true));
    trackingPlan.searchFunctionClicked();
  };
  const change = (text: string) => {
    dispatch(searchActions.setSearchTerm(text));
    if (!text) dispatch(searchActions.setIsPreviewMode(true));
  };
  const search = () => {
    dispatch(searchActions.setIsPreviewMode(false));
    dispatch(searchActions.addRecentSearchTerm(term));
    trackingPlan.searchResultsRequested({ text: term });
  };
  return (
    <SearchInput
      placeholder={t('common.search-courseware')}
      value={term}
      isFullWidth
      className={className}
      onFocus={open}
      onChange={({ target }) => change(target.value)}
      // An Enter that ends the composition of a word does not search yet.
      onKeyDown={({ key, nativeEvent }) => key === 'Enter' && !nativeEvent.isComposing && search()}
      onClear={() => change('')}
    />
  );
}
