/*
 * Runs the side effects of discussions. The generic post handling comes from postWatchers, set up
 * with the selectors and routes of discussions. The watchers added here load a discussion together
 * with its progress, fetch the comments for a page of posts and look for a post whose saving
 * failed.
 */
import { isRefusal } from '@/core/requests/errors';
import { put, takeEvery } from '@/core/store/effects';
import { syncCourse } from '../activities/workflows';
import { clearWhenLeft, postWatchers, waitForActivity } from '../posts/workflows';
import { discussionActions } from './actions';
import { discussionSelectors } from './selectors';

function* fetchDiscussionWithProgressWorkflow({
  payload,
}: ReturnType<typeof discussionActions.fetchDiscussionWithProgress>) {
  const { id } = payload;
  const { fetchDiscussion, fetchProgress } = discussionActions;
  // An empty result counts as failure. Either outcome carries the payload of the first action, so
  // a listener can tell which request has ended.
  const discussion = yield* waitForActivity(fetchDiscussion(id), fetchProgress(id));
  yield* put(
    discussion
      ? discussionActions.fetchDiscussionWithProgressSuccess(payload, { discussion })
      : discussionActions.fetchDiscussionWithProgressFailure(payload),
  );
}

/** The list shows who has answered. */
function* fetchPostsPageCommentsWorkflow({
  payload,
  askedFor,
}: ReturnType<typeof discussionActions.fetchPostsSuccess>) {
  // Only the posts of the page that has just arrived; a further page brings its own success action
  // and so its own batch.
  const ids = payload.items.map(({ id }) => id);
  yield* put(discussionActions.fetchMultiplePostsComments(askedFor.discussionId, ids));
}

/** The post may have arrived all the same. Who gives it up finds it in the list, and doesn't write it again. */
function* findLostPostWorkflow({ payload, askedFor }: ReturnType<typeof discussionActions.savePostFailure>) {
  // Without a reply there may be no payload, hence the optional access. After a refusal the post
  // wasn't stored, so the list needn't be read again.
  if (!isRefusal(payload?.statusCode)) yield* put(discussionActions.fetchPosts(askedFor.discussionId));
}

export function* discussionWatchers() {
  yield* postWatchers(discussionActions, {
    idName: 'discussionId',
    selectors: discussionSelectors,
    activityRoute: (id) => ({ routeName: 'discussion', params: { id } }),
    postRoute: (discussionId, postId) => ({ routeName: 'thread', params: { discussionId, postId } }),
  });
  yield* takeEvery(discussionActions.fetchDiscussionWithProgress, fetchDiscussionWithProgressWorkflow);
  yield* takeEvery(discussionActions.fetchDiscussionSuccess, syncCourse);
  yield* takeEvery(discussionActions.fetchPostsSuccess, fetchPostsPageCommentsWorkflow);
  yield* takeEvery(discussionActions.savePostFailure, findLostPostWorkflow);
  yield* clearWhenLeft('discussion', discussionActions.clearDiscussionPosts);
}
