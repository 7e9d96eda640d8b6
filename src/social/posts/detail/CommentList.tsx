import { LoadFailure } from '@/design/feedback/LoadFailure';
import { Loading } from '@/design/feedback/Loading';
import { EndlessList } from '@/design/lists/EndlessList';
import { cardOf, PostCard } from '../PostCard';
import { PostTimestamp } from '../PostTimestamp';
import { POSTS_PER_PAGE, type PostComment } from '../records';
import { comment } from './detail.css';

type CommentListProps = {
  comments: { items: PostComment[]; hasMore: boolean; nextPage: number };
  isLoading: boolean;
  hasFailed: boolean;
  onLoadMore: (page: number) => void;
  scrollParent: HTMLElement | null;
};

/** What others have said to a post, oldest first. */
export const CommentList = ({ comments, isLoading, hasFailed, onLoadMore, scrollParent }: CommentListProps) => (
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
