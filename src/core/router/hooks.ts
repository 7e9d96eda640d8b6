import { createContext, useContext, useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import type { AppLocation } from './location';
import { createUrl, type RouteMatch, type RouteName, type RouteParams } from './routes';
import { splitViewLayoutSelectors } from './selectors';

/** The route in which a screen stands. Its pane provides it, so a screen that slides out keeps its own. */
export const RouteContext = createContext<RouteMatch>({ routeName: 'home', params: {} });

/** `const { id } = useRouteParams<'lesson'>()` */
export const useRouteParams = <Name extends RouteName>() => useContext(RouteContext).params as RouteParams<Name>;

/** For what a reply or a timer leads to: `ifShown(() => __router.goBack())` does nothing when the learner has gone on. */
export function useIfShown(): (go: () => void) => void {
  const { routeName, params } = useContext(RouteContext);
  return (go) => {
    if (__router.isShown(routeName, params)) go();
  };
}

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

/** What lies over a screen goes with it: closes what `isOpen` when neither pane shows any more where it was opened. */
export function useClosedOnLeaving(isOpen: boolean, close: () => void): void {
  useRouterLocation();
  useSelector(splitViewLayoutSelectors.getCurrentSplitViewDetail);
  const [place, setPlace] = useState<RouteMatch>();
  if (isOpen !== Boolean(place)) setPlace(isOpen ? __router.getOpened() : undefined);
  const isLeft = Boolean(place && !__router.isShown(place.routeName, place.params));
  const leave = useEffectEvent(close);
  useEffect(() => {
    if (isLeft) leave();
  }, [isLeft]);
}

const heldStates = new Map<string, unknown>();

/** A state that its screen keeps when it goes into another pane, where it is built anew. */
export function useMovingState<State>(name: string, initial: State) {
  const { routeName, params } = useContext(RouteContext);
  const key = `${createUrl({ routeName, params } as RouteMatch)} ${name}`;
  const [state, setState] = useState(() => (heldStates.has(key) ? (heldStates.get(key) as State) : initial));
  const isStillShown = useEffectEvent(() => __router.isShown(routeName, params));
  useEffect(() => {
    heldStates.set(key, state);
    return () => {
      if (!isStillShown()) heldStates.delete(key);
    };
  }, [key, state]);
  return [state, setState] as const;
}
