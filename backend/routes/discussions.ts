/*
 * Adds progress and completion to the paths for posts and comments that `postPaths` sets up. After
 * each post or comment `updateCompletion` works out afresh what the learner has done.
 */
import type { Learner } from '../learners';
import { pageOf } from '../pageOf';
import { paths } from '../paths';
import { completeActivity, findActivity, postPaths } from '../postPaths';
import { findPost, hasCommented, isBy, postsOf } from '../posts';

const progressOf = (learner: Learner, id: string) => ({
  hasPosted: postsOf(id).some(isBy(learner)),
  hasCommented: hasCommented(learner, id),
});

/** A discussion is completed by what it requires. Where it requires nothing, any post or reply completes it. */
function updateCompletion(learner: Learner, id: string): void {
  // Each half passes when it is done or not required. Where only a post is required, a learner who
  // has just replied stays incomplete until they post.
  const { postRequired, commentRequired } = findActivity(id, 'Discussion');
  const { hasPosted, hasCommented } = progressOf(learner, id);
  if ((hasPosted || !postRequired) && (hasCommented || !commentRequired)) completeActivity(learner, id);
}

export const routes = paths((methods) => {
  postPaths(methods, { kind: 'discussion', onPost: updateCompletion, onComment: updateCompletion });
  methods.get('discussionProgress', (c, id) => progressOf(c.get('learner'), id));
  // Keyed by post id. One page setting from the query applies to the comments of every post.
  methods.get('discussionPostsComments', (c, id) =>
    Object.fromEntries(
      (c.req.queries('postIds') ?? []).map((postId) => [postId, pageOf(c, findPost(id, postId).comments)]),
    ),
  );
});
