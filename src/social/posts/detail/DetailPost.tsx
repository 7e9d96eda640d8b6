import { WatchingStatus } from '@/courseware/records';
import { Button } from '@/design/controls/Button';
import { WatchingToggle } from '@/design/controls/WatchingToggle';
import { Box } from '@/design/primitives/Box';
import { cardOf, PostCard } from '../PostCard';
import { PostTimestamp } from '../PostTimestamp';
import type { Post } from '../records';

type DetailPostProps = {
  post: Post;
  editLabel: string;
  /** Given where the learner may change it. */
  onEdit?: () => void;
  onChangeWatching: (isWatching: boolean) => void;
};

/** A post on its own screen: whole, and with the choice to hear what others say to it. */
export const DetailPost = ({ post, editLabel, onEdit, onChangeWatching }: DetailPostProps) => (
  <PostCard
    {...cardOf(post)}
    media={post.media}
    headerComponent={<PostTimestamp isoTimestamp={post.timestamp} />}
    actionComponent={
      onEdit && (
        <Button type="button" variant="light" size="md" onClick={onEdit}>
          {editLabel}
        </Button>
      )
    }
    footerComponent={
      <Box py={1}>
        <WatchingToggle
          isWatching={post.watchingStatus === WatchingStatus.WATCHING}
          onChangeWatching={onChangeWatching}
        />
      </Box>
    }
  />
);
