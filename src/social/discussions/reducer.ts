/*
 * Keeps discussions, progress, posts and comments in step with the requests. Its own cases come
 * first, then the handling shared with other kinds of posts, then two matchers that change the
 * progress after a post or a comment is saved. The loading flags are followed last.
 */
import { createReducer } from '@reduxjs/toolkit';
import { followLoads } from '@/core/requests/loads';
import { isAction } from '@/core/store/actions';
import { failureCode } from '@/courseware/failures';
import { expectList, followPosts, takePage } from '../posts/reducer';
import { findPost } from '../posts/selectors';
import { discussionActions as actions } from './actions';
import { initialDiscussionsState } from './state';

export const discussionsReducer = createReducer(initialDiscussionsState, (on) => {
  on.addCase(actions.fetchDiscussion, (state) => {
    state.fetchingDiscussionErrorCode = undefined;
  });
  on.addCase(actions.fetchDiscussionSuccess, (state, { payload }) => {
    state.discussions[payload.id] = payload;
  });
  on.addCase(actions.fetchDiscussionFailure, (state, { payload, askedFor }) => {
    state.fetchingDiscussionErrorCode = failureCode(payload);
    state.failedDiscussionId = askedFor.id;
  });
  // The key comes from the request, and the reply is stored under it as it is.
  on.addCase(actions.fetchProgressSuccess, (state, { payload, askedFor: { id } }) => {
    state.progress[id] = payload;
  });
  // Prepares a list for each post as soon as the request goes out, before there is a page to put
  // in it.
  on.addCase(actions.fetchMultiplePostsComments, ({ postComments }, { payload }) => {
    for (const postId of payload.postIds) expectList(postComments, postId);
  });
  // The 1 has to match the page number sent by the request of the same name.
  on.addCase(actions.fetchMultiplePostsCommentsSuccess, ({ postComments }, { payload }) => {
    for (const [postId, page] of Object.entries(payload)) takePage(postComments, postId, 1, page, true);
  });
  // Removes the entry itself, so the discussion is back to having no list at all, which differs
  // from an empty one.
  on.addCase(actions.clearDiscussionPosts, (state, { payload }) => {
    delete state.posts[payload.discussionId];
  });
  // Redux Toolkit wants each addCase before the first addMatcher, so further cases belong above
  // this line.
  followPosts(on, actions, 'discussionId');
  // The progress isn't loaded again, so it is changed here.
  on.addMatcher(isAction(actions.savePostSuccess), ({ progress }, { askedFor: { discussionId } }) => {
    if (progress[discussionId]) progress[discussionId].hasPosted = true;
  });
  // If learner a wrote the post, a reply by a changes nothing and one by b sets hasCommented. A
  // post that isn't found has no author to compare, so the reply counts. Without a progress record
  // none is made up.
  on.addMatcher(isAction(actions.saveCommentSuccess), (state, { payload, askedFor: { discussionId, postId } }) => {
    const progress = state.progress[discussionId];
    // Replies to one's own post don't count.
    if (progress && findPost(state, postId)?.userId !== payload.userId) progress.hasCommented = true;
  });
  followLoads(on, {
    fetchingDiscussion: actions.fetchDiscussion,
    fetchingProgress: actions.fetchProgress,
    editingPost: actions.editPost,
  });
});
