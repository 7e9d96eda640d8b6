import type { ComponentType } from 'react';
import type { Feature } from '@/core/feature';
import type { ToolbarBehaviour, ViewHeadType } from '@/core/layout/contexts';
import type { Action } from '@/core/store/actions';
import type { Step } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import type { SplitViewRoute } from './layouts';
import { ensureQuery } from './location';
import type { RouteMatch, RouteName, RouteParams, RouteQuery } from './routes';

type Read<T> = (state: RootState) => T;

type Screen<Name extends RouteName = RouteName> = ComponentType<{ route: RouteName; params: RouteParams<Name> }> & {
  preload?: () => Promise<unknown>;
};

/** What may stand in the head of a screen, and in the top bar. */
export type ViewHeadIconKey = 'star-balance' | 'brain-boost';

/** A screen that stands alone, below a head with its title. */
export type ViewLayout = {
  getTitle?: (state: RootState, isViewHeadSubtle: boolean, params: RouteParams) => string | undefined;
  getViewHeadType?: Read<ViewHeadType>;
  /** Which icons the head shows, where they are not the usual ones. */
  viewHeadComponents?: readonly ViewHeadIconKey[];
};

type ReadRoute<Name extends RouteName> = (state: RootState, params: RouteParams<Name>) => string | undefined;

/** A screen that can have another beside it on a wide window. */
export type SplitViewLayout<Name extends RouteName = RouteName> = SplitViewRoute & {
  main: {
    toolbarBehaviour?: ToolbarBehaviour;
    /** A picture fills the pane: the way back stands in its corner, not above a column of words. */
    hasFullPicture?: true;
    getTitle?: ReadRoute<Name>;
    getToolbarTextColor?: ReadRoute<Name>;
    getToolbarBackground?: ReadRoute<Name>;
    backButtonStyles?: { color: string; bgColor: string };
  };
  /** Fills the detail pane until something is chosen. */
  detailPlaceholder?: Screen<Name>;
};

/** The parameters of a route that is being entered. Its query may be empty, but is there. */
export type EnteredParams<Name extends RouteName> = RouteParams<Name> & { query: RouteQuery };

/** Everything that the app knows of an address. It stands beside the screen. */
export type RouteRecord<Name extends RouteName = RouteName> = {
  /** Holds the place of the real record until the code of its feature is there. */
  isComing?: true;
  component: Screen<Name>;
  /** Other features of which the screen shows something. Their late code comes together with it. */
  needs?: readonly Feature[];
  /** How deep the route lies: above 0 there is a way back, and on phones a deeper one slides in from the right. */
  stackIndex: number | Read<number>;
  /** Without menus and head. */
  locked?: true;
  /** Appears at once, or rises like a sheet, instead of moving as its depth says. */
  transitionEffect?: false | 'fromBelow';
  viewLayout?: ViewLayout;
  splitViewLayout?: SplitViewLayout<Name>;

  /** Open to anyone, not only to who has signed in. */
  isPublic?: true;
  /** Open to learners whose organisation has closed the rest. */
  isAlwaysOpen?: true;

  /** Tells the store what the learner now looks at. */
  entered?: (params: EnteredParams<Name>) => Action;

  // A visit lasts from when the learner comes until they leave. All three steps end with it, whatever they still wait for.

  /** Runs once for each visit, before its first load. */
  opened?: (params: EnteredParams<Name>) => unknown;
  /**
   * Loads what the screen shows, and does it again whenever the line is back or the learner asks for it: what the learner
   * reads stays meanwhile, and nothing is announced. `false` says that what the screen is about has not come. Whoever
   * doesn't belong here is led on to the route that it returns, which takes the place of this one in the history.
   */
  load?: (params: EnteredParams<Name>) => Step<void> | Step<RouteMatch | boolean | undefined> | RouteMatch;
  /** Runs once for each visit, after the first load that has brought what the screen is about. */
  loaded?: (params: EnteredParams<Name>) => unknown;
  /** Loads what may have changed elsewhere, when the learner comes back to the app and finds this screen still open. */
  renew?: (params: EnteredParams<Name>) => unknown;
  /** Where the route belongs: "back" leads there. Unknown for an item that the store does not hold. */
  parent?: (params: RouteParams<Name>, state: RootState) => RouteMatch | undefined;
  /** What the search calls the item that the route shows: "back" leads to the search that found it. */
  searchItemType?: string;
  /** What opens beside the route on a wide window until the learner chooses. */
  detail?: (params: RouteParams<Name>, state: RootState) => RouteMatch | undefined;
};

export type NamedRoute<Name extends RouteName = RouteName> = { name: Name; record: RouteRecord<Name> };

/**
 * The record of an address, beside its screen:
 *
 *     export const leaderboardRoute = route('leaderboard', {
 *       component: lazyWithRetry(() => import('./LeaderboardScreen'), 'LeaderboardScreen'),
 *       stackIndex: 1,
 *       *load({ id }) {
 *         yield* put(leaderboardActions.fetchLeaderboard(id));
 *       },
 *     });
 */
export const route = <const Name extends RouteName>(
  name: Name,
  record: RouteRecord<NoInfer<Name>>,
): NamedRoute<Name> => ({
  name,
  record,
});

/** An old address: it shows nothing and gives its place to another. */
export const leadsTo = <const Name extends RouteName>(
  name: Name,
  findRoute: (params: RouteParams<Name>) => RouteMatch,
): NamedRoute<Name> =>
  route(name, {
    component: () => null,
    stackIndex: 0,
    locked: true,
    load: findRoute,
  });

/** By name. Whoever opens a route finds a record, if only one that holds its place. */
export const routeRecords = {} as Readonly<Record<RouteName, RouteRecord>>;

/** Puts records into the table. Two for one route are a mistake. */
export function addRoutes(routes: readonly { name: RouteName; record: unknown }[]): void {
  for (const { name, record } of routes) {
    if (routeRecords[name] && !routeRecords[name].isComing) throw new Error(`The route ${name} has two records`);
    Object.assign(routeRecords, { [name]: record });
  }
}

/** Holds the places of routes whose features have yet to load. Meanwhile `component` shows. */
export const expectRoutes = (names: string[], component: Screen = () => null): void =>
  addRoutes(names.map((name) => ({ name: name as RouteName, record: { isComing: true, component, stackIndex: 1 } })));

export const getEnteredAction = ({ routeName, params }: RouteMatch): Action | undefined =>
  routeRecords[routeName].entered?.(ensureQuery(params) as EnteredParams<RouteName>);
