import { useCallback, useState } from 'react';
import { flushSync } from 'react-dom';
import { useStore } from 'react-redux';
import { platform } from '@/core/device/platform';
import { useRouterLocation } from '@/core/router/hooks';
import { type AppLocation, getCurrentLocation } from '@/core/router/location';
import type { RouteMatch } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { routeLayoutSelectors } from '../routes/layoutSelectors';
import { RouteView } from './RouteView';

type View = { location: AppLocation; match?: RouteMatch };

type Views = {
  /** The current view, and those that are still moving out. Their order in the page never changes. */
  shown: View[];
  current?: View;
  /** How many steps deeper it lies than the view before. Undefined for the first view. */
  diff?: number;
};

const getDepth = (match: RouteMatch | undefined, state: RootState) =>
  match ? routeLayoutSelectors.getStackIndex(match.routeName)(state) : 0;

function showNext({ shown, current, diff = 0 }: Views, next: View, state: RootState): Views {
  if (!current) return { shown: [next], current: next };
  const isSameRoute = current.match?.routeName === next.match?.routeName;
  const steps = platform.isMobile() ? getDepth(next.match, state) - getDepth(current.match, state) : 0;
  const isNext = ({ location }: View) => location.pathname === next.location.pathname;
  return {
    // A view that is opened again while it moves out is kept and moves back in.
    shown: shown.some(isNext) ? shown.map((view) => (isNext(view) ? next : view)) : [...shown, next],
    current: next,
    diff: isSameRoute ? diff : steps,
  };
}

/** One view for each path, the next moving in while the last moves out. */
export function RouteSwitch() {
  const { location } = useRouterLocation();
  const store = useStore<RootState>();
  const [views, setViews] = useState<Views>({ shown: [] });

  if (views.current?.location !== location) {
    const match = __router.findMatch(getCurrentLocation(location));
    setViews(showNext(views, { location, match }, store.getState()));
  }

  const remove = useCallback((gone: RouteMatch) => {
    // Synchronously: a view that is opened again before a later update would be built anew and lose its scroll
    // position.
    flushSync(() => setViews((views) => ({ ...views, shown: views.shown.filter(({ match }) => match !== gone) })));
  }, []);

  return views.shown.map(
    (view) =>
      view.match && (
        <RouteView
          key={view.location.pathname}
          path={view.location.pathname}
          match={view.match}
          diff={views.diff}
          isLeaving={view !== views.current}
          onGone={remove}
        />
      ),
  );
}
