import { call, race, type Step, take } from '@/core/store/effects';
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

/**
 * What a screen has begun ends with it, and brings nothing then: whoever has gone on is not called back, and nothing opens
 * over the next screen. What has to be done anyway goes on where it is dispatched, or comes after this.
 */
export function* whileShown<Result>(
  steps: Step<Result>,
  match: RouteMatch = __router.getOpened(),
): Step<Result | undefined> {
  if (!__router.isShown(match.routeName, match.params)) return undefined;
  const { done } = yield* race({ done: steps, left: call(waitUntilLeft, match) });
  return done;
}
