import { useCallback, useState } from 'react';
import { useStore } from 'react-redux';
import { platform } from '@/core/device/platform';
import { useRouterLocation } from '@/core/router/hooks';
import { type AppLocation, getCurrentLocation } from '@/core/router/location';
import type { RouteMatch } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { routeLayoutSelectors } from '../routes/layoutSelectors';
import { RouteView } from './RouteView';

type View = { location: AppLocation; match?: RouteMatch };

/** The last view is the one that the learner has come to; those before it are moving out. */
type Views = {
  shown: View[];
  /** How much deeper it lies; the first view has come from nowhere. */
  diff?: number;
};

const getDepth = (match: RouteMatch | undefined, state: RootState) =>
  match ? routeLayoutSelectors.getStackIndex(match.routeName)(state) : 0;

function showNext({ shown, diff = 0 }: Views, next: View, state: RootState): Views {
  const last = shown.at(-1);
  if (!last) return { shown: [next] };
  const isSameRoute = last.match?.routeName === next.match?.routeName;
  const steps = platform.isMobile() ? getDepth(next.match, state) - getDepth(last.match, state) : 0;
  return {
    // A view that is called back while it moves out turns round.
    shown: [...shown.filter(({ location }) => location.pathname !== next.location.pathname), next],
    diff: isSameRoute ? diff : steps,
  };
}

/** One view for each path, the next moving in while the last moves out. */
export function RouteSwitch() {
  const { location } = useRouterLocation();
  const store = useStore<RootState>();
  const [views, setViews] = useState<Views>({ shown: [] });

  if (views.shown.at(-1)?.location !== location) {
    const match = __router.findMatch(getCurrentLocation(location));
    setViews(showNext(views, { location, match }, store.getState()));
  }

  const remove = useCallback((gone: RouteMatch) => {
    setViews(({ shown, diff }) => ({ shown: shown.filter(({ match }) => match !== gone), diff }));
  }, []);

  return views.shown.map(
    ({ location, match }, i) =>
      match && (
        <RouteView
          key={location.pathname}
          match={match}
          diff={views.diff}
          isLeaving={i < views.shown.length - 1}
          onGone={remove}
        />
      ),
  );
}
