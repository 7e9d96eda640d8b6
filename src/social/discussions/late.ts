/*
 * Supplies the reducer, the watchers and the routes of discussions and threads, loaded on demand.
 * A discussion is loaded together with its first page of posts. A thread needs its discussion
 * first, because that decides whether the post may be asked for. Both routes go by the same
 * closure test, and so does the choice of the post shown beside the list.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { all, call, put, select } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { toCourseOf } from '@/courseware/courses/origin';
import { lessonActions } from '@/courseware/lessons/actions';
import { recordsOf } from '@/courseware/lessons/activities';
import { loadActivityAccess } from '@/courseware/lessons/workflows';
import { closureOf } from '@/courseware/lockedDialog/closures';
import { markAsOpened } from '../activities/workflows';
import { discussionActions } from './actions';
import { discussionsReducer } from './reducer';
import { discussionSelectors } from './selectors';
import { discussionWatchers } from './workflows';

recordsOf.Discussion = (id, state) => discussionSelectors.getDiscussionItem(id)(state);

export const reducers = { courseware: { discussions: discussionsReducer } };

export const watchers = [discussionWatchers];

/**
 * The access is asked for once the discussion has come; if that fails, the result is false and
 * nothing more is loaded.
 */
function* loadDiscussion(id: string) {
  const outcome = yield* waitForOutcome(discussionActions.fetchDiscussionWithProgress(id));
  return hasSucceeded(outcome) && (yield* loadActivityAccess(id, 'Discussion'));
}

/**
 * Dispatches both requests without waiting for their replies. It serves a first load and a renewal
 * alike, but doesn't test whether the thread is open, so load does that first.
 */
function* loadThread({ discussionId, postId }: { discussionId: string; postId: string }) {
  yield* put(discussionActions.fetchPostItem(discussionId, postId));
  yield* put(discussionActions.fetchPostComments(discussionId, postId));
}

/** A post is as closed as its list. What is closed isn't asked for. */
const isThreadOpen = (id: string) => (state: RootState) =>
  Boolean(discussionSelectors.getDiscussionItem(id)(state)) && !closureOf.activity(id, 'Discussion')(state);

/**
 * Held in a constant because two routes need the same component: the thread route shows it, and
 * the discussion route preloads it.
 */
const Thread = lazyWithRetry(() => import('./Thread'), 'Thread');

export const routes = [
  route('discussion', {
    component: lazyWithRetry(() => import('./Discussion'), 'Discussion'),
    stackIndex: 3,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'transparent', getTitle: discussionSelectors.getTitle },
      parents: ['course'],
      detailPlaceholder: lazyWithRetry(() => import('./ThreadDetailPlaceholder'), 'ThreadDetailPlaceholder'),
    },
    entered: ({ id }) => did.didNavigateToDiscussion(id),
    // Both requests run side by side and both are waited for, but hasCome is the result of the
    // discussion alone. A failed page of posts therefore doesn't make the load fail.
    *load({ id }) {
      // It is pressed next, and by then the line may be gone. What does not come is asked for again.
      Thread.preload().catch(() => undefined);
      // With the first page, since a wide window opens the newest post beside the list.
      const [hasCome] = yield* all([call(loadDiscussion, id), waitForOutcome(discussionActions.fetchPosts(id))]);
      return hasCome;
    },
    loaded: markAsOpened('Discussion'),
    // Asks again for what changes with use, the progress and the posts, and not for the discussion
    // itself. None of the three is waited for.
    *renew({ id }) {
      yield* put(discussionActions.fetchProgress(id));
      yield* put(lessonActions.fetchLessonsProgress([id]));
      yield* put(discussionActions.fetchPosts(id));
    },
    parent: toCourseOf((id, state) => discussionSelectors.getDiscussionItem(id)(state)),
    searchItemType: 'Discussion',
    // Works from the state alone and asks for nothing. It gives undefined for a closed discussion,
    // or when no post is known yet, and then there is no thread to put beside the list.
    detail({ id }, state) {
      const isClosed = closureOf.activity(id, 'Discussion')(state);
      const postId = isClosed ? undefined : discussionSelectors.getPostForDiscussion(id)(state);
      return postId ? { routeName: 'thread', params: { discussionId: id, postId } } : undefined;
    },
  }),
  route('thread', {
    component: Thread,
    stackIndex: 4,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'transparent', getTitle: () => __l10n.t('thread.thread') },
      parents: ['discussion'],
    },
    entered: ({ postId, discussionId }) => did.didNavigateToThread(postId, discussionId),
    *load({ discussionId, postId }) {
      // Coming from an open discussion, a learner skips this block and the post is asked for at
      // once. Someone who arrives straight at a thread has no discussion in the store, so it is
      // loaded first. The state is then read anew, since the discussion may have failed to come or
      // may be closed, and in both cases the load ends here.
      if (!(yield* select(isThreadOpen(discussionId)))) {
        yield* loadDiscussion(discussionId);
        if (!(yield* select(isThreadOpen(discussionId)))) return;
        // Just for those who arrive straight at a thread; otherwise the discussion route has
        // already asked for the list.
        yield* put(discussionActions.fetchPosts(discussionId));
      }
      yield* loadThread({ discussionId, postId });
    },
    renew: loadThread,
    parent: ({ discussionId }) => ({ routeName: 'discussion', params: { id: discussionId } }),
  }),
] as const;
