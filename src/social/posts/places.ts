import type { Place } from '@/session/unsent/unsent';
import type { PostContent } from './records';

/** Where learners write. */
export const placeOf = {
  post: (activityId: string) => `post ${activityId}` as Place<PostContent>,
  edit: (postId: string) => `edit ${postId}` as Place<PostContent>,
  comment: (postId: string) => `comment ${postId}` as Place<string>,
  /** What was begun on a text that has changed elsewhere since. */
  outdated: (place: Place<PostContent>) => `outdated ${place}` as Place<PostContent[]>,
};
