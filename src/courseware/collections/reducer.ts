/*
 * Holds the collections by id, next to the ids that the pages of the whole list have named so far.
 * Each reply is merged into `items` at once, but only a complete list takes away what it did not
 * name. The plain load and the load with progress share one error code and one failed id, from
 * which the selectors tell whose failure it is.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { contentLibraryActions } from '../contentLibrary/actions';
import { failureCode } from '../failures';
import { collectionActions } from './actions';
import { initialCollectionsState } from './state';

export const collectionsReducer = createReducer(initialCollectionsState, (on) => {
  on.addCase(collectionActions.fetchCollections, (state) => {
    state.fetchCollectionsLoading = true;
    state.fetchCollectionsError = '';
    state.fetchCollectionsErrorCode = undefined;
  });
  on.addCase(collectionActions.fetchCollectionsSuccess, (state, { payload, askedFor }) => {
    state.fetchCollectionsLoading = false;
    for (const collection of payload.items) state.items[collection.id] = collection;
    // For a collection that no longer exists the back end sends an empty list, not an error.
    if (!payload.items.length && askedFor.options.ids) {
      state.fetchCollectionsErrorCode = ServerErrorCode.NotSpecified;
      [state.failedCollectionId] = askedFor.options.ids;
    }
    // A reply for single collections counts only those.
    if (payload.page === undefined) return;
    // Page 1 starts the list anew and later pages add to it, so a load of the whole list has to
    // begin with page 1.
    const before = payload.page === 1 ? [] : state.listedIds;
    state.listedIds = [...before, ...payload.items.map(({ id }) => id)];
    // The whole list tells, too, what the learner no longer has.
    if (state.listedIds.length >= payload.totalCount) {
      // With 3 ids listed and a `totalCount` of 3, an older item that is not among them is
      // dropped. An empty first page with a total of 0 empties `items`.
      const { items, listedIds } = state;
      state.items = Object.fromEntries(listedIds.flatMap((id) => (items[id] ? [[id, items[id]]] : [])));
    }
    state.currentPage = payload.page;
    state.totalCount = payload.totalCount;
    state.totalCourses = payload.totalCourses;
  });
  on.addCase(collectionActions.fetchCollectionsFailure, (state, { payload, askedFor }) => {
    state.fetchCollectionsLoading = false;
    state.fetchCollectionsError = describeFailure(payload).message;
    state.fetchCollectionsErrorCode = failureCode(payload);
    state.failedCollectionId = askedFor.options.ids?.[0];
  });
  // Counts as a failed load: without the learner's progress every course would look open.
  on.addCase(collectionActions.fetchCollectionsWithProgressFailure, (state, { askedFor }) => {
    // `??=` keeps the code that a failed collections request has set, and fills one in where only
    // the progress failed.
    state.fetchCollectionsErrorCode ??= ServerErrorCode.NullResponse;
    state.failedCollectionId = askedFor.ids?.[0];
  });
  on.addCase(contentLibraryActions.removeCoursesFromLibrarySuccess, (state, { askedFor: { courseIds } }) => {
    for (const { id, courses } of Object.values(state.items)) {
      // A collection goes when all its courses are among the removed ones; if one is left, it
      // stays.
      if (courses.every(({ courseId }) => courseIds.includes(courseId))) delete state.items[id];
    }
  });
  on.addCase(collectionActions.applyLibrarySort, (state, { payload }) => {
    state.librarySortOption = payload;
  });
});
