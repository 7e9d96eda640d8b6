import { delay, put, select, takeEvery, takeLatest, takeLeading } from 'typed-redux-saga';
import { fetchFeatureFlagsSaga } from '@/core/featureFlags/workflows';
import { getAuthed } from '@/core/requests/actions';
import { endpoints } from '@/core/requests/endpoints';
import { SessionActionType } from '../login/actions';
import { UserActionType, userActions } from './actions';
import { userSelectors } from './selectors';

const POLL_INTERVAL = 60_000;

export function* syncUserSaga() {
  yield* put(
    getAuthed({
      uri: endpoints.userSync(),
      successAction: userActions.syncUserSuccess,
      failureAction: userActions.syncUserFailure,
    }),
  );
}

/** Goes on for as long as the app runs; while nobody is signed in, it asks for nothing. */
export function* pollUserSync() {
  for (;;) {
    if (yield* select(userSelectors.getToken)) yield* put(userActions.syncUser());
    yield* delay(POLL_INTERVAL);
  }
}

export function* userWatchers() {
  yield* takeEvery(UserActionType.FETCH_SYNC_USER, syncUserSaga);
  // Every route change asks for the poll, one is enough.
  yield* takeLeading(UserActionType.START_POLL_USER_SYNC, pollUserSync);
  yield* takeLatest(SessionActionType.SESSION_LOGIN_SUCCESS, fetchFeatureFlagsSaga);
}
