import { getAuthed, getUnauthed } from '@/core/requests/actions';
import { endpoints } from '@/core/requests/endpoints';
import { requestSession } from '@/core/requests/requestSession';
import { put, select, takeLatest } from '@/core/store/effects';
import { featureFlagActions } from './actions';

export function* fetchFeatureFlagsSaga() {
  const token = yield* select(requestSession.getToken);
  const get = token ? getAuthed : getUnauthed;
  yield* put(
    get({
      uri: endpoints.featureFlags(),
      successAction: featureFlagActions.fetchFeatureFlagsSuccess,
      failureAction: featureFlagActions.fetchFeatureFlagsFailure,
      overrideErrorMessage: false,
    }),
  );
}

export function* featureFlagsWatchers() {
  yield* takeLatest(featureFlagActions.fetchFeatureFlags, fetchFeatureFlagsSaga);
}
