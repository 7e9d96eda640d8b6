/*
 * Builds the set of requests that read and write posts, their comments and their subscriptions,
 * once for each kind of activity. A call's arguments first become a plain object, `asked`, which
 * holds the activity under `idName`; a second function turns that object into the address and data
 * of the request. Where the reply needs shaping, a last function does it, so that pages of posts
 * and comments arrive with both `items` and `totalCount`. The requests that change something pass
 * through `inSteps`, and those that only read do not.
 */
import type { Path } from '@/core/requests/endpoints';
import { existing, inSteps, load } from '@/core/requests/loads';
import { POSTS_PER_PAGE, type Post, type PostComment, type PostMedia, type PostsPage } from './records';

/** A page, or the comment that was posted. */
export type CommentsReply = Partial<PostsPage<PostComment> & PostComment>;

/** Where the posts of an activity are read and written. */
type PostPaths = {
  /**
   * Lists and single posts are read through the two `app` paths, while saving and editing go to
   * `posts` and `post`.
   */
  appPosts: (activityId: string) => Path<PostsPage>;
  appPost: (activityId: string, postId: string) => Path<Post>;
  posts: (activityId: string) => Path<Post>;
  post: (activityId: string, postId: string) => Path<Post>;
  /**
   * Reading a page and posting a comment share this address, which is why its reply may be either
   * and all of its fields are optional.
   */
  comments: (activityId: string, postId: string) => Path<CommentsReply>;
  subscription: (postId: string) => Path;
};

/** The back end may leave out `items` or `totalCount` when there are none. */
export const toPage = <Item>({ items, totalCount }: Partial<PostsPage<Item>>): PostsPage<Item> => ({
  items: items ?? [],
  totalCount: totalCount ?? items?.length ?? 0,
});

/**
 * What learners do with posts, in a discussion as with an assignment. `kind` names the actions, `idName` the activity in
 * what is asked for.
 */
export function postActions<
  const Kind extends 'DISCUSSION' | 'ASSESSMENT',
  const IdName extends 'discussionId' | 'assessmentId',
>(kind: Kind, idName: IdName, paths: PostPaths) {
  // TypeScript widens a computed key to any string, so the cast is what lets `asked[idName]` be
  // read as a string further down. With `idName` 'discussionId', `of('d')` gives `{ discussionId:
  // 'd' }`.
  const of = (activityId: string) => ({ [idName]: activityId }) as Record<IdName, string>;
  // Puts the activity and the post side by side, as in `{ discussionId: 'd', postId: 'p' }`. The
  // reading and writing of single posts and of comments build on it.
  const ofPost = (activityId: string, postId: string) => ({ ...of(activityId), postId });
  // Without further arguments this asks for page 1 in ascending order of creation.
  const pageOfComments = (activityId: string, postId: string, page: number = 1, created: string = 'asc') => ({
    ...ofPost(activityId, postId),
    page,
    created,
  });
  // Fetching and rereading share this function and `pageOfComments`, so the two differ only in
  // their names and must keep asking for the same thing.
  const askForComments = (asked: ReturnType<typeof pageOfComments>) => ({
    uri: paths.comments(asked[idName], asked.postId),
    data: { pageSize: POSTS_PER_PAGE, page: asked.page, created: asked.created },
  });
  // Spreading puts the results of all `load` calls into one object, so what they return must not
  // share a key, or the later one would replace the earlier. `kind` keeps the action names of the
  // two activities apart: 'DISCUSSION' gives FETCH_DISCUSSION_POSTS, 'ASSESSMENT' gives
  // FETCH_ASSESSMENT_POSTS.
  return {
    ...load(
      'fetchPosts',
      `FETCH_${kind}_POSTS`,
      (activityId: string, page: number = 1) => ({ ...of(activityId), page }),
      (asked) => ({ uri: paths.appPosts(asked[idName]), data: { page: asked.page, pageSize: POSTS_PER_PAGE } }),
      toPage,
    ),
    ...load(
      'fetchPostItem',
      `FETCH_${kind}_POST_ITEM`,
      ofPost,
      (asked) => ({ uri: paths.appPost(asked[idName], asked.postId) }),
      existing,
    ),
    ...load(
      'savePost',
      `SAVE_${kind}_POST`,
      (activityId: string, textContent: string, media: PostMedia[]) => ({ ...of(activityId), textContent, media }),
      inSteps((asked) => ({
        method: 'POST',
        uri: paths.posts(asked[idName]),
        data: { content: asked.textContent, media: asked.media },
      })),
    ),
    ...load(
      'editPost',
      `EDIT_${kind}_POST`,
      (activityId: string, postId: string, textContent: string, media: PostMedia[]) => ({
        ...ofPost(activityId, postId),
        textContent,
        media,
      }),
      inSteps((asked) => ({
        method: 'PATCH',
        uri: paths.post(asked[idName], asked.postId),
        data: { content: asked.textContent, media: asked.media },
      })),
    ),
    ...load('fetchPostComments', `FETCH_${kind}_POST_COMMENTS`, pageOfComments, askForComments, toPage<PostComment>),
    /** A page that the learner has before them. */
    ...load('rereadPostComments', `REREAD_${kind}_POST_COMMENTS`, pageOfComments, askForComments, toPage<PostComment>),
    ...load(
      'saveComment',
      `SAVE_${kind}_POST_COMMENT`,
      (activityId: string, postId: string, commentText: string) => ({ ...ofPost(activityId, postId), commentText }),
      inSteps((asked) => ({
        method: 'POST',
        uri: paths.comments(asked[idName], asked.postId),
        data: { content: asked.commentText },
      })),
      (comment) => comment as PostComment,
    ),
    /** The newest of all, to see whether something has arrived whose reply was lost. */
    ...load(
      'findNewestPosts',
      `FIND_NEWEST_${kind}_POSTS`,
      of,
      (asked) => ({ uri: paths.appPosts(asked[idName]), data: { page: 1, pageSize: POSTS_PER_PAGE } }),
      toPage,
    ),
    ...load(
      'findNewestComments',
      `FIND_NEWEST_${kind}_POST_COMMENTS`,
      ofPost,
      (asked) => ({
        uri: paths.comments(asked[idName], asked.postId),
        data: { pageSize: POSTS_PER_PAGE, page: 1, created: 'desc' },
      }),
      toPage<PostComment>,
    ),
    /** Whether the learner hears of what others say to a post. */
    ...load(
      'editPostSubscription',
      `EDIT_${kind}_POST_SUBSCRIPTION`,
      (activityId: string, postId: string, isWatching: boolean) => ({ ...ofPost(activityId, postId), isWatching }),
      inSteps(({ postId, isWatching }) => ({
        method: 'PATCH',
        uri: paths.subscription(postId),
        data: { isWatching },
      })),
    ),
  };
}

/**
 * Covers both kinds at once, so code typed with it can serve either activity; only the name of the
 * activity's id still tells them apart.
 */
export type PostActions<IdName extends 'discussionId' | 'assessmentId'> = ReturnType<
  typeof postActions<'DISCUSSION' | 'ASSESSMENT', IdName>
>;
