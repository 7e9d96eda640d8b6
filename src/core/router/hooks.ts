import { createContext, useContext, useSyncExternalStore } from 'react';
import type { AppLocation } from './location';
import type { RouteMatch, RouteName, RouteParams } from './routes';

/** The route in which a screen stands. Its pane provides it, so a screen that slides out keeps its own. */
export const RouteContext = createContext<RouteMatch>({ routeName: 'home', params: {} });

/** `const { id } = useRouteParams<'lesson'>()` */
export const useRouteParams = <Name extends RouteName>() => useContext(RouteContext).params as RouteParams<Name>;

/** Where the learner is, and from where they came: nowhere after a fresh start. */
export function useRouterLocation(): { location: AppLocation; previousLocation?: AppLocation } {
  const history = __router.getHistory();
  const location = useSyncExternalStore(history.listen, () => history.location);
  return { location, previousLocation: history.previousLocation };
}

/** The route of the address: on a wide window, the one in the main pane. */
export function useMainRoute(): RouteMatch {
  useRouterLocation();
  return __router.getMain();
}
