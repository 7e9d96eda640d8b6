import { splitViewLayoutActions } from '@/core/router/actions';
import type { RouteParams } from '@/core/router/routes';
import { call, select, takeLatest } from '@/core/store/effects';
import { routeRecords } from './records';

/** A route has opened in the main pane. What the learner has chosen beside it, or asked for, stays. */
function* mainNavigateSaga({ payload: { route, params } }: ReturnType<typeof splitViewLayoutActions.mainNavigate>) {
  if (__router.hasChosenDetail()) return;
  const detail = routeRecords[route].detail?.(params as RouteParams, yield* select());
  if (!detail) return;
  const { isComing, component } = routeRecords[detail.routeName];
  if (isComing) {
    // Its code tells whether the route opens in a pane of its own.
    yield* call(() => component.preload?.());
    if (__router.hasChosenDetail() || !__router.isShown(route, params)) return;
  }
  __router.offerDetail(detail);
}

export function* splitViewDetailWatchers() {
  yield* takeLatest(splitViewLayoutActions.mainNavigate, mainNavigateSaga);
}
