import { useDispatch, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import { searchActions } from '@/courseware/search/actions';
import { searchSelectors } from '@/courseware/search/selectors';
import { IconButton } from '@/design/controls/Button';
import { ClockIcon } from '@/design/icons/icons';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import { recentTerm } from './SearchPanel.css';

/** What the learner searched for before. */
export function SearchPanel() {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  const dispatch = useDispatch();
  const terms = useSelector(searchSelectors.getRecentSearchTerms);

  const searchAgain = (term: string) => {
    dispatch(searchActions.setSearchTerm(term));
    dispatch(searchActions.setIsPreviewMode(false));
    if (!isMobile) __router.navigate('search', {}, true);
  };

  if (!terms.length) {
    return (
      <Box p="md" textAlign="center">
        <Typography variant="subtitle1" as="h2">
          {t('home.search')}
        </Typography>
        <Typography variant="small" color="textMuted">
          {t('home.search-help')}
        </Typography>
      </Box>
    );
  }
  return (
    <Box p="sm">
      <Typography variant="subtitle1" as="h2" mx={1}>
        {t('home.recent-searches')}
      </Typography>
      {terms.map((term) => (
        <IconButton
          key={term}
          type="button"
          variant="transparent"
          icon={ClockIcon}
          iconColor="textMuted"
          isFullWidth
          className={recentTerm}
          onClick={() => searchAgain(term)}
        >
          <Typography variant="paragraph" as="span" lineClamp={2}>
            {term}
          </Typography>
        </IconButton>
      ))}
    </Box>
  );
}
