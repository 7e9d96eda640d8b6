/*
 * Builds the selectors for discussions from the generic post and activity ones and adds two
 * lookups by id. The base selectors read from courseware.discussions; getDiscussion and
 * getProgress join a stored record with the flags of its request, and pass both through memoized
 * builders before they reach a component.
 */
import { weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { activitySelectors } from '../activities/selectors';
import { postSelectors } from '../posts/selectors';
import type { Discussion, DiscussionProgress } from './state';

const { getCurrentPostId, ...posts } = postSelectors(({ courseware }) => courseware.discussions);

/**
 * The error code and the id it belongs to are read as a pair, since the slice holds a single
 * failure for all discussions.
 */
const { getItem, ...current } = activitySelectors(
  ({ courseware }) => courseware.discussions.discussions,
  ({ courseware: { discussions } }) => ({
    code: discussions.fetchingDiscussionErrorCode,
    id: discussions.failedDiscussionId,
  }),
);

/**
 * A plain literal would be a new object on each call and re-render its subscribers after unrelated
 * changes. The cache holds a result for each combination of arguments, so two ids in use at once
 * don't displace each other.
 */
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
  ...current,
  getPostForDiscussion: getCurrentPostId,
  getDiscussionItem: getItem,
  // The flags belong to the slice, not to the id: while discussion 'a' loads, getDiscussion('b')
  // reports loading too, beside its own record.
  getDiscussion: (id: string) => (state: RootState) => {
    const { fetchingDiscussionLoading, fetchingDiscussionError } = state.courseware.discussions;
    return withStatus(fetchingDiscussionLoading, fetchingDiscussionError, getItem(id)(state));
  },
  getProgress:
    (id: string) =>
    ({ courseware }: RootState) => {
      const { fetchingProgressLoading, fetchingProgressError, progress } = courseware.discussions;
      return progressWithStatus(fetchingProgressLoading, fetchingProgressError, recordOf(progress, id));
    },
};
