import { failureCreator, outcomeCreator } from '@/core/requests/outcomes';
import { actionCreator } from '@/core/store/actions';
import type { CourseCollection, LibrarySortOption } from './state';

export enum CollectionActionType {
  APPLY_LIBRARY_SORT = 'APPLY_LIBRARY_SORT',
  FETCH_COLLECTIONS = 'FETCH_COLLECTIONS',
  FETCH_COLLECTIONS_SUCCESS = 'FETCH_COLLECTIONS_SUCCESS',
  FETCH_COLLECTIONS_FAILURE = 'FETCH_COLLECTIONS_FAILURE',
}

/** A page of all collections, or the named ones. */
export type CollectionsQuery = { page?: number; pageSize?: number; ids?: string[] };

export type CollectionsReply = { items: CourseCollection[]; totalCount: number; totalCourses: number };

export const collectionActions = {
  applyLibrarySort: actionCreator(CollectionActionType.APPLY_LIBRARY_SORT, (option: LibrarySortOption) => option),
  fetchCollections: actionCreator(CollectionActionType.FETCH_COLLECTIONS, (options: CollectionsQuery) => ({
    options,
  })),
  fetchCollectionsSuccess: outcomeCreator(
    CollectionActionType.FETCH_COLLECTIONS_SUCCESS,
    ({ page }: CollectionsQuery, reply: CollectionsReply) => ({ page, ...reply }),
  ),
  fetchCollectionsFailure: failureCreator(CollectionActionType.FETCH_COLLECTIONS_FAILURE),
};
