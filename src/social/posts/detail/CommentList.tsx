import { useEffect } from 'react';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { Loading } from '@/design/feedback/Loading';
import { EndlessList } from '@/design/lists/EndlessList';
import { usePrevious } from '@/design/utilities/hooks';
import { cardOf, PostCard } from '../PostCard';
import { PostTimestamp } from '../PostTimestamp';
import { POSTS_PER_PAGE, type PostComment } from '../records';
import { comment } from './detail.css';

type CommentListProps = {
  comments: {
    items: PostComment[];
    /** How many of them the learner has just written. */
    writtenCount: number;
    hasMore: boolean;
    nextPage: number;
  };
  isLoading: boolean;
  hasFailed: boolean;
  onLoadMore: (page: number) => void;
  scrollParent: HTMLElement | null;
};

/** What the learner writes comes last, often out of sight: the list goes there. */
function useShowWritten(count: number, scrollParent: HTMLElement | null) {
  const before = usePrevious(count) ?? count;
  useEffect(() => {
    if (count > before) scrollParent?.scrollTo({ top: scrollParent.scrollHeight, behavior: 'smooth' });
  }, [count, before, scrollParent]);
}

/** What others have said to a post, oldest first. */
export function CommentList({ comments, isLoading, hasFailed, onLoadMore, scrollParent }: CommentListProps) {
  useShowWritten(comments.writtenCount, scrollParent);
  return (
    <>
      <EndlessList
        items={comments.items}
        pageSize={POSTS_PER_PAGE}
        nextPage={comments.nextPage}
        loadPage={onLoadMore}
        hasMore={comments.hasMore}
        isLoading={isLoading}
        hasFailed={hasFailed}
        scrollElement={scrollParent}
      >
        {(written) => (
          <div className={comment}>
            <PostCard
              {...cardOf(written)}
              isBold={written.userIsAdministrator}
              actionComponent={<PostTimestamp isoTimestamp={written.timestamp} />}
            />
          </div>
        )}
      </EndlessList>
      {isLoading && <Loading mt={2} />}
      {hasFailed && !comments.items.length && <LoadFailure onRetry={() => onLoadMore(1)} />}
    </>
  );
}
