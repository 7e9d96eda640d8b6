import { carryOut, hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { call, delay, takeLatest } from '@/core/store/effects';
import { loadActivityAccess } from '@/courseware/lessons/workflows';
import { observationActions } from './actions';

/** In milliseconds. A search begins when the learner has stopped typing for so long. */
const PAUSE = 750;

export function* loadObservation({ id }: { id: string }) {
  const outcome = yield* waitForOutcome(observationActions.fetchObservation(id));
  return hasSucceeded(outcome) && (yield* loadActivityAccess(id, 'Observation'));
}

function* fetchAllObservationsWorkflow(action: ReturnType<typeof observationActions.fetchAllObservationSubmissions>) {
  if (action.payload.options.searchTerm !== '') yield* delay(PAUSE);
  yield* call(carryOut, action);
}

export function* observationWatchers() {
  // A newer search also ends the request of the one before, whose reply could come last.
  yield* takeLatest(observationActions.fetchAllObservationSubmissions, fetchAllObservationsWorkflow);
}
