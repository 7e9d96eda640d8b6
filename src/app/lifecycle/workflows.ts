import { call, put, select, takeEvery, takeLatest } from 'typed-redux-saga';
import { ConfigActionType, configActions } from '@/core/config/actions';
import { configSelectors } from '@/core/config/selectors';
import { isNetworkOnline } from '@/core/device/network';
import { Monitoring } from '@/core/monitoring/monitoring';
import { navigationActions, splitViewLayoutActions } from '@/core/router/actions';
import { getCurrentLocation } from '@/core/router/location';
import type { RootState } from '@/core/store/state';
import { appTracker } from '@/core/tracking/tracking';
import { userSelectors } from '@/session/user/selectors';
import { getTqUserId } from '@/session/user/traces';
import { APPLICATION_RESUME } from '../start/actions';

/** Whether the screen that the learner looks at has nothing to show without a connection. */
function needsConnection({ navigation }: RootState): boolean {
  return navigation.route === 'game';
}

/** The connection has come or gone. A lesson that plays goes on. */
export function* onlineChangeSaga({ payload: { online, wasOnline } }: ReturnType<typeof configActions.setOnline>) {
  const isPlaying = yield* select(({ pellum }) => pellum.isOpen);
  if ((online && wasOnline) || isPlaying) return;
  if (!online) {
    if (yield* select(needsConnection)) __router.navigate('home', {});
    return;
  }
  const path = getCurrentLocation();
  const match = __router.findMatch(path);
  // The screen loads again what it could not.
  if (match) yield* put(navigationActions.didNavigateRoute(match.routeName, match.params));
  else Monitoring.captureEvent('Could not find match', 'error', { online, wasOnline, path, match });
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

/** A turned tablet may have room for a second pane, which wants to be filled. */
export function* resumeSplitViewSaga() {
  const { routeName, params } = __router.getMain();
  if (__router.isSplitViewLayout(routeName)) yield* put(splitViewLayoutActions.mainNavigate(routeName, params));
}

export function* lifecycleWatchers() {
  yield* takeEvery(ConfigActionType.SET_ONLINE, onlineChangeSaga);
  yield* takeLatest(APPLICATION_RESUME, applicationResumeSaga);
  yield* takeLatest(ConfigActionType.SET_ORIENTATION, resumeSplitViewSaga);
}
