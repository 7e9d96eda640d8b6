import type { RootState } from '@/core/store/state';
import { currentOrNewestPostId } from '../posts/records';

export const assessmentSelectors = {
  getPostForAssignment:
    (id: string) =>
    ({ courseware, navigation }: RootState) =>
      currentOrNewestPostId(courseware.assessments.posts[id], navigation.postId),
};
