/*
 * Renders one comment as a list item, with a line above it for date and time when the parent sets
 * `hasTime`. The item keeps no state of its own: a tap on the heart only dispatches an action, and
 * the new look comes back through the `comment` prop. The learner's own comments leave out the
 * author's name and take their own styles.
 */
import type { PlayerComment } from '@slides/messages';
import { format, isValid, parseISO } from 'date-fns';
import { memo } from 'react';
import { useDispatch } from 'react-redux';
import { formatDate } from '@/core/texts/dates';
import { HeartIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';
import { socialLearningActions } from './actions';
import { isEmojiOnly } from './commentLook';
import * as styles from './slideComments.css';

function CommentTime({ timestamp }: { timestamp: string }) {
  const time = parseISO(timestamp);
  // `format` from date-fns throws on an invalid date, so a timestamp that can't be parsed drops
  // this line rather than breaking the list.
  if (!isValid(time)) return null;
  return (
    <li className={styles.time}>
      <time dateTime={timestamp}>
        <b>{formatDate(time, 'eee, dd MMM')}</b> {format(time, 'H:mm')}
      </time>
    </li>
  );
}

type CommentItemProps = { lessonId: string; slideId: string; comment: PlayerComment; hasTime: boolean };

export const CommentItem = memo(function CommentItem(props: CommentItemProps) {
  const { lessonId, slideId, comment, hasTime } = props;
  const dispatch = useDispatch();
  // `likes` may be missing; without the default the label would read "♥ undefined".
  const { id, author, message, timestamp, isFromCurrentLearner: isOwn, isLikedByLearner: isLiked, likes = 0 } = comment;
  const { likeSocialLearningComment, dislikeSocialLearningComment } = socialLearningActions;
  // The current state picks the action: a liked comment dispatches the dislike, one with false or
  // undefined the like.
  const toggleLike = () =>
    dispatch((isLiked ? dislikeSocialLearningComment : likeSocialLearningComment)(lessonId, slideId, id));
  return (
    <>
      {hasTime && <CommentTime timestamp={timestamp} />}
      <li className={classNames(styles.comment, isOwn && styles.ownComment)} data-testid="slide-comment">
        <div className={styles.head}>
          {!isOwn && <span className={styles.author}>{author}</span>}
          <button
            type="button"
            className={classNames(styles.like, likes > 0 && (isLiked ? styles.ownLike : styles.liked))}
            aria-pressed={Boolean(isLiked)}
            aria-label={`♥ ${likes}`}
            onClick={toggleLike}
          >
            <HeartIcon size="sm" />
            {likes}
          </button>
        </div>
        <div
          className={classNames(styles.bubble, isOwn && styles.ownBubble, isEmojiOnly(message) && styles.largeEmoji)}
        >
          {message}
        </div>
      </li>
    </>
  );
});
