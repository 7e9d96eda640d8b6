import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';
import type { PostActivity, PostComment, PostsPage } from '../posts';

export type Discussion = PostActivity;

export type DiscussionProgress = { hasPosted: boolean; hasCommented: boolean };

export type DiscussionsState = {
  /** By discussion. */
  progress: Record<string, DiscussionProgress>;
  discussions: Record<string, Discussion>;
  posts: Record<string, PostsPage>;
  /** By post. */
  postComments: Record<string, PostsPage<PostComment>>;
  fetchingDiscussionErrorCode?: string;
} & RequestStatus<
  | 'fetchingProgress'
  | 'fetchingDiscussion'
  | 'fetchingPosts'
  | 'fetchingPostItem'
  | 'savingPost'
  | 'editingPost'
  | 'fetchingPostComments'
  | 'savingPostComment'
  | 'editPostSubscription'
>;

export const initialDiscussionsState: DiscussionsState = {
  progress: {},
  discussions: {},
  posts: {},
  postComments: {},
  ...idleRequests(
    'fetchingProgress',
    'fetchingDiscussion',
    'fetchingPosts',
    'fetchingPostItem',
    'savingPost',
    'editingPost',
    'fetchingPostComments',
    'savingPostComment',
    'editPostSubscription',
  ),
};

declare module '@/courseware/state' {
  interface CoursewareState {
    discussions: DiscussionsState;
  }
}
