/*
 * Keeps what has been loaded of the content library: sections with their courses, search results,
 * one course in detail, and the state of the requests. Answers arrive page by page and are joined
 * to the stored items by withPage, with the page size taken from the original request in askedFor.
 * Cases store the data; the matchers after them set the shared loading and error fields for the
 * three fetches, so a successful fetch passes through both.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure, type KsErrorResponse } from '@/core/requests/errors';
import { followLoads } from '@/core/requests/loads';
import { withPage } from '@/core/requests/pages';
import type { Action } from '@/core/store/actions';
import { contentLibraryActions } from './actions';
import { initialContentLibraryState } from './state';

/** They share a status. A search has its own: whether it finds anything is nothing to the page below it. */
const fetches = [
  contentLibraryActions.fetchSections,
  contentLibraryActions.fetchSection,
  contentLibraryActions.fetchCourseItem,
];

/**
 * With the suffix '' it matches the request itself, whose type is the bare one; the other two
 * match its outcomes.
 */
const isFetch =
  (suffix: '' | '_SUCCESS' | '_FAILURE') =>
  (action: Action): action is Action<string, KsErrorResponse | undefined> =>
    fetches.some(({ type }) => action.type === type + suffix);

export const contentLibraryReducer = createReducer(initialContentLibraryState, (on) => {
  on.addCase(contentLibraryActions.fetchSectionsSuccess, (state, { payload: { page, response }, askedFor }) => {
    state.sections = {
      items: withPage(state.sections.items, page, askedFor.pageSize, response),
      totalCount: response.totalCount,
    };
  });
  on.addCase(contentLibraryActions.fetchSectionSuccess, (state, { payload, askedFor }) => {
    const { sectionId, coursesPage, response } = payload;
    // Undefined if the section was opened before the list of sections brought it; its courses then
    // start from an empty list.
    const section = state.sections.items.find(({ id }) => id === sectionId);
    const courses = {
      items: withPage(section?.courses.items ?? [], coursesPage, askedFor.coursesPageSize, response.courses),
      totalCount: response.courses.totalCount,
    };
    // The joined courses come last, so that they replace the single page in the response. Without
    // that, loading page 2 would drop page 1. A section pushed here doesn't raise
    // sections.totalCount, which only fetchSectionsSuccess sets.
    if (section) Object.assign(section, response, { courses });
    else state.sections.items.push({ ...response, id: sectionId, courses });
  });
  on.addCase(contentLibraryActions.setSearch, (state, { payload }) => {
    state.searchTerm = payload.searchTerm;
  });
  // Only the error goes; the earlier results stay until the success case replaces them.
  on.addCase(contentLibraryActions.fetchCourses, (state) => {
    state.courseSearchResults.error = '';
  });
  on.addCase(contentLibraryActions.fetchCoursesSuccess, (state, { payload: { page, response }, askedFor }) => {
    const { searchTerm = '', pageSize } = askedFor;
    // The learner has typed on: another answer is on its way.
    if (searchTerm !== state.searchTerm) return;
    const { items } = state.courseSearchResults;
    state.courseSearchResults = {
      items: withPage(items, page, pageSize, response),
      totalCount: response.totalCount,
      searchTerm,
      error: '',
    };
  });
  on.addCase(contentLibraryActions.fetchCoursesFailure, (state, { payload, askedFor }) => {
    // A failure for a term that the learner has since changed is ignored, as a late success is.
    if (askedFor.searchTerm === state.searchTerm) state.courseSearchResults.error = describeFailure(payload).message;
  });
  on.addCase(contentLibraryActions.fetchCourseItemSuccess, (state, { payload }) => {
    state.courseItem = payload;
  });

  // Matchers have to follow every addCase, as Redux Toolkit demands, and they run after the case
  // that handles the same action.
  on.addMatcher(isFetch(''), (state) => {
    Object.assign(state, { loading: true, error: '' });
  });
  on.addMatcher(isFetch('_SUCCESS'), (state) => {
    Object.assign(state, { loading: false, error: '' });
  });
  on.addMatcher(isFetch('_FAILURE'), (state, { payload }) => {
    Object.assign(state, { loading: false, error: describeFailure(payload).message });
  });
  followLoads(on, { addingCourses: contentLibraryActions.addCoursesToLibrary });
});
