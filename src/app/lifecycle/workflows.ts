import { eventChannel } from 'redux-saga';
import { configActions } from '@/core/config/actions';
import { configSelectors } from '@/core/config/selectors';
import { isNetworkOnline } from '@/core/device/network';
import { Monitoring } from '@/core/monitoring/monitoring';
import { navigationActions, splitViewLayoutActions } from '@/core/router/actions';
import { getCurrentLocation } from '@/core/router/location';
import type { RouteName } from '@/core/router/routes';
import { call, debounce, put, select, takeEvery, takeLatest } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { appTracker } from '@/core/tracking/tracking';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { courseSelectors } from '@/courseware/courses/selectors';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { userSelectors } from '@/session/user/selectors';
import { getTqUserId } from '@/session/user/traces';
import { applicationResume } from '../start/actions';

/** Without a connection these show only what is on the device. */
const isThere: { [Name in RouteName]?: (state: RootState) => boolean } = {
  courseCollection: (state) => Boolean(collectionSelectors.getCollection(state.navigation.collectionId, state)),
  course: (state) => Boolean(courseSelectors.getCourse(state.navigation.course.id, state)),
  lesson: (state) => Boolean(lessonSelectors.getLesson(state.navigation.lessonId, state)),
  game: () => false,
};

const canStay = (state: RootState) => isThere[state.navigation.route]?.(state) ?? true;

/** The screens that the learner looks at load again what they could not. */
function* loadAgain() {
  const path = getCurrentLocation();
  const match = __router.findMatch(path);
  if (!match) {
    Monitoring.captureEvent('Could not find match', 'error', { online: true, wasOnline: false, path, match });
    return;
  }
  yield* put(navigationActions.didNavigateRoute(match.routeName, match.params));
  const detail = __router.getDetail();
  if (!detail || !__router.isShown(detail.routeName, detail.params)) return;
  yield* put(navigationActions.didNavigateRoute(detail.routeName, detail.params));
}

/** The connection has come or gone. Whoever plays a lesson, or reads what came of it, is left in peace. */
export function* onlineChangeSaga({ payload: { online, wasOnline } }: ReturnType<typeof configActions.setOnline>) {
  const isPlaying = yield* select(({ pellum }) => pellum.isOpen);
  const isSummaryOpen = yield* select(lessonSelectors.getIsSummaryDialogOpen);
  if ((online && wasOnline) || isPlaying || isSummaryOpen) return;
  if (online) yield* call(loadAgain);
  else if (!(yield* select(canStay))) __router.navigate('home', {});
}

export function* trackVisitSaga() {
  const user = yield* select(userSelectors.getUser);
  const pushToken = yield* select(configSelectors.getDevicePushNotification);
  appTracker.trackVisit({ type: 'visit' }, user, pushToken, __l10n.language, getTqUserId());
}

export function* applicationResumeSaga() {
  yield* put(configActions.setOnline(isNetworkOnline(), yield* select(configSelectors.isOnline)));
  yield* call(trackVisitSaga);
}

/** A turned tablet or a widened window may have room for a second pane, which wants to be filled. */
export function* resumeSplitViewSaga() {
  const { routeName, params } = __router.getMain();
  if (__router.isSplitViewLayout(routeName)) yield* put(splitViewLayoutActions.mainNavigate(routeName, params));
}

const windowSizes = () =>
  eventChannel<Event>((emit) => {
    window.addEventListener('resize', emit);
    return () => window.removeEventListener('resize', emit);
  });

/** How long a window keeps its size before it counts: dragging its edge passes through many. */
const SETTLING_TIME = 200;

export function* lifecycleWatchers() {
  yield* takeEvery(configActions.setOnline, onlineChangeSaga);
  yield* takeLatest(applicationResume, applicationResumeSaga);
  yield* debounce(SETTLING_TIME, windowSizes(), resumeSplitViewSaga);
}
