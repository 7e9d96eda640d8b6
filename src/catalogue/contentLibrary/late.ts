/*
 * Holds the part of the content library that can load later: reducers, watchers and the route
 * records. A route fetches its component on demand, and its load looks into the store before it
 * asks for data. What is fetched goes through the store, where the titles are read too. The stack
 * index rises from the library over a section to a course, and parent leads back up the same way.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { authorProfileActions } from '@/courseware/authorProfiles/actions';
import { authorProfileReducer } from '@/courseware/authorProfiles/reducer';
import { authorProfileWatchers } from '@/courseware/authorProfiles/workflows';
import { contentLibraryActions } from '@/courseware/contentLibrary/actions';
import { contentLibraryReducer } from '@/courseware/contentLibrary/reducer';
import { contentLibraryLookup } from '@/courseware/contentLibrary/selectors';
import { contentLibraryWatchers } from '@/courseware/contentLibrary/workflows';
import { titled } from '@/session/routeParts';

/**
 * The keys have to match the slices in feature.ts, which give the state that these reducers start
 * from.
 */
export const reducers = { contentLibrary: contentLibraryReducer, authorProfile: authorProfileReducer };

export const watchers = [contentLibraryWatchers, authorProfileWatchers];

export const routes = [
  route('contentLibrary', {
    component: lazyWithRetry(() => import('./ContentLibrary'), 'ContentLibrary'),
    stackIndex: 1,
    locked: true,
    viewLayout: titled('content-library.title'),
    *load() {
      // Sections that are already in the store stay as they are, so coming back to the library
      // asks for nothing here.
      if (!(yield* select(contentLibraryLookup.hasSections))) yield* put(contentLibraryActions.fetchSections(1));
    },
    parent: () => ({ routeName: 'home', params: {} }),
  }),
  route('contentLibrarySection', {
    component: lazyWithRetry(() => import('./ContentLibrarySection'), 'ContentLibrarySection'),
    stackIndex: 2,
    locked: true,
    viewLayout: {
      getTitle: (state, _isSubtle, params) =>
        contentLibraryLookup.getSection((params as { sectionId: string }).sectionId)(state).name,
    },
    entered: ({ sectionId }) => did.didNavigateToContentLibrarySection(sectionId),
    *load({ sectionId }) {
      const section = yield* select(contentLibraryLookup.findSection(sectionId));
      // A section that the store already holds isn't fetched again.
      if (!section) yield* put(contentLibraryActions.fetchSection(sectionId, 1));
    },
    parent: () => ({ routeName: 'contentLibrary', params: {} }),
  }),
  route('contentLibraryCourse', {
    component: lazyWithRetry(() => import('./course/ContentLibraryCourse'), 'ContentLibraryCourse'),
    stackIndex: 3,
    locked: true,
    transitionEffect: 'fromBelow',
    viewLayout: {
      // Gives undefined as long as the course isn't in the store, for instance when its address is
      // opened directly.
      getTitle: (state, _isSubtle, params) =>
        contentLibraryLookup.findCourse((params as { courseId: string }).courseId)(state)?.title,
    },
    entered: ({ courseId }) => did.didNavigateToContentLibraryCourse(courseId),
    *load({ courseId }) {
      const course = yield* select(contentLibraryLookup.findCourse(courseId));
      // One action goes out in either case. With the course at hand, its author's profile is
      // requested; without it, the course itself, because applicationProfileId is only known from
      // the course.
      yield* put(
        course
          ? authorProfileActions.fetchAuthorProfiles([course.applicationProfileId])
          : contentLibraryActions.fetchCourseItem(courseId),
      );
    },
    /** The section that the learner came from, if the address names one. */
    parent: ({ query: { sectionId } = {} }) =>
      sectionId
        ? { routeName: 'contentLibrarySection', params: { sectionId } }
        : { routeName: 'contentLibrary', params: {} },
  }),
] as const;
