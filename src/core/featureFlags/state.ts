import type { FeatureFlags } from './flags';

export type FeatureFlagsState = {
  flags: FeatureFlags;
  /** The back end has been asked, whatever came of it: only the first start waits for that. */
  fetched: boolean;
  error: string;
};

export const initialFeatureFlagsState: FeatureFlagsState = { flags: {}, fetched: false, error: '' };

declare module '@/core/store/state' {
  interface RootState {
    featureFlags: FeatureFlagsState;
  }
}
