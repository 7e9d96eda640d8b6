import { useCallback, useState } from 'react';
import { flushSync } from 'react-dom';
import { useSelector, useStore } from 'react-redux';
import { platform } from '@/core/device/platform';
import { useRouterLocation } from '@/core/router/hooks';
import { type AppLocation, getCurrentLocation } from '@/core/router/location';
import type { RouteMatch } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import { staysBuilt } from '../routes/keptScreens';
import { routeLayoutSelectors } from '../routes/layoutSelectors';
import { KeptView } from './KeptView';
import { RouteView } from './RouteView';

type View = {
  location: AppLocation;
  match?: RouteMatch;
  reasonsToGo: Set<object>;
  /** It has moved out and is kept. Holds the movement with which it went: another would draw it again. */
  away?: { diff?: number };
};

type Views = {
  /** Whose they are. Nobody's while nobody is signed in. */
  learner?: string;
  /**
   * The current view, those that are still moving out, and those that are kept. Their order never changes while they are in
   * the page.
   */
  built: View[];
  current?: View;
  /** How many steps deeper it lies than the view before. Undefined for the first view. */
  diff?: number;
};

const getDepth = (match: RouteMatch | undefined, state: RootState) =>
  match ? routeLayoutSelectors.getStackIndex(match.routeName)(state) : 0;

const getLearner = (state: RootState) => (userSelectors.getToken(state) ? userSelectors.getId(state) : undefined);

function showNext(views: Views, location: AppLocation, state: RootState): Views {
  const { built, current, diff = 0 } = views;
  const match = __router.findMatch(getCurrentLocation(location));
  const last = built.find((view) => view.location.pathname === location.pathname);
  const next: View = { location, match, reasonsToGo: last?.reasonsToGo ?? new Set() };
  if (!current) return { ...views, built: [next], current: next };
  const isSameRoute = current.match?.routeName === next.match?.routeName;
  const steps = platform.isMobile() ? getDepth(next.match, state) - getDepth(current.match, state) : 0;
  return {
    ...views,
    // A view that is opened again while it moves out moves back in where it stands.
    built:
      last && !last.away
        ? built.map((view) => (view === last ? next : view))
        : [...built.filter((view) => view !== last), next],
    current: next,
    diff: isSameRoute ? diff : steps,
  };
}

/** What another learner must not find: all but the view that shows, which knows itself who is here. */
const forget = ({ built, current }: Views) =>
  built.filter((view) => view === current || !staysBuilt(view.match?.routeName));

/** One view for each path, the next moving in while the last moves out. */
export function RouteSwitch() {
  const { location } = useRouterLocation();
  const store = useStore<RootState>();
  const learner = useSelector(getLearner);
  const [views, setViews] = useState<Views>({ built: [] });

  if (views.learner !== learner) setViews({ ...views, learner, built: forget(views) });
  else if (views.current?.location !== location) setViews(showNext(views, location, store.getState()));

  const remove = useCallback((gone: RouteMatch) => {
    const leave = ({ learner, diff }: Views, view: View): View[] => {
      if (view.match !== gone) return [view];
      const isKept = learner && staysBuilt(gone.routeName) && !view.reasonsToGo.size;
      return isKept ? [{ ...view, away: { diff } }] : [];
    };
    // Synchronously: a view that is opened again before a later update would be built anew and lose its scroll
    // position.
    flushSync(() => setViews((views) => ({ ...views, built: views.built.flatMap((view) => leave(views, view)) })));
  }, []);

  return views.built.map((view) => {
    const { location, match, away, reasonsToGo } = view;
    if (!match) return null;
    const path = location.pathname;
    const content = (
      <RouteView
        key={path}
        path={path}
        match={match}
        diff={(away ?? views).diff}
        isLeaving={view !== views.current}
        onGone={remove}
      />
    );
    if (!staysBuilt(match.routeName)) return content;
    return (
      <KeptView key={path} routeName={match.routeName} isAway={Boolean(away)} reasonsToGo={reasonsToGo}>
        {content}
      </KeptView>
    );
  });
}
