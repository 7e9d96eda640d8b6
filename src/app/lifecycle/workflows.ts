import { eventChannel } from 'redux-saga';
import { configActions } from '@/core/config/actions';
import { configSelectors } from '@/core/config/selectors';
import { bridge } from '@/core/device/bridge';
import { isNetworkOnline } from '@/core/device/network';
import { splitViewLayoutActions } from '@/core/router/actions';
import type { RouteParams } from '@/core/router/routes';
import { call, debounce, delay, put, race, select, take, takeLatest } from '@/core/store/effects';
import { appTracker } from '@/core/tracking/tracking';
import { userSelectors } from '@/session/user/selectors';
import { getTqUserId } from '@/session/user/traces';
import { routeRecords } from '../routes/records';
import { applicationResume } from '../start/actions';

/** How long a visit waits at most until the phone is registered for push messages. */
const REGISTRATION_TIME = 5000;

/** Its record tells the back end where messages reach the learner. */
export function* trackVisitSaga() {
  if (bridge.PushNotification && !(yield* select(configSelectors.getDevicePushNotification)))
    yield* race({ token: take(configActions.setMobilePushToken), isLate: delay(REGISTRATION_TIME) });
  const user = yield* select(userSelectors.getUser);
  const pushToken = yield* select(configSelectors.getDevicePushNotification);
  appTracker.trackVisit({ type: 'visit' }, user, pushToken, __l10n.language, getTqUserId());
}

function* applicationResumeSaga() {
  yield* put(configActions.setOnline(isNetworkOnline(), yield* select(configSelectors.isOnline)));
  yield* call(trackVisitSaga);
}

/** After a tablet was turned or a window widened there may be room for a second pane: this fills it. */
function* resumeSplitViewSaga() {
  const { routeName, params } = __router.getMain();
  if (!__router.isSplitViewLayout(routeName)) return;
  const hasDetail =
    __router.hasChosenDetail() || routeRecords[routeName].detail?.(params as RouteParams, yield* select());
  if (hasDetail) yield* put(splitViewLayoutActions.mainNavigate(routeName, params));
  // A discussion that is closed, for example
  else __router.moveBesideOwner();
}

const windowSizes = () =>
  eventChannel<Event>((emit) => {
    window.addEventListener('resize', emit);
    return () => window.removeEventListener('resize', emit);
  });

/** How long a window keeps its size before it counts: dragging its edge passes through many. */
const SETTLING_TIME = 200;

export function* lifecycleWatchers() {
  yield* takeLatest(applicationResume, applicationResumeSaga);
  yield* debounce(SETTLING_TIME, windowSizes(), resumeSplitViewSaga);
}
