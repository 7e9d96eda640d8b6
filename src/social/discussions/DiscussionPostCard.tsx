/*
 * Draws one post in the list of a discussion, with its time, an edit button for its author and a
 * row for the comments. The row reads its comments from the store by post id, so the card needn't
 * be handed them. Pressing the card, the avatars or the reply button leads to the thread.
 */
import { memo } from 'react';
import { useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { WatchingStatus } from '@/courseware/records';
import { Button, IconButton } from '@/design/controls/Button';
import { WatchingIndicator } from '@/design/controls/WatchingToggle';
import { BackIcon } from '@/design/icons/icons';
import { userSelectors } from '@/session/user/selectors';
import { CommentAvatars } from '../posts/detail/CommentAvatars';
import { cardOf, PostCard } from '../posts/PostCard';
import { PostTimestamp } from '../posts/PostTimestamp';
import type { Post } from '../posts/records';
import * as styles from './discussions.css';
import { discussionSelectors } from './selectors';

/**
 * The row gets isWatching as a plain boolean and leaves navigation to onReply, so it knows nothing
 * of routes.
 */
type PostCommentsRowProps = { postId: string; isWatching: boolean; onReply: () => void };

/** Who has answered, and the way to answer. */
function PostCommentsRow({ postId, isWatching, onReply }: PostCommentsRowProps) {
  const { t } = useTexts();
  // The watching mark has two places. Without comments it stands where the avatars would be; with
  // comments it gets a line of its own below. Both tests look at items.length, so the mark can't
  // appear twice, and a totalCount without loaded items draws no avatars.
  const { items, totalCount } = useSelector(discussionSelectors.getPostComments(postId));
  return (
    <>
      <div className={styles.comments}>
        {items.length > 0 ? (
          // biome-ignore lint/a11y/noStaticElementInteractions: the button beside it leads to the same place
          // biome-ignore lint/a11y/useKeyWithClickEvents: as above
          <div className={styles.avatars} onClick={onReply}>
            <CommentAvatars comments={items} totalCount={totalCount} />
          </div>
        ) : (
          isWatching && <WatchingIndicator />
        )}
        <IconButton type="button" variant="transparent" icon={BackIcon} className={styles.reply} onClick={onReply}>
          {t('discussions.reply')}
        </IconButton>
      </div>
      {items.length > 0 && isWatching && <WatchingIndicator className={styles.watching} />}
    </>
  );
}

/**
 * The card is memoised, and memo compares these props by identity. A new onEdit function on each
 * render of the parent would undo that. Changes in the store still come through, since the
 * selectors inside subscribe on their own.
 */
type DiscussionPostCardProps = { discussionId: string; post: Post; onEdit: (post: Post) => void };

/** A post among the others. */
export const DiscussionPostCard = memo(function DiscussionPostCard(props: DiscussionPostCardProps) {
  const { discussionId, post, onEdit } = props;
  const { t } = useTexts();
  // Shared by the card and the comments row, so that both lead to the same thread. The route needs
  // both ids.
  const open = () => __router.navigate('thread', { discussionId, postId: post.id });
  // Decides whether the edit button is offered. For another learner's post it is false, and React
  // draws nothing for false.
  const isOwn = useSelector(userSelectors.getId) === post.userId;
  return (
    <div className={styles.post}>
      <PostCard
        {...cardOf(post)}
        media={post.media}
        onClick={open}
        headerComponent={<PostTimestamp isoTimestamp={post.timestamp} />}
        actionComponent={
          isOwn && (
            <Button type="button" variant="light" size="md" onClick={() => onEdit(post)}>
              {t('discussions.edit')}
            </Button>
          )
        }
        footerComponent={
          <PostCommentsRow
            postId={post.id}
            isWatching={post.watchingStatus === WatchingStatus.WATCHING}
            onReply={open}
          />
        }
      />
    </div>
  );
});
