/*
 * Describes the observation records and the slice of the store that holds them, with its starting
 * value. The reducer starts from that value and takes parts of it again to reset a search. Merging
 * the slice into `CoursewareState` lets selectors read it with its type.
 */
import { begun, type Reading } from '@/core/requests/pages';
import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';
import type { PlanningWindow, Prerequisite } from '@/courseware/records';

/**
 * Replies are stored without converting the status, so these strings have to equal what the back
 * end sends.
 */
export enum ObservationStatus {
  InProgress = 'InProgress',
  Passed = 'Passed',
  Failed = 'Failed',
  Unattempted = 'Unattempted',
}

/**
 * Dates stay strings here and become `Date` objects only when a card shows them.
 */
export type ObservationSubmission = {
  id: string;
  status: ObservationStatus;
  createdByName: string;
  completedByName?: string;
  dateCreated: string;
  dateCompleted?: string;
  feedback?: string;
  resultsUrl?: string;
};

/** A practical assessment: an assessor watches the learner and records the result. */
export type Observation = {
  id: string;
  courseId: string;
  courseVersionNumber: number;
  name: string;
  description: string;
  courseTitle: string;
  /** Where assessors record it, when that is not the organisation's usual address. */
  observationBaseUrl?: string | null;
  /**
   * Either part may be missing; the card header prefers the picture to the colour.
   */
  styleConfiguration?: { colors?: { background?: string; text?: string }; background?: string };
  /**
   * Replies pass through `toObservation`, which puts an empty list in place of null. The first
   * entry is the one a split view opens.
   */
  submissions: ObservationSubmission[];
  prerequisitesWithTitle: Prerequisite[];
  planning?: PlanningWindow;
};

/** Stands for nothing selected. */
export const emptyObservation: Observation = {
  id: '',
  courseId: '',
  courseVersionNumber: 1,
  name: '',
  description: '',
  courseTitle: '',
  submissions: [],
  prerequisitesWithTitle: [],
  planning: {},
};

/** Which results the learner wants to see. */
export type ObservationFilters = { passed: boolean; tryAgain: boolean };

/**
 * Both are on, so a first search leaves out neither passed nor failed results.
 */
export const defaultObservationFilters: ObservationFilters = { passed: true, tryAgain: true };

export type ObservationsState = {
  selectedObservation: Observation;
  /**
   * Has a meaning only together with `failedObservationId`.
   */
  fetchingObservationErrorCode?: string;
  /** Which observation that was. */
  failedObservationId?: string;
  /** The results that `resultsSearch` has found. */
  completedObservationsList: { items: Observation[]; reading: Reading };
  /**
   * Set when a search is asked for, before its reply, and read again when the learner returns to
   * the results.
   */
  resultsSearch: { searchTerm: string; filters: ObservationFilters };
} & RequestStatus<'fetchingObservation' | 'fetchingAllObservationSubmissions'>;

/**
 * `idleRequests` adds the loading and error fields for the two requests it names.
 */
export const initialObservationsState: ObservationsState = {
  selectedObservation: emptyObservation,
  completedObservationsList: { items: [], reading: begun },
  resultsSearch: { searchTerm: '', filters: defaultObservationFilters },
  ...idleRequests('fetchingObservation', 'fetchingAllObservationSubmissions'),
};

declare module '@/courseware/state' {
  interface CoursewareState {
    observations: ObservationsState;
  }
}
