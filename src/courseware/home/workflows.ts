/*
 * Prepares the list of what comes next. Three loads run side by side; then the workflow takes one
 * snapshot of the store, lets `UpNextBuilder` order the courses and puts the result as
 * `completeUpNext`. It runs on request, and again for a signed-in learner when the connection
 * changes.
 */
import { configActions } from '@/core/config/actions';
import { waitForOutcome } from '@/core/requests/loads';
import { all, call, delay, put, race, select, takeLatest } from '@/core/store/effects';
import { userSelectors } from '@/session/user/selectors';
import { collectionActions } from '../collections/actions';
import { fetchPlaylists } from '../courses/workflows';
import { playlistSelectors } from '../playlists/selectors';
import { homeActions } from './actions';
import { homeSelectors } from './selectors';
import { UpNextBuilder } from './UpNextBuilder';

/** Home waits no longer than this, in milliseconds, to learn what comes first: until then the last order holds. */
const ORDER_TIME = 3000;

function* fetchOrder() {
  // The result of the race is not used: an order that came in time is read from the store
  // afterwards.
  yield* race({ answer: call(waitForOutcome, homeActions.fetchUpNextCriteriaOrder()), isLate: delay(ORDER_TIME) });
}

function* prepareUpNextWorkflow() {
  yield* all([
    fetchOrder(),
    waitForOutcome(collectionActions.fetchCollectionsWithProgress({ page: 1, pageSize: 999 })),
    fetchPlaylists(),
  ]);

  // Selected only now, so that it holds what the loads brought. An earlier snapshot would order
  // the old lists.
  const state = yield* select();
  if (!userSelectors.shouldShowUpNextSection(state.user)) {
    // The end is announced even without the section, which also clears a former list.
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
function* prepareFromOtherLists() {
  if (yield* select(userSelectors.getToken)) yield* put(homeActions.prepareUpNext());
}

function* lineReturnWorkflow({ payload }: ReturnType<typeof configActions.setOnline>) {
  // Only the step from offline to online counts, not a repeated report of being online.
  if (payload.online && !payload.wasOnline) yield* prepareFromOtherLists();
}

export function* homeWatchers() {
  // A new request cancels a run that is still waiting, so that its list can't arrive after the
  // newer one.
  yield* takeLatest(homeActions.prepareUpNext, prepareUpNextWorkflow);
  yield* takeLatest(configActions.setOnline, lineReturnWorkflow);
  yield* takeLatest(configActions.setCutOff, prepareFromOtherLists);
}
