import { take } from '@/core/store/effects';
import { navigationActions, splitViewLayoutActions } from './actions';
import type { RouteMatch } from './routes';

const paneChanges = [
  navigationActions.didNavigateRoute,
  splitViewLayoutActions.setDetail,
  splitViewLayoutActions.clearDetail,
] as const;

/** Until neither pane shows the route any more. */
export function* waitUntilLeft({ routeName, params }: RouteMatch) {
  do yield* take(paneChanges);
  while (__router.isShown(routeName, params));
}
