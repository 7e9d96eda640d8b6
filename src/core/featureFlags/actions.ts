import type { KsErrorResponse } from '@/core/requests/errors';
import { actionCreator } from '@/core/store/actions';
import type { FeatureFlagValue } from './flags';

enum FeatureFlagActionType {
  FETCH_FEATURE_FLAGS = 'FETCH_FEATURE_FLAGS',
  FETCH_FEATURE_FLAGS_SUCCESS = 'FETCH_FEATURE_FLAGS_SUCCESS',
  FETCH_FEATURE_FLAGS_FAILURE = 'FETCH_FEATURE_FLAGS_FAILURE',
}

declare module '@/core/requests/endpoints' {
  interface Replies {
    'api/feature-flags': FeatureFlagValue[];
  }
}

export const featureFlagActions = {
  fetchFeatureFlags: actionCreator(FeatureFlagActionType.FETCH_FEATURE_FLAGS, () => ({})),
  fetchFeatureFlagsSuccess: actionCreator(
    FeatureFlagActionType.FETCH_FEATURE_FLAGS_SUCCESS,
    (reply: FeatureFlagValue[]) => reply,
  ),
  fetchFeatureFlagsFailure: actionCreator(
    FeatureFlagActionType.FETCH_FEATURE_FLAGS_FAILURE,
    (error?: KsErrorResponse) => error,
  ),
};
