/*
 * Defines the actions that load collections and set the library's order. `fetchCollections` is a
 * single request; `fetchCollectionsWithProgress` has no request of its own, and the workflow
 * carries it out through other loads.
 */
import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { CourseCollection, LibrarySortOption } from './state';

/** A page of all collections, or the named ones. */
export type CollectionsQuery = { page?: number; pageSize?: number; ids?: string[] };

type CollectionsReply = { items: CourseCollection[]; totalCount: number; totalCourses: number };

declare module '@/core/requests/endpoints' {
  interface Replies {
    collections: CollectionsReply;
  }
}

/**
 * `page` is undefined in a load by ids, by which the reducer tells single collections from a page
 * of the whole list. The options can replace the page size of 25, but not `includeDrafts`, which
 * is spread after them.
 */
export const collectionActions = {
  applyLibrarySort: actionCreator('APPLY_LIBRARY_SORT', (option: LibrarySortOption) => option),
  ...load(
    'fetchCollections',
    'FETCH_COLLECTIONS',
    (options: CollectionsQuery) => ({ options }),
    ({ options }) => ({ uri: endpoints.collections(), data: { pageSize: 25, ...options, includeDrafts: false } }),
    (reply, { options: { page } }) => ({ page, ...reply }),
  ),
  /** With the learner's progress in their courses. Whatever becomes of it, it ends with `…Completed`. */
  ...load(
    'fetchCollectionsWithProgress',
    'FETCH_COLLECTIONS_WITH_PROGRESS',
    (options: CollectionsQuery) => options,
    inSteps<undefined>(),
  ),
  fetchCollectionsWithProgressCompleted: actionCreator('FETCH_COLLECTIONS_WITH_PROGRESS_COMPLETED'),
};
