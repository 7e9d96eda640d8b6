import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { featureFlagActions } from './actions';
import { mergeFlagValues } from './flags';
import { initialFeatureFlagsState } from './state';

export const featureFlagsReducer = createReducer(initialFeatureFlagsState, (on) => {
  // A flag that the back end no longer names is off.
  on.addCase(featureFlagActions.fetchFeatureFlagsSuccess, (_state, { payload }) => ({
    flags: mergeFlagValues({}, payload),
    fetched: true,
    error: '',
  }));
  on.addCase(featureFlagActions.fetchFeatureFlagsFailure, (state, { payload }) => {
    state.fetched = true;
    state.error = describeFailure(payload).message;
  });
});
