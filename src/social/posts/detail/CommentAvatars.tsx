/*
 * Draws a small group of avatars from comments, passing on the total so that the group can count
 * those not given.
 */
import { Avatar, AvatarGroup } from '@/design/feedback/Avatar';
import { authorDisplayName } from '@/session/user/authorDisplayName';
import { postAuthor } from '../authors';
import type { PostComment } from '../records';

type CommentAvatarsProps = {
  comments: PostComment[];
  /** How many there are, when not all are given. */
  totalCount?: number;
};

/** Who has said something, administrators first. */
export function CommentAvatars({ comments, totalCount }: CommentAvatarsProps) {
  // Sorts a copy, since `sort` would reorder the caller's array. Equal ones keep their order:
  // learner A, administrator B, learner C become B, A, C.
  const sorted = [...comments].sort((a, b) => Number(b.userIsAdministrator) - Number(a.userIsAdministrator));
  return (
    <AvatarGroup size="sm" maxItems={3} totalCount={totalCount}>
      {sorted.map((comment) => (
        <Avatar
          key={comment.id}
          size="sm"
          color={comment.userIsAdministrator ? 'primary' : 'normal'}
          src={comment.userAvatarUrl}
          alt={authorDisplayName(postAuthor(comment))}
        />
      ))}
    </AvatarGroup>
  );
}
