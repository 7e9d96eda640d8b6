import { configActions } from '@/core/config/actions';
import { configSelectors } from '@/core/config/selectors';
import { navigationActions, splitViewLayoutActions } from '@/core/router/actions';
import { whileShown } from '@/core/router/leaving';
import { ensureQuery, getCurrentLocation } from '@/core/router/location';
import { onlyScreen } from '@/core/router/onlyScreen';
import { isSameItem, type RouteMatch, type RouteQuery } from '@/core/router/routes';
import { call, delay, put, select, takeEvery } from '@/core/store/effects';
import { recordOf } from '@/core/utilities';
import { storeLoginRedirect } from '@/session/login/redirect';
import { handleSsoRouteQuery } from '@/session/login/singleSignOn';
import { logoutActions } from '@/session/logout/actions';
import { userActions } from '@/session/user/actions';
import { userSelectors } from '@/session/user/selectors';
import { loadLateFeatures } from '../loadFeatures';
import { whenIdle } from '../whenIdle';
import { getFallbackRoute, routeGuards } from './guards';
import { keptScreens } from './keptScreens';
import { getParentRoute } from './parents';
import { findOnlyScreen } from './reach';
import { routeRecords } from './records';
import { enter, load, type Visit, visitTo } from './visits';

/** The screen keeps its detail while it moves out. */
const DETAIL_LEAVING_TIME = 500;

const FLAGS = { true: true, false: false };

/** An address may narrow the app to one screen, and name the device that it runs on. */
function* applyQuerySwitches(match: RouteMatch) {
  const { query = {} } = match.params;
  const kept = findOnlyScreen(yield* select())?.params.query;
  const { restrictToCourseScreen = '', restrictToLessonScreen = '', platform }: RouteQuery = { ...kept, ...query };
  const [courseOnly, lessonOnly] = [recordOf(FLAGS, restrictToCourseScreen), recordOf(FLAGS, restrictToLessonScreen)];
  if (courseOnly !== undefined) yield* put(configActions.setRestrictToCourseScreen(courseOnly));
  if (lessonOnly !== undefined) yield* put(configActions.setRestrictToLessonScreen(lessonOnly));
  if (platform && ['ios', 'android', 'browser'].includes(platform)) yield* put(configActions.setPlatform(platform));

  const isRestricted = yield* select(configSelectors.isRestricted);
  // A tab that slept may have missed the end of its session.
  if (!isRestricted || !(yield* select(routeGuards.isSignedIn))) onlyScreen.forget();
  else if ([query.restrictToCourseScreen, query.restrictToLessonScreen].includes('true'))
    // A lesson that plays leads back to its own screen.
    onlyScreen.keep(
      match.routeName === 'lessonPlay' ? { ...match, routeName: 'lesson' } : match,
      yield* select(userSelectors.getId),
    );
}

/** A screen that was kept shows what it had, and moves in before anything else is done. */
const MOVING_TIME = 350;

function* loadOnceShown(visit: Visit, match: RouteMatch) {
  if (keptScreens.has(match.routeName)) yield* delay(MOVING_TIME);
  return yield* load(visit, match);
}

function* enterRoute(match: RouteMatch, visits: Set<Visit>) {
  const visit = yield* visitTo(match, visits);
  yield* enter(visit, match);
  const belongs = yield* whileShown(loadOnceShown(visit, match), match);
  if (belongs) __router.navigate(belongs.routeName, belongs.params, true);
}

/**
 * After its data has loaded, a screen is still drawn and its pictures load: the rest waits for so many milliseconds.
 */
const DRAWING_TIME = 2000;

/** Where home leads. */
const NEXT_ROUTES = ['course', 'courseCollection', 'playlist', 'homeSection', 'lesson', 'search'] as const;

const nextScreens = () =>
  NEXT_ROUTES.flatMap((name) => {
    const { component, splitViewLayout } = routeRecords[name];
    return [component, splitViewLayout?.detailPlaceholder];
  });

/** The tab beside home comes with a late feature: before that, its record is not there. */
const loadProfile = () => routeRecords.profile.component.preload?.();

/** By the time that it is needed the line may be gone. What does not come is asked for again with the next route. */
const loadRest = () =>
  Promise.all([loadLateFeatures().then(loadProfile), ...nextScreens().map((screen) => screen?.preload?.())]).catch(
    () => undefined,
  );

/** Runs after the load, when the learner may have gone elsewhere: it goes by what is on screen now. */
function* arrangePanes(match: RouteMatch, owner?: RouteMatch) {
  if (__router.isSplitViewLayout(match.routeName)) {
    const main = __router.getMain();
    const isMain = isSameItem(match, main);
    if (isMain) yield* put(splitViewLayoutActions.mainNavigate(match.routeName, match.params));
    // The load has told which course the item belongs to: it moves beside that course.
    else if (
      owner?.routeName === main.routeName &&
      !isSameItem(owner, main) &&
      __router.isShown(match.routeName, match.params)
    )
      __router.navigate(match.routeName, match.params);
    return;
  }
  yield* delay(DETAIL_LEAVING_TIME);
  if (!__router.isSplitViewLayout(__router.getMain().routeName)) yield* put(splitViewLayoutActions.clearDetail());
}

/** The refused address leaves the browser's history, with its secrets: the way back would lead there again. */
const turnAway = (routeName: 'userNotVerified' | 'home' | 'login') => __router.navigate(routeName, {}, true);

/** Whatever brought the learner to a route: may they stay, and what does it need? The order of the questions matters. */
function* routeChangeSaga({ payload }: ReturnType<typeof navigationActions.didNavigateRoute>, visits: Set<Visit>) {
  const { route } = payload;
  const params = ensureQuery(payload.params);
  // Before anything that holds the learner here: the link may be somebody else's.
  if (yield* call(handleSsoRouteQuery, route, params)) return;
  if (!(yield* select(routeGuards.checkRouteVerification, route))) {
    turnAway('userNotVerified');
    return;
  }
  yield* put(userActions.startPollSyncUser());
  const match = { routeName: route, params } as RouteMatch;
  yield* applyQuerySwitches(match);
  const isSignedIn = yield* select(routeGuards.isSignedIn);
  // The waiting screen opens the route again once it is known.
  if (isSignedIn && routeRecords[route].isComing) return;
  if (!(yield* select(routeGuards.checkRouteAccess, route))) {
    turnAway('home');
    return;
  }
  if (!(yield* select(routeGuards.checkRouteLogin, route))) {
    // Not for an address that the back button uncovers: it is from the last learner's visit.
    if (!__router.isFollowingBrowser) storeLoginRedirect(getCurrentLocation());
    turnAway('login');
    return;
  }
  const wasPlaced = __router.findOwner(match);
  yield* call(enterRoute, match, visits);
  yield* call(arrangePanes, match, wasPlaced ? undefined : __router.findOwner(match));
  if (!isSignedIn) return;
  yield* delay(DRAWING_TIME);
  whenIdle(loadRest);
}

function* goBackSaga({ payload: { route, params } }: ReturnType<typeof navigationActions.goBack>) {
  const state = yield* select();
  const parent = getParentRoute({ routeName: route, params } as RouteMatch, state);
  const history = __router.getHistory();
  if (route === 'rapidRefresh' || route === 'brainBoost') __router.navigate('home', {}, true);
  else if (parent) __router.navigate(parent.routeName, parent.params, true);
  else if (route === 'groupTraining') __router.navigate('home', {});
  else if (history.canGoBack()) history.goBack();
  else __router.navigate(getFallbackRoute(state), {}, true);
}

/** An unknown address is replaced in the history, so that the back button doesn't lead to it. */
function* fallbackRouteSaga() {
  const isKnownAddress = Boolean(__router.findMatch(getCurrentLocation()));
  __router.navigate(getFallbackRoute(yield* select()), {}, !isKnownAddress);
}

/** One navigation may open two routes, in the main and in the detail pane: each is handled to its end. */
export function* navigationWatchers() {
  const visits = new Set<Visit>();
  yield* takeEvery(navigationActions.didNavigateRoute, function* routeChange(action) {
    yield* routeChangeSaga(action, visits);
  });
  yield* takeEvery(logoutActions.userDidLogout, onlyScreen.forget);
  yield* takeEvery(navigationActions.goBack, goBackSaga);
  yield* takeEvery(navigationActions.fallbackDefaultRoute, fallbackRouteSaga);
}
