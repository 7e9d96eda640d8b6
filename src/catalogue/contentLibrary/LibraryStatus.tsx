/*
 * Tells the learner how a library list stands: loading, failed, empty, or in no need of words. The
 * status component decides between these from the store and the counts it is given. The message
 * and failure cards hold no state, so the search pane and the course reviews use them with results
 * and errors of their own.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { contentLibrarySelectors } from '@/courseware/contentLibrary/selectors';
import { Button } from '@/design/controls/Button';
import { Loading } from '@/design/feedback/Loading';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './library.css';

export const LibraryMessageCard = ({ children }: { children: ReactNode }) => (
  <div className={styles.message} role="status">
    <Typography as="p" weight={600}>
      {children}
    </Typography>
  </div>
);

/**
 * The alert role has screen readers announce the failure at once, while the message card uses the
 * more patient status role.
 */
export function LibraryFailure({ error, onRetry }: { error: string; onRetry: () => void }) {
  const { t } = useTexts();
  return (
    <div className={styles.message} role="alert">
      <Typography as="p" weight={600}>
        {error}
      </Typography>
      <Button type="button" variant="tertiary" onClick={onRetry}>
        {t('common.retry')}
      </Button>
    </div>
  );
}

type LibraryStatusProps = {
  /** How many there are to see. */
  count: number;
  /**
   * May be larger than count while pages are still to come.
   */
  totalCount: number;
  /** Asks for what is missing. */
  onRetry: () => void;
};

/** What follows the cards: more that is on its way, or why there is none. */
export function LibraryStatus({ count, totalCount, onRetry }: LibraryStatusProps) {
  const { t } = useTexts();
  const isLoading = useSelector(contentLibrarySelectors.getIsLoading);
  const error = useSelector(contentLibrarySelectors.getError);
  // Loading comes first, so a retry replaces the failure card with the loading sign.
  if (isLoading) return <Loading className={styles.loading} />;
  // A complete list shows nothing even if the store holds an error: 45 of 45 ends here, while 20
  // of 45 goes on to the error. The first test keeps an empty list from counting as complete, as 0
  // >= 0 would be true.
  if (count && count >= totalCount) return null;
  if (error) return <LibraryFailure error={error} onRetry={onRetry} />;
  // With some cards shown and no error nothing is said, since the list itself loads the rest.
  return count ? null : <LibraryMessageCard>{t('common.no-results')}</LibraryMessageCard>;
}
