import { memo, useEffect, useLayoutEffect, useRef } from 'react';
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

/**
 * What the learner writes comes last, often out of sight: the list goes there. It stays there while pages that belong above
 * it come, until the learner scrolls.
 */
function useShowWritten(writtenCount: number, count: number, scrollParent: HTMLElement | null) {
  const before = usePrevious(writtenCount) ?? writtenCount;
  const staysAtEnd = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page has come
  useLayoutEffect(() => {
    if (staysAtEnd.current) scrollParent?.scrollTo({ top: scrollParent.scrollHeight });
  }, [count, scrollParent]);
  useEffect(() => {
    if (writtenCount <= before) return;
    staysAtEnd.current = true;
    scrollParent?.scrollTo({ top: scrollParent.scrollHeight, behavior: 'smooth' });
  }, [writtenCount, before, scrollParent]);
  useEffect(() => {
    const letGo = () => {
      staysAtEnd.current = false;
    };
    const hands = ['wheel', 'pointerdown', 'keydown'] as const;
    for (const type of hands) scrollParent?.addEventListener(type, letGo, { passive: true });
    return () => {
      for (const type of hands) scrollParent?.removeEventListener(type, letGo);
    };
  }, [scrollParent]);
}

const Comment = memo(({ written }: { written: PostComment }) => (
  <div className={comment}>
    <PostCard
      {...cardOf(written)}
      isBold={written.userIsAdministrator}
      actionComponent={<PostTimestamp isoTimestamp={written.timestamp} />}
    />
  </div>
));

/** What others have said to a post, oldest first. */
export function CommentList({ comments, isLoading, hasFailed, onLoadMore, scrollParent }: CommentListProps) {
  useShowWritten(comments.writtenCount, comments.items.length, scrollParent);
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
        {(written) => <Comment written={written} />}
      </EndlessList>
      {isLoading && (comments.hasMore || !comments.items.length) && <Loading mt={2} />}
      {hasFailed && !comments.items.length && <LoadFailure onRetry={() => onLoadMore(1)} />}
    </>
  );
}
