import { getAuthed, getUnauthed } from '@/core/requests/actions';
import { pathTo } from '@/core/requests/paths';
import { requestSession } from '@/core/requests/requestSession';
import { delay, put, race, select, take, takeLatest } from '@/core/store/effects';
import { featureFlagActions } from './actions';
import { FEATURE_FLAGS_LIMIT } from './flags';

export function* fetchFeatureFlagsSaga() {
  const token = yield* select(requestSession.getToken);
  const get = token ? getAuthed : getUnauthed;
  yield* put(
    get({
      uri: pathTo('api/feature-flags'),
      successAction: featureFlagActions.fetchFeatureFlagsSuccess,
      failureAction: featureFlagActions.fetchFeatureFlagsFailure,
      overrideErrorMessage: false,
    }),
  );
}

/** For a learner who is new here. */
export function* refreshFeatureFlags() {
  yield* put(featureFlagActions.fetchFeatureFlags());
  yield* race({
    outcome: take([featureFlagActions.fetchFeatureFlagsSuccess, featureFlagActions.fetchFeatureFlagsFailure]),
    limit: delay(FEATURE_FLAGS_LIMIT),
  });
}

export function* featureFlagsWatchers() {
  yield* takeLatest(featureFlagActions.fetchFeatureFlags, fetchFeatureFlagsSaga);
}
