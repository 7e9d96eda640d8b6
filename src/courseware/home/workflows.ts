import { configActions } from '@/core/config/actions';
import { waitForOutcome } from '@/core/requests/loads';
import { all, put, select, take, takeLatest } from '@/core/store/effects';
import { userSelectors } from '@/session/user/selectors';
import { collectionActions } from '../collections/actions';
import { playlistActions } from '../playlists/actions';
import { playlistSelectors } from '../playlists/selectors';
import { homeActions } from './actions';
import { homeSelectors } from './selectors';
import { UpNextBuilder } from './UpNextBuilder';

function* fetchCollections() {
  yield* put(collectionActions.fetchCollectionsWithProgress({ page: 1, pageSize: 999 }));
  yield* take(collectionActions.fetchCollectionsWithProgressCompleted);
}

function* fetchPlaylists() {
  yield* put(playlistActions.fetchPlaylists());
  yield* take(playlistActions.fetchPlaylistsCompleted);
}

export function* prepareUpNextWorkflow() {
  yield* all([waitForOutcome(homeActions.fetchUpNextCriteriaOrder()), fetchCollections(), fetchPlaylists()]);

  const state = yield* select();
  if (!userSelectors.shouldShowUpNextSection(state.user)) {
    yield* put(homeActions.completeUpNext([]));
    return;
  }
  const courses = homeSelectors.getAllIncompleteCourseSummaries(state);
  const builder = new UpNextBuilder(
    playlistSelectors.getIncompletePlaylists(state),
    courses,
    homeSelectors.getCriteriaOrder(state),
    homeSelectors.getCoursesAvailability(courses)(state),
  );
  yield* put(homeActions.completeUpNext(builder.apply()));
}

/** Without a connection other lists are there than with one. */
export function* upNextOnlineChangeWorkflow({ payload }: ReturnType<typeof configActions.setOnline>) {
  if (payload.online === payload.wasOnline || !(yield* select(userSelectors.getToken))) return;
  yield* put(homeActions.prepareUpNext());
}

export function* homeWatchers() {
  yield* takeLatest(homeActions.prepareUpNext, prepareUpNextWorkflow);
  yield* takeLatest(configActions.setOnline, upNextOnlineChangeWorkflow);
}
