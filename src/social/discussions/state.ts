/*
 * Describes the discussions slice: the shared posts state, extended with two maps keyed by
 * discussion id and the flags of three requests. It also merges the slice into CoursewareState, so
 * that courseware.discussions is typed wherever that state is read.
 */
import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';
import type { PostActivity } from '../posts/records';
import { initialPostsState, type PostsState } from '../posts/state';

export type Discussion = PostActivity;

export type DiscussionProgress = { hasPosted: boolean; hasCommented: boolean };

export type DiscussionsState = PostsState & {
  /** By discussion. */
  progress: Record<string, DiscussionProgress>;
  discussions: Record<string, Discussion>;
  /**
   * Read along with failedDiscussionId; one failure is held at a time.
   */
  fetchingDiscussionErrorCode?: string;
  /** Which discussion that was. */
  failedDiscussionId?: string;
} & RequestStatus<'fetchingProgress' | 'fetchingDiscussion' | 'editingPost'>;

export const initialDiscussionsState: DiscussionsState = {
  ...initialPostsState,
  progress: {},
  discussions: {},
  ...idleRequests('fetchingProgress', 'fetchingDiscussion', 'editingPost'),
};

declare module '@/courseware/state' {
  interface CoursewareState {
    discussions: DiscussionsState;
  }
}
