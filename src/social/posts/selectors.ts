import { weakMapMemoize } from 'reselect';
import { begun, hasNextPage, withoutRepeats } from '@/core/requests/pages';
import { getLastOpened } from '@/core/router/selectors';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { POSTS_PER_PAGE, type Post, type PostComment } from './records';
import type { HeldItems, PostsState } from './state';

const nothing: HeldItems<never> = {
  items: [],
  reading: begun,
  totalCount: 0,
  written: [],
  countedCount: 0,
  latest: [],
  alone: [],
};

const progressOf = ({ reading }: HeldItems<PostComment>) => ({
  /** The first page has come. */
  isKnown: reading.nextPage > 1 || reading.count > 0,
  hasMore: hasNextPage(reading, POSTS_PER_PAGE),
  nextPage: reading.nextPage,
});

const timeOf = ({ timestamp }: Post) => Date.parse(timestamp);

const toPostList = weakMapMemoize((held: HeldItems, loading: boolean, error: string) => {
  const posts = withoutRepeats([...held.items, ...held.written]).sort((a, b) => timeOf(b) - timeOf(a));
  return {
    posts,
    totalCount: held.totalCount,
    loading,
    error,
    /** Nobody has posted, as far as is known. */
    isEmpty: !posts.length && !loading && !error,
    ...progressOf(held),
  };
});

const toCommentList = weakMapMemoize((held: HeldItems<PostComment>) => {
  const items = withoutRepeats([...held.items, ...held.latest, ...held.written]);
  return {
    items,
    /** How many of them come one after another. Behind those, others may be missing. */
    readCount: held.items.length,
    totalCount: held.totalCount,
    writtenCount: held.written.length,
    ...progressOf(held),
  };
});

/** Looks for a post in all lists of the slice. */
export function findPost({ posts }: PostsState, postId: string): Post | undefined {
  for (const { items, written, alone } of Object.values(posts)) {
    const found = [items, written, alone].flatMap((list) => list.find(({ id }) => id === postId) ?? [])[0];
    if (found) return found;
  }
  return undefined;
}

export type PostPresence = 'here' | 'awaited' | PostsState['missingPosts'][string];

/** What screens read of the posts in a slice. Lists stay the same object until they really change. */
export const postSelectors = (sliceOf: (state: RootState) => PostsState) => {
  /** Newest first. */
  const getPosts = (activityId: string) => (state: RootState) => {
    const { posts, fetchingPostsLoading, fetchingPostsError } = sliceOf(state);
    return toPostList(recordOf(posts, activityId) ?? nothing, fetchingPostsLoading, fetchingPostsError);
  };
  return {
    getPosts,
    getPost: (postId: string) => (state: RootState) => findPost(sliceOf(state), postId),
    /** What the screen of a post has to show. */
    getPostPresence:
      (postId: string) =>
      (state: RootState): PostPresence => {
        const slice = sliceOf(state);
        return findPost(slice, postId) ? 'here' : (recordOf(slice.missingPosts, postId) ?? 'awaited');
      },
    /** Oldest first. */
    getPostComments: (postId: string) => (state: RootState) =>
      toCommentList(recordOf(sliceOf(state).postComments, postId) ?? nothing),
    /** The post that the learner looked at last in an activity, else its newest. */
    getCurrentPostId: (activityId: string) => (state: RootState) =>
      getLastOpened(state).postId || getPosts(activityId)(state).posts[0]?.id,
  };
};
