import type { ReactNode } from 'react';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { Loading } from '@/design/feedback/Loading';
import { EndlessList } from '@/design/lists/EndlessList';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { POSTS_PER_PAGE, type Post } from '../records';
import * as styles from './detail.css';

type PostListProps = {
  posts: Post[];
  isLoading: boolean;
  /** The last page did not come. */
  hasFailed: boolean;
  hasMore: boolean;
  /** The page that comes after those that are there. */
  nextPage: number;
  onLoadMore: (page: number) => void;
  /** The element that scrolls. */
  scrollParent: HTMLElement | null;
  loadingText: string;
  /** Stands where nothing is to be read yet, below its picture. */
  placeholderText: string;
  placeholderPicture: ReactNode;
  /** Draws a post. */
  children: (post: Post) => ReactNode;
};

/** The posts of a discussion or the submissions of an assignment, and what stands in their place. */
export function PostList({
  posts,
  isLoading,
  hasFailed,
  hasMore,
  nextPage,
  onLoadMore,
  scrollParent,
  ...props
}: PostListProps) {
  const { loadingText, placeholderText, placeholderPicture, children } = props;
  if (!posts.length && hasFailed) {
    return (
      <div className={classNames(styles.list, styles.failure)}>
        <LoadFailure onRetry={() => __router.loadAgain()} />
      </div>
    );
  }
  if (!posts.length && !isLoading) {
    return (
      <div className={styles.placeholder}>
        {placeholderPicture}
        <Typography as="p" weight={300} className={styles.placeholderText}>
          {placeholderText}
        </Typography>
      </div>
    );
  }
  return (
    <div className={styles.list}>
      <EndlessList
        items={posts}
        pageSize={POSTS_PER_PAGE}
        nextPage={nextPage}
        loadPage={onLoadMore}
        hasMore={hasMore}
        isLoading={isLoading}
        hasFailed={hasFailed}
        scrollElement={scrollParent}
      >
        {children}
      </EndlessList>
      {isLoading && (hasMore || !posts.length) && (
        <div role="status" className={styles.loading}>
          <Loading />
          <Typography weight={300}>{loadingText}</Typography>
        </div>
      )}
    </div>
  );
}
