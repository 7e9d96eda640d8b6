import { fetchFeatureFlagsSaga } from '@/core/featureFlags/workflows';
import { getAuthed } from '@/core/requests/actions';
import { pathTo } from '@/core/requests/paths';
import { delay, put, select, takeEvery, takeLatest, takeLeading } from '@/core/store/effects';
import { sessionActions } from '../login/actions';
import { userActions } from './actions';
import { userSelectors } from './selectors';

const POLL_INTERVAL = 60_000;

function* syncUserSaga() {
  yield* put(
    getAuthed({
      uri: pathTo('api/users/sync'),
      successAction: userActions.syncUserSuccess,
      failureAction: userActions.syncUserFailure,
    }),
  );
}

/** Goes on for as long as the app runs; while nobody is signed in, it asks for nothing. */
function* pollUserSync() {
  for (;;) {
    if (yield* select(userSelectors.getToken)) yield* put(userActions.syncUser());
    yield* delay(POLL_INTERVAL);
  }
}

export function* userWatchers() {
  yield* takeEvery(userActions.syncUser, syncUserSaga);
  // Every route change asks for the poll, one is enough.
  yield* takeLeading(userActions.startPollSyncUser, pollUserSync);
  yield* takeLatest(sessionActions.sessionLoginSuccess, fetchFeatureFlagsSaga);
}
