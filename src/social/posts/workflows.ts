import { toastActions } from '@/core/config/toast';
import { isRefusal, type KsErrorResponse } from '@/core/requests/errors';
import { type Asking, carryOut, hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions } from '@/core/router/actions';
import { isSameItem, type RouteMatch, type RouteName } from '@/core/router/routes';
import type { Action } from '@/core/store/actions';
import { all, call, delay, put, type Step, select, takeEvery } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { lessonActions } from '@/courseware/lessons/actions';
import { WatchingStatus } from '@/courseware/records';
import { searchActions } from '@/courseware/search/actions';
import { keepUntilTaken } from '@/session/unsent/keepUntilTaken';
import { getUnsent, type Place, unsentActions } from '@/session/unsent/unsent';
import { userSelectors } from '@/session/user/selectors';
import type { PostActions } from './actions';
import { placeOf } from './places';
import type { Post, PostActivity, PostComment, PostContent, PostMedia, PostsPage } from './records';
import type { postSelectors } from './selectors';

type Options<IdName extends 'discussionId' | 'assessmentId'> = {
  idName: IdName;
  selectors: Pick<ReturnType<typeof postSelectors>, 'getPost' | 'getPosts' | 'getPostComments'>;
  /** The screen of an activity, and of one of its posts. */
  activityRoute: (id: string) => RouteMatch;
  postRoute: (activityId: string, postId: string) => RouteMatch;
  /** Why a new post, or what changes the one with `postId`, must not be sent, if there is a reason. */
  findObstacle?: (activityId: string, words: PostContent, postId?: string) => Step<string | undefined>;
};

const placesOf = (media?: PostMedia[]) => media?.map(({ location }) => location).join() ?? '';

/** What happens with posts, in a discussion as with an assignment. */
export function* postWatchers<const IdName extends 'discussionId' | 'assessmentId'>(
  actions: PostActions<IdName>,
  { idName, selectors, activityRoute, postRoute, findObstacle }: Options<IdName>,
) {
  /**
   * What is sent again may have arrived the first time, and only the reply was lost. Then `newest` holds it, and it isn't
   * sent a second time. Nor is it as long as nobody can tell. The learner may have said the same long ago: so what is there
   * before the first time is noted, also where the list here doesn't reach that far.
   */
  function* sendOnce<AskedFor, Item extends PostComment>(
    place: Place,
    asking: Asking<string, AskedFor, Item>,
    { content, media }: Pick<Post, 'content'> & Partial<Post>,
    getHeld: (state: RootState) => { items: PostComment[]; hasNewest: boolean },
    newest: Asking<string, unknown, PostsPage<Item>>,
    succeed: (askedFor: AskedFor, item: Item) => Action,
    fail: (askedFor: AskedFor, error?: KsErrorResponse) => Action,
    findObstacle?: () => Step<string | undefined>,
  ) {
    const learnerId = yield* select(userSelectors.getId);
    const sentBeside = (yield* select(getUnsent(learnerId, place)))?.sentBeside;
    const held = yield* select(getHeld);
    let there = held.items;
    if (sentBeside || !held.hasNewest) {
      const outcome = yield* waitForOutcome(newest);
      const error = hasSucceeded(outcome) ? undefined : (outcome.payload as KsErrorResponse | undefined);
      if (!hasSucceeded(outcome) && !isRefusal(error?.statusCode)) {
        yield* put(fail(asking.payload, error));
        return;
      }
      const { items } = hasSucceeded(outcome) ? (outcome.payload as PostsPage<Item & Partial<Post>>) : { items: [] };
      there = [...there, ...items];
      const arrived = items.find(
        (item) =>
          item.userId === learnerId &&
          sentBeside?.includes(item.id) === false &&
          item.content.trim() === content.trim() &&
          placesOf(item.media) === placesOf(media),
      );
      if (arrived) {
        yield* put(succeed(asking.payload, arrived));
        return;
      }
    }
    const message = findObstacle && (yield* findObstacle());
    if (message) {
      yield* put(fail(asking.payload, { type: 'Error', message }));
      return;
    }
    const own = there.flatMap(({ id, userId }) => (userId === learnerId ? id : []));
    yield* put(unsentActions.tryUnsent(learnerId, place, own));
    yield* call(carryOut, asking);
  }

  function* sendPost(asking: ReturnType<typeof actions.savePost>) {
    yield* put(searchActions.endSearch());
    const { textContent: content, media, ...asked } = asking.payload;
    const { findNewestPosts, savePostSuccess, savePostFailure } = actions;
    const findReason = findObstacle && (() => findObstacle(asked[idName], { content, media }));
    const newest = findNewestPosts(asked[idName]);
    const place = placeOf.post(asked[idName]);
    const getHeld = (state: RootState) => {
      const { posts, isKnown } = selectors.getPosts(asked[idName])(state);
      return { items: posts, hasNewest: isKnown };
    };
    yield* sendOnce(place, asking, { content, media }, getHeld, newest, savePostSuccess, savePostFailure, findReason);
  }

  function* sendEdit(asking: ReturnType<typeof actions.editPost>) {
    const { textContent: content, media, postId, ...asked } = asking.payload;
    const message = findObstacle && (yield* findObstacle(asked[idName], { content, media }, postId));
    if (message) yield* put(actions.editPostFailure(asking.payload, { type: 'Error', message }));
    else yield* call(carryOut, asking);
  }

  const sendComment = (asking: ReturnType<typeof actions.saveComment>) => {
    const { commentText: content, postId, ...asked } = asking.payload;
    const newest = actions.findNewestComments(asked[idName], postId);
    const place = placeOf.comment(postId);
    const getHeld = (state: RootState) => {
      const { items, isKnown, hasMore } = selectors.getPostComments(postId)(state);
      return { items, hasNewest: isKnown && !hasMore };
    };
    return sendOnce(
      place,
      asking,
      { content },
      getHeld,
      newest,
      actions.saveCommentSuccess,
      actions.saveCommentFailure,
    );
  };

  /** While a list is read on, replies that are deleted let others move to the page before, which was read by then. */
  function* findMovedComments({ askedFor }: ReturnType<typeof actions.fetchPostCommentsSuccess>) {
    const { postId, page } = askedFor;
    if (page > 1) yield* put(actions.rereadPostComments(askedFor[idName], postId, page - 1));
  }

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

  /** Learners who say something hear what others answer, unless they have chosen not to. The back end sees to it itself. */
  function* watchAfterComment({ askedFor }: ReturnType<typeof actions.saveCommentSuccess>) {
    const post = yield* select(selectors.getPost(askedFor.postId));
    if (post?.watchingStatus !== WatchingStatus.NOT_SPECIFIED) return;
    const { commentText: _, ...ids } = askedFor;
    yield* put(actions.editPostSubscriptionSuccess({ ...ids, isWatching: true }, undefined));
  }

  /** It may have completed the activity, which its course shows with a tick. */
  function* updateCompletion({
    askedFor,
  }: ReturnType<typeof actions.savePostSuccess | typeof actions.saveCommentSuccess>) {
    yield* put(lessonActions.fetchLessonsProgress([askedFor[idName]]));
  }

  yield* keepUntilTaken(actions.savePost, ({ textContent: content, media, ...asked }) => [
    placeOf.post(asked[idName]),
    { content, media },
  ]);
  yield* keepUntilTaken(actions.editPost, ({ postId, textContent: content, media }) => [
    placeOf.edit(postId),
    { content, media },
  ]);
  yield* keepUntilTaken(actions.saveComment, ({ postId, commentText }) => [placeOf.comment(postId), commentText]);
  yield* takeEvery(actions.savePost, sendPost);
  yield* takeEvery(actions.editPost, sendEdit);
  yield* takeEvery(actions.saveComment, sendComment);
  yield* takeEvery(actions.fetchPostCommentsSuccess, findMovedComments);
  yield* takeEvery(actions.savePostSuccess, openSavedPost);
  yield* takeEvery(actions.saveCommentSuccess, watchAfterComment);
  yield* takeEvery([actions.savePostSuccess, actions.saveCommentSuccess], updateCompletion);
  yield* takeEvery(actions.editPostSubscription, changeWatching);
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
