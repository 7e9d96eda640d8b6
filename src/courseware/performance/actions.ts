/*
 * Defines how the learner's performance is loaded page by page. Page and size come from the store
 * rather than from the caller, and each reply passes through `withUncountedPerformance`, with the
 * time of asking, before it reaches the reducer.
 */
import { endpoints } from '@/core/requests/endpoints';
import { asList, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import { withUncountedPerformance } from '../uncountedWork';
import type { CoursePerformance } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    userPerformance: { items: CoursePerformance[]; totalCount: number };
  }
}

/**
 * To start from the first page, `resetCurrentPage` has to come before the fetch.
 */
export const userPerformanceActions = {
  /** The next page. */
  ...load(
    'fetchUserPerformance',
    'FETCH_USER_PERFORMANCE',
    () => ({}),
    (_askedFor, { performance: { currentPage: page, pageSize } }) => ({
      uri: endpoints.userPerformance(),
      onlyNewest: true,
      data: { page, pageSize },
    }),
    (reply, _askedFor, askedAt) => ({ ...reply, items: withUncountedPerformance(asList(reply.items), askedAt) }),
  ),
  resetCurrentPage: actionCreator('RESET_CURRENT_PAGE'),
};
