import type { RootState } from '@/core/store/state';
import { currentOrNewestPostId } from '../posts';

export const discussionSelectors = {
  getPostForDiscussion:
    (id: string) =>
    ({ courseware, navigation }: RootState) =>
      currentOrNewestPostId(courseware.discussions.posts[id], navigation.postId),
};
