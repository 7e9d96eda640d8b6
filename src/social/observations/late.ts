/*
 * Supplies the working parts of the feature: its reducer, its watcher and its three routes. Each
 * route ties an address to a lazily loaded screen and to effects that put fetch actions; the
 * replies reach the slice through the reducer, and titles, parents and details are read back from
 * there. Importing the module also registers a look-up in `recordsOf`.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { toCourseOf } from '@/courseware/courses/origin';
import { recordsOf } from '@/courseware/lessons/activities';
import { closureOf } from '@/courseware/lockedDialog/closures';
import { titled } from '@/session/routeParts';
import { markAsOpened } from '../activities/workflows';
import { observationActions } from './actions';
import { observationsReducer } from './reducer';
import { observationSelectors } from './selectors';
import { emptyObservation } from './state';
import { loadObservation, observationWatchers } from './workflows';

// Only the selected observation is found here. One that is merely in the results list gives
// undefined, unlike in `getObservation`.
recordsOf.Observation = (id, { courseware }) => {
  const { selectedObservation } = courseware.observations;
  return selectedObservation.id === id ? selectedObservation : undefined;
};

export const reducers = { courseware: { observations: observationsReducer } };

export const watchers = [observationWatchers];

/**
 * Repeats the stored search from page 1. As the search is unchanged, the reducer keeps the items
 * already listed while the request runs.
 */
function* fetchResults() {
  const { searchTerm, filters } = yield* select(observationSelectors.getResultsSearch);
  yield* put(observationActions.fetchAllObservationSubmissions({ page: 1, searchTerm }, filters));
}

export const routes = [
  route('observation', {
    component: lazyWithRetry(() => import('./Observation'), 'Observation'),
    stackIndex: 3,
    locked: true,
    splitViewLayout: {
      main: {
        toolbarBehaviour: 'transparent',
        // Undefined until the observation is in the store, either selected or among the results.
        getTitle: (state, { id }) => observationSelectors.getObservation(id)(state)?.name,
      },
      parents: ['course'],
      detailPlaceholder: lazyWithRetry(() => import('./ObservationDetailPlaceholder'), 'ObservationDetailPlaceholder'),
    },
    entered: ({ id }) => did.didNavigateToObservation(id),
    load: loadObservation,
    loaded: markAsOpened('Observation'),
    // Repeats only the request, without the access step that `loadObservation` adds after it.
    renew: ({ id }) => put(observationActions.fetchObservation(id)),
    parent: toCourseOf((id, state) => observationSelectors.getObservation(id)(state)),
    searchItemType: 'Observation',
    // Picks what stands beside the observation in a split view: the feedback on its first
    // submission. A closed activity, or one without submissions, names no detail.
    detail({ id }, state) {
      const isClosed = closureOf.activity(id, 'Observation')(state);
      const submissionId = isClosed ? undefined : observationSelectors.getSubmissionIdforObservation(id)(state);
      return submissionId
        ? { routeName: 'observationFeedback', params: { observationId: id, submissionId } }
        : undefined;
    },
  }),
  route('observationFeedback', {
    component: lazyWithRetry(() => import('./ObservationFeedback'), 'ObservationFeedback'),
    stackIndex: 4,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'fixed', getTitle: () => __l10n.t('observations.feedback.title') },
      parents: ['observation'],
    },
    entered: ({ observationId }) => did.didNavigateToObservationFeedback(observationId),
    // Coming from the observation itself, it is already selected and no request is needed. When
    // the address is opened directly, another id is selected and the fetch goes out.
    *load({ observationId }) {
      const { selectedObservation } = yield* select(({ courseware }) => courseware.observations);
      if (selectedObservation.id !== observationId) yield* put(observationActions.fetchObservation(observationId));
    },
    renew: ({ observationId }) => put(observationActions.fetchObservation(observationId)),
  }),
  route('observationResults', {
    component: lazyWithRetry(() => import('./ObservationResults'), 'ObservationResults'),
    stackIndex: 1,
    viewLayout: titled('observations.resultsTitle'),
    // The search has to be forgotten before `load` reads it, or the old term and filters would be
    // sent again.
    *opened() {
      // Back from a result, learners go on with their search.
      if (!__router.getHistory().isReturn) yield* put(observationActions.forgetResultsSearch());
    },
    // With the selection emptied, a result opened from the list gets its observation fetched anew
    // by the feedback route.
    *load() {
      yield* fetchResults();
      yield* put(observationActions.setSelectedObservation(emptyObservation));
    },
    renew: fetchResults,
  }),
] as const;
