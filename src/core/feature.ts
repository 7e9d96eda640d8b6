import type { Reducer } from '@reduxjs/toolkit';
import { expectRoutes } from './router/records';
import { type Addresses, addAddresses, type RouteName } from './router/routes';
import type { RootState } from './store/state';

/** What the store holds until a reducer is there. A slice that features share, like `courseware`, is given in parts. */
type Slices = { [Name in keyof RootState]?: Partial<RootState[Name]> };

type Reducers = {
  [Name in keyof RootState]?:
    | Reducer<RootState[Name]>
    | { [Part in keyof RootState[Name]]?: Reducer<RootState[Name][Part]> };
};

/** A list of workflows. */
export type WatcherList = () => Generator;

/** What a feature does. */
export type FeatureCode = {
  reducers?: Reducers;
  /** They end with the session, and start anew for the next learner. */
  watchers?: WatcherList[];
  routes?: readonly { name: RouteName; record: unknown }[];
};

type Load = () => Promise<FeatureCode>;

export type Feature<State extends Slices = Slices> = {
  addresses?: Partial<Addresses>;
  slices?: State;
  /** What home or a playing lesson needs of it comes before anyone is let in. */
  early?: Load;
  /** The rest comes with the first of its routes, or when the learner has found their way and the line is free. */
  late?: Load;
};

/**
 * What a feature is made of, as far as the app has to know before its code is there:
 *
 *     export const leaderboardFeature = feature({
 *       addresses: { leaderboard: '/leaderboard/:id' },
 *       slices: { leaderboards: initialLeaderboardsState },
 *       late: () => import('./late'),
 *     });
 */
export function feature<State extends Slices = Record<never, never>>(definition: Feature<State>): Feature<State> {
  const { addresses = {} } = definition;
  addAddresses(addresses);
  expectRoutes(Object.keys(addresses));
  return definition;
}
