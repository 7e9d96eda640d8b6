/*
 * Draws the feed from the context as an endless list that loads its next page by cursor. A failure
 * takes the place of the list just while there are no items; with items it is passed on as a flag,
 * so the cards stay.
 */
import { useState } from 'react';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { EndlessList } from '@/design/lists/EndlessList';
import { Box } from '@/design/primitives/Box';
import { useKnockFeed } from './feed';
import { NotificationCard, NotificationCardSkeleton } from './NotificationCard';
import { NotificationsEmptyState } from './NotificationsEmptyState';
import * as styles from './notifications.css';

/**
 * Keys for the skeletons: all six stand in for a first page, and one goes below cards that are
 * already there.
 */
const PLACEHOLDERS = ['first', 'second', 'third', 'fourth', 'fifth', 'sixth'];

type NotificationFeedListProps = {
  /** The element that scrolls; without it, the list does. */
  getScrollParent?: () => HTMLElement | null;
  /** The learner goes where a notification leads. */
  onOpen?: () => void;
};

export function NotificationFeedList({ getScrollParent, onOpen }: NotificationFeedListProps) {
  const { state, fetchNextPage, retry } = useKnockFeed();
  // State and not a ref: setting the element renders again, and then the list can be given what
  // scrolls.
  const [list, setList] = useState<HTMLElement | null>(null);
  const { items, loading, networkStatus } = state;
  const { after, page_size } = state.pageInfo;
  if (!items.length && networkStatus === 'error')
    return (
      <Box px={2} pb={2}>
        <LoadFailure onRetry={retry} />
      </Box>
    );
  // Has to follow the check for an error: a failed feed is empty and not loading either, and would
  // pass for one without notifications.
  if (!items.length && !loading) return <NotificationsEmptyState />;
  return (
    <ul ref={setList} className={getScrollParent ? styles.list : styles.scrollingList}>
      <EndlessList
        items={items}
        pageSize={page_size || 1}
        loadPage={() => after && fetchNextPage(after)}
        hasMore={Boolean(after)}
        isLoading={loading}
        hasFailed={networkStatus === 'error'}
        scrollElement={getScrollParent ? getScrollParent() : list}
      >
        {(item) => <NotificationCard item={item} onOpen={onOpen} />}
      </EndlessList>
      {loading &&
        PLACEHOLDERS.slice(0, items.length ? 1 : undefined).map((name) => <NotificationCardSkeleton key={name} />)}
    </ul>
  );
}
