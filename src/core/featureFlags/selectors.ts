import { createSelector } from 'reselect';
import { configSelectors } from '@/core/config/selectors';
import { __store } from '@/core/store/createAppStore';
import type { RootState } from '@/core/store/state';
import type { FeatureFlagEntry } from './flags';

type State = Pick<RootState, 'featureFlags'>;

export const getAllFeatureFlags = ({ featureFlags }: State) => featureFlags.flags;

/** Code outside screens and workflows asks without a state. */
export const getFeatureFlag = (name: string, state: State = __store.getState()): FeatureFlagEntry | undefined =>
  getAllFeatureFlags(state)[name];

export const areFeatureFlagsReady = (state: Pick<RootState, 'featureFlags' | 'config'>): boolean =>
  state.featureFlags.fetched || !configSelectors.isOnline(state);

export const getEnabledFeatureFlags = createSelector(
  getAllFeatureFlags,
  (flags): Record<string, boolean> =>
    Object.fromEntries(Object.entries(flags).map(([key, { enabled }]) => [key, enabled])),
);
