/*
 * Builds the actions for discussions and ties them to their endpoints. What discussions share with
 * other kinds of posts comes from postActions; the rest are groups made by load. Each of those
 * names its action, turns the arguments into a payload and, unless it runs in steps, turns that
 * payload into a request. Reducers find the arguments again as askedFor.
 */
import { endpoints } from '@/core/requests/endpoints';
import { existing, inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import { type CommentsReply, postActions, toPage } from '../posts/actions';
import { POSTS_PER_PAGE, type Post, type PostComment, type PostsPage } from '../posts/records';
import type { Discussion, DiscussionProgress } from './state';

/**
 * Merged into the shared interface, so it exists for the type checker alone. The keys are names of
 * endpoints, and a reply's type is found by them.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    discussionItem: Discussion;
    discussionProgress: DiscussionProgress;
    appDiscussionPosts: PostsPage;
    appDiscussionPostItem: Post;
    discussionPosts: Post;
    discussionPostItem: Post;
    discussionPostComments: CommentsReply;
    /** The first page for each post. */
    discussionPostsComments: Record<string, PostsPage<PostComment> | null>;
  }
}

/**
 * The groups are spread into one object, so a later name would replace an equal earlier one. The
 * request for the comments of many posts asks for page 1 of each, and the reducer files the
 * replies as page 1. A post whose page is null keeps its key: { a: null } becomes { a: toPage({})
 * }.
 */
export const discussionActions = {
  ...postActions('DISCUSSION', 'discussionId', {
    appPosts: endpoints.appDiscussionPosts,
    appPost: endpoints.appDiscussionPostItem,
    posts: endpoints.discussionPosts,
    post: endpoints.discussionPostItem,
    comments: endpoints.discussionPostComments,
    subscription: endpoints.discussionsPostSubscriptions,
  }),
  ...load(
    'fetchDiscussion',
    'FETCH_DISCUSSION',
    (id: string) => ({ id }),
    ({ id }) => ({ uri: endpoints.discussionItem(id) }),
    existing,
  ),
  ...load(
    'fetchProgress',
    'FETCH_DISCUSSION_PROGRESS',
    (id: string) => ({ id }),
    ({ id }) => ({ uri: endpoints.discussionProgress(id) }),
  ),
  /** With everything that tells whether it is open to the learner. */
  ...load(
    'fetchDiscussionWithProgress',
    'FETCH_DISCUSSION_WITH_PROGRESS',
    (id: string) => ({ id }),
    inSteps<{ discussion: Discussion }>(),
  ),
  ...load(
    'fetchMultiplePostsComments',
    'FETCH_DISCUSSION_MANY_POSTS_COMMENTS',
    (discussionId: string, postIds: string[]) => ({ discussionId, postIds }),
    ({ discussionId, postIds }) => ({
      uri: endpoints.discussionPostsComments(discussionId),
      data: { page: 1, pageSize: POSTS_PER_PAGE, postIds },
    }),
    (pages) => Object.fromEntries(Object.entries(pages).map(([postId, page]) => [postId, toPage(page ?? {})])),
  ),
  clearDiscussionPosts: actionCreator('CLEAR_DISCUSSION_POSTS', (discussionId: string) => ({ discussionId })),
};
