import { toastActions } from '@/core/config/toast';
import { type Asking, carryOut, hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions } from '@/core/router/actions';
import { isSameItem, type RouteMatch, type RouteName } from '@/core/router/routes';
import type { Action } from '@/core/store/actions';
import { all, call, delay, put, type Step, select, takeEvery, takeLatest } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { lessonActions } from '@/courseware/lessons/actions';
import { WatchingStatus } from '@/courseware/records';
import type { PostActions } from './actions';
import type { Post, PostActivity } from './records';
import type { HeldItems } from './state';

type Options<IdName extends 'discussionId' | 'assessmentId'> = {
  idName: IdName;
  getPost: (postId: string) => (state: RootState) => Post | undefined;
  /** The screen of an activity, and of one of its posts. */
  activityRoute: (id: string) => RouteMatch;
  postRoute: (activityId: string, postId: string) => RouteMatch;
};

/** What happens with posts, in a discussion as with an assignment. */
export function* postWatchers<const IdName extends 'discussionId' | 'assessmentId'>(
  actions: PostActions<IdName>,
  { idName, getPost, activityRoute, postRoute }: Options<IdName>,
) {
  /** On a wide window a new post opens beside the others. */
  function openSavedPost({ payload, askedFor }: ReturnType<typeof actions.savePostSuccess>) {
    const activity = activityRoute(askedFor[idName]);
    if (!__router.isSplitViewLayout(activity.routeName) || !isSameItem(activity, __router.getMain())) return;
    const { routeName, params } = postRoute(askedFor[idName], payload.id);
    __router.navigate(routeName, params);
  }

  function* changeWatching(action: ReturnType<typeof actions.editPostSubscription>) {
    const outcome = yield* call(carryOut, action);
    if (!outcome) return;
    const isOn = hasSucceeded(outcome) && action.payload.isWatching;
    const result = !hasSucceeded(outcome) ? 'error' : isOn ? 'enabled' : 'disabled';
    yield* put(toastActions.showToast(isOn, __l10n.t(`common.postWatching.notifications.${result}`)));
  }

  /** Whoever says something hears what others answer, unless they have chosen not to. The back end sees to it itself. */
  function* watchAfterComment({ askedFor }: ReturnType<typeof actions.saveCommentSuccess>) {
    const post = yield* select(getPost(askedFor.postId));
    if (post?.watchingStatus !== WatchingStatus.NOT_SPECIFIED) return;
    const { commentText: _, ...ids } = askedFor;
    yield* put(actions.editPostSubscriptionSuccess({ ...ids, isWatching: true }, undefined));
  }

  yield* takeEvery(actions.savePostSuccess, openSavedPost);
  yield* takeEvery(actions.saveCommentSuccess, watchAfterComment);
  yield* takeLatest(actions.editPostSubscription, changeWatching);
}

/** An activity, when everything has come that tells whether it is open to the learner. */
export function* waitForActivity<Item extends PostActivity>(
  item: Asking<string, { id: string }, Item>,
  progress: Asking,
): Step<Item | undefined> {
  const [found, ...others] = yield* all([
    waitForOutcome(item),
    waitForOutcome(progress),
    waitForOutcome(lessonActions.fetchLessonsProgress([item.payload.id])),
  ]);
  if (!hasSucceeded(found) || !others.every(hasSucceeded)) return undefined;
  const activity = found.payload as Item;
  const prerequisites = yield* waitForOutcome(lessonActions.fetchPrerequisitesProgress(activity.prerequisites ?? []));
  return hasSucceeded(prerequisites) ? activity : undefined;
}

/** The next visit begins with what is new. */
export const clearWhenLeft = (routeName: RouteName, clear: (id: string) => Action) =>
  takeEvery(navigationActions.goBack, function* clearPosts({ payload: { route, params } }) {
    if (route !== routeName) return;
    // The screen that moves out must first have taken its copy of the store.
    yield* delay(0);
    yield* put(clear((params as { id: string }).id));
  });

/** Waits for the first page, since a wide window opens the newest post beside the list. */
export function* loadFirstPosts(held: HeldItems | undefined, fetchPosts: Asking) {
  if (!held?.items.length) yield* waitForOutcome(fetchPosts);
}
