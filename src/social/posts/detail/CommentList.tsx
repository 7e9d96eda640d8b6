import { memo, useEffect, useLayoutEffect, useRef } from 'react';
import { Button } from '@/design/controls/Button';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { Loading } from '@/design/feedback/Loading';
import { EndlessList } from '@/design/lists/EndlessList';
import { usePrevious } from '@/design/utilities/hooks';
import { cardOf, PostCard } from '../PostCard';
import { PostTimestamp } from '../PostTimestamp';
import { POSTS_PER_PAGE, type PostComment } from '../records';
import { comment, gap } from './detail.css';

type CommentListProps = {
  comments: {
    items: PostComment[];
    /** How many of them come one after another, from the oldest on. */
    readCount: number;
    totalCount: number;
    /** How many of them the learner has just written. */
    writtenCount: number;
    /** The first page has come. */
    isKnown: boolean;
    hasMore: boolean;
    nextPage: number;
  };
  isLoading: boolean;
  hasFailed: boolean;
  /** Leads to those between what was read and the newest. */
  nameMissing: (count: number) => string;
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
export function CommentList({
  comments,
  isLoading,
  hasFailed,
  nameMissing,
  onLoadMore,
  scrollParent,
}: CommentListProps) {
  const { items, totalCount, readCount, isKnown, nextPage, hasMore } = comments;
  useShowWritten(comments.writtenCount, items.length, scrollParent);
  const isMissing = hasMore && items.length < totalCount;
  // Nobody who has written below hundreds waits for them all.
  const hasGap = isMissing && items.length > readCount;
  return (
    <>
      {hasFailed && !isKnown && <LoadFailure onRetry={() => onLoadMore(1)} />}
      <EndlessList
        items={items.slice(0, readCount)}
        pageSize={POSTS_PER_PAGE}
        nextPage={nextPage}
        loadPage={onLoadMore}
        hasMore={hasMore && !hasGap}
        isLoading={isLoading}
        hasFailed={hasFailed}
        scrollElement={scrollParent}
      >
        {(written) => <Comment written={written} />}
      </EndlessList>
      {isLoading && !hasGap && (isMissing || !isKnown) && <Loading mt={2} />}
      {hasGap && (
        <Button
          type="button"
          variant="tertiary"
          className={gap}
          isLoading={isLoading}
          onClick={() => onLoadMore(nextPage)}
        >
          {nameMissing(totalCount - items.length)}
        </Button>
      )}
      {items.slice(readCount).map((written) => (
        <Comment key={written.id} written={written} />
      ))}
    </>
  );
}
