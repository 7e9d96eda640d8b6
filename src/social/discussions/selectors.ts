import { weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { coveringFailure } from '@/courseware/failures';
import { postSelectors } from '../posts/selectors';
import type { Discussion, DiscussionProgress } from './state';

const { getCurrentPostId, ...posts } = postSelectors(({ courseware }) => courseware.discussions);

const getDiscussionItem =
  (id: string) =>
  ({ courseware }: RootState) =>
    recordOf(courseware.discussions.discussions, id);

const withStatus = weakMapMemoize((loading: boolean, error: string, discussion?: Discussion) => ({
  loading,
  error,
  discussion,
}));
const progressWithStatus = weakMapMemoize((loading: boolean, error: string, progress?: DiscussionProgress) => ({
  loading,
  error,
  progress,
}));

export const discussionSelectors = {
  ...posts,
  getPostForDiscussion: getCurrentPostId,
  getDiscussionItem,
  getDiscussion: (id: string) => (state: RootState) => {
    const { fetchingDiscussionLoading, fetchingDiscussionError } = state.courseware.discussions;
    return withStatus(fetchingDiscussionLoading, fetchingDiscussionError, getDiscussionItem(id)(state));
  },
  getProgress:
    (id: string) =>
    ({ courseware }: RootState) => {
      const { fetchingProgressLoading, fetchingProgressError, progress } = courseware.discussions;
      return progressWithStatus(fetchingProgressLoading, fetchingProgressError, recordOf(progress, id));
    },
  getFetchErrorCode(state: RootState) {
    const { fetchingDiscussionErrorCode, failedDiscussionId } = state.courseware.discussions;
    const id = state.navigation.discussionId;
    return coveringFailure(fetchingDiscussionErrorCode, [failedDiscussionId, id], getDiscussionItem(id)(state));
  },
  getTitle: (state: RootState) => getDiscussionItem(state.navigation.discussionId)(state)?.title ?? '',
};
