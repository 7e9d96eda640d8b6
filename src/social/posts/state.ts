import type { Reading } from '@/core/requests/pages';
import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';
import type { Post, PostComment, PostsPage } from './records';

/** A list as far as it is known. */
export type HeldItems<Item = Post> = PostsPage<Item> & {
  reading: Reading;
  /** What the learner has just written. It shows at once, until the back end has been asked for its list again. */
  written: Item[];
  /** How many of those the back end already had when its first page was last asked for. */
  countedCount: number;
  /** The last of a long list, the newest last, which the learner saw before its pages reached them. */
  latest: Item[];
  /** What was asked for by itself, for a screen of its own. The list doesn't show it before its page has come. */
  alone: Item[];
};

/** What discussions and assignments have in common. */
export type PostsState = {
  /** By activity. */
  posts: Record<string, HeldItems>;
  /** By post. */
  postComments: Record<string, HeldItems<PostComment>>;
  /** By post: why it did not come. */
  missingPosts: Record<string, 'gone' | 'failed'>;
} & RequestStatus<
  | 'fetchingPosts'
  | 'fetchingPostItem'
  | 'savingPost'
  | 'fetchingPostComments'
  | 'savingPostComment'
  | 'editPostSubscription'
>;

export const initialPostsState: PostsState = {
  posts: {},
  postComments: {},
  missingPosts: {},
  ...idleRequests(
    'fetchingPosts',
    'fetchingPostItem',
    'savingPost',
    'fetchingPostComments',
    'savingPostComment',
    'editPostSubscription',
  ),
};
