/*
 * Defines the actions that fetch one observation, search the results and change the selection.
 * Each `load` call joins a payload creator, a request built from that payload, and a function that
 * tidies the reply before the reducer stores it. The workflows decide when the requests for
 * results are carried out.
 */
import { endpoints } from '@/core/requests/endpoints';
import { asList, existing, inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { Observation, ObservationFilters } from './state';

type ResultsBody = {
  page: number;
  pageSize: number;
  searchTerm?: string;
  includePassedObservations: boolean;
  includeFailedObservations: boolean;
};

/**
 * Merges into the shared interface, so the reply functions below get their types from the endpoint
 * names.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    observationItem: Observation;
    observationResults: { items: Observation[]; totalCount: number };
  }
}

/**
 * The reducer reads pages with this number too, so the size that is asked for has to agree with
 * it.
 */
export const RESULTS_PER_PAGE = 10;

/** The back end may send null for a list that has nothing in it, and for what is gone. */
const toObservation = (observation: Observation): Observation => ({
  ...observation,
  submissions: asList(observation.submissions),
  prerequisitesWithTitle: observation.prerequisitesWithTitle ?? [],
});

/**
 * A `pageSize` that is missing or 0 becomes `RESULTS_PER_PAGE`. The results route asks for page 1
 * first.
 */
type Options = { page: number; pageSize?: number; searchTerm?: string };

/**
 * The filter `tryAgain` goes out as `includeFailedObservations`: learners see a failed attempt as
 * one to try again.
 */
export const observationActions = {
  ...load(
    'fetchObservation',
    'FETCH_OBSERVATION',
    (observationId: string) => ({ observationId }),
    ({ observationId }) => ({ uri: endpoints.observationItem(observationId), onlyNewest: true }),
    (observation) => toObservation(existing(observation)),
  ),
  /** Waits for a pause in typing before it sends its request. */
  ...load(
    'fetchAllObservationSubmissions',
    'FETCH_ALL_OBSERVATIONS',
    (options: Options, observationFilters: ObservationFilters) => ({ options, observationFilters }),
    inSteps(({ options: { page, pageSize, searchTerm }, observationFilters: { passed, tryAgain } }) => ({
      method: 'POST',
      uri: endpoints.observationResults(),
      data: {
        page,
        pageSize: pageSize || RESULTS_PER_PAGE,
        searchTerm,
        includePassedObservations: passed,
        includeFailedObservations: tryAgain,
      } satisfies ResultsBody,
    })),
    ({ items, totalCount }) => ({ items: (items ?? []).map(toObservation), totalCount: totalCount ?? 0 }),
  ),
  forgetResultsSearch: actionCreator('FORGET_OBSERVATION_RESULTS_SEARCH'),
  setSelectedObservation: actionCreator('SET_SELECTED_OBSERVATION', (observation: Observation) => ({ observation })),
};
