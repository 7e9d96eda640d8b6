/*
 * Shows what a library search has found, in a pane over the page. The term is set by the search
 * field in the top bar and reaches this pane through the store, as do the results. Results carry
 * the term they belong to, which tells an answer to the current search from an older one. The pane
 * stays mounted while it leaves and is inert during that time.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { contentLibraryActions } from '@/courseware/contentLibrary/actions';
import { contentLibrarySelectors } from '@/courseware/contentLibrary/selectors';
import { Loading } from '@/design/feedback/Loading';
import { DocumentIllustration } from '@/design/illustrations/DocumentIllustration';
import { usePresence } from '@/design/motion/usePresence';
import { ContentContainer } from '@/design/primitives/containers';
import { visuallyHidden } from '@/design/theme/visuallyHidden.css';
import { CardGrid } from '../cards/CardGrid';
import { LibraryCourseCard } from './LibraryCourseCard';
import { LibraryFailure, LibraryMessageCard } from './LibraryStatus';
import * as styles from './library.css';

function LibrarySearchContent() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const term = useSelector(contentLibrarySelectors.getSearchTerm);
  const results = useSelector(contentLibrarySelectors.getCourseSearchResults);
  // The order of these checks matters: without a term there is nothing to wait for or to report,
  // so the prompt comes before the error, the loading sign and the results.
  if (!term) {
    return (
      <div className={styles.prompt}>
        <DocumentIllustration className={styles.illustration} />
        <LibraryMessageCard>{t('common.search-courseware')}</LibraryMessageCard>
      </div>
    );
  }
  if (results.error) {
    // Retrying dispatches the term unchanged. The search field would not do so, because it skips a
    // text equal to the stored term.
    return <LibraryFailure error={results.error} onRetry={() => dispatch(contentLibraryActions.setSearch(term))} />;
  }
  // With "art" in the store and results for "ar", the loading sign shows until results for "art"
  // arrive. Without this check the older courses would pass for the new answer.
  if (results.searchTerm !== term) return <Loading className={styles.loading} />;
  // Reached only when the results belong to the term, so an empty list really means that nothing
  // was found.
  if (!results.items.length) return <LibraryMessageCard>{t('common.no-results')}</LibraryMessageCard>;
  return (
    <>
      <p className={visuallyHidden} role="status">
        {t('home.search-results', { count_results: results.items.length, search_term: term })}
      </p>
      <CardGrid className={styles.grid} testId="library-search-results">
        {results.items.map((course) => (
          <LibraryCourseCard key={course.id} course={course} headingLevel="h2" />
        ))}
      </CardGrid>
    </>
  );
}

export function LibrarySearchPane({ isShown }: { isShown: boolean }) {
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(isShown);
  // While hidden the pane draws nothing, and its content does not subscribe to the store.
  if (!isPresent) return null;
  return (
    <ContentContainer ref={ref} className={styles.searchPane} inert={isLeaving} data-leaving={isLeaving || undefined}>
      <div className={styles.column}>
        <LibrarySearchContent />
      </div>
    </ContentContainer>
  );
}
