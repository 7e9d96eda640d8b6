/*
 * Runs what follows from search actions: filtering the catalogue, opening what was selected and
 * forgetting it later. Typed terms and a newly arrived catalogue both end in filterItems, whose
 * results are read back from the search state. A selection is turned into a route, its data is
 * requested for a short while, and then the router is called.
 */
import { Monitoring } from '@/core/monitoring/monitoring';
import { waitForOutcome } from '@/core/requests/loads';
import { navigationActions } from '@/core/router/actions';
import { whileShown } from '@/core/router/leaving';
import type { RouteMatch, RouteName, RouteParams } from '@/core/router/routes';
import { delay, put, select, takeEvery, takeLatest } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { lookBriefly } from '@/courseware/courses/workflows';
import { lessonActions } from '@/courseware/lessons/actions';
import { findCourseId } from '@/courseware/lessons/activities';
import type { ActivityType } from '@/courseware/lessons/state';
import { searchActions } from '@/courseware/search/actions';
import type { SearchCatalogItem, SearchItemType } from '@/courseware/search/state';

/** How long nobody types before the search begins. */
const PAUSE = 750;

function* filterItemsWorkflow({ payload: { searchTerm } }: ReturnType<typeof searchActions.setSearchTerm>) {
  // Each new term cancels the workflow of the one before through takeLatest, so only a term left
  // alone for 750 ms gets past this line.
  yield* delay(PAUSE);
  yield* put(searchActions.filterItems(searchTerm));
}

/** The learner may have typed a term before the catalogue arrived: then it is searched now. */
function* filterNewCatalogWorkflow() {
  // Results already found, or a filtering under way, are left alone. A term that found nothing is
  // tried again on the new catalogue.
  const { searchTerm, isFilteringCatalog, filteredItems } = yield* select(({ search }) => search);
  if (searchTerm && !isFilteringCatalog && !filteredItems.length) yield* put(searchActions.filterItems(searchTerm));
}

/**
 * Briefcase documents are left out because their route needs two ids; findRoute builds it. The
 * Record type demands an entry for every other type.
 */
const routes: Record<Exclude<SearchItemType, 'BriefcaseDocument'>, RouteName> = {
  Course: 'course',
  CourseCollection: 'courseCollection',
  Lesson: 'lesson',
  Conference: 'conference',
  Discussion: 'discussion',
  Assignment: 'assignment',
  Observation: 'observation',
  Playlist: 'playlist',
};

function findRoute({ id, type, metadata }: SearchCatalogItem): RouteMatch | undefined {
  if (type === 'BriefcaseDocument') {
    const courseId = metadata?.courseId;
    if (typeof courseId === 'string' && courseId) {
      return { routeName: 'briefcaseDocument', params: { id: courseId, documentId: id } };
    }
    Monitoring.captureEvent('Searched for a briefcase document without course id in metadata', 'warning', {});
    return undefined;
  }
  // Looks at own keys only, so that a type such as "toString" is not taken for a route by way of
  // the prototype.
  if (Object.hasOwn(routes, type)) return { routeName: routes[type], params: { id } } as RouteMatch;
  console.error(`unknown type of search entity${type}`);
  return undefined;
}

/** Loads what the screen of the found item shows, so that it opens without waiting. */
function* fetchAhead({ type, params }: { type: SearchItemType; params: RouteParams }) {
  // For a briefcase document this is the id of its course, as findRoute puts it there.
  const { id = '' } = params as Record<string, string>;
  if (type === 'Lesson') yield* waitForOutcome(lessonActions.fetchLessonWithProgress(id, false));
  if (type === 'BriefcaseDocument') yield* waitForOutcome(courseActions.fetchSyncCourse(id, false));
}

/** The screen opens in any case, and says itself what is missing. */
function* selectSearchItemWorkflow({ payload: { item } }: ReturnType<typeof searchActions.selectSearchItem>) {
  // Comes before the route is looked up, so the title is kept among the recent terms even if
  // nothing can be opened.
  yield* put(searchActions.addRecentSearchTerm(item.title));
  const match = findRoute(item);
  if (!match) return;
  const hasLooked = yield* whileShown(lookBriefly(fetchAhead({ type: item.type, params: match.params })));
  if (hasLooked) __router.navigate(match.routeName, match.params);
}

/**
 * Types without an entry, such as playlists and briefcase documents, have their course read from
 * the metadata instead.
 */
const activityTypes: Partial<Record<SearchItemType, ActivityType>> = {
  Lesson: 'Lesson',
  Conference: 'Conference',
  Discussion: 'Discussion',
  Assignment: 'Assessment',
  Observation: 'Observation',
};

/** What was found stands beside its own course until the learner goes on to another. */
function* forgetFoundItemWorkflow({ payload }: ReturnType<typeof navigationActions.didNavigateToCourse>) {
  const state = yield* select();
  const item = state.search.lastSearchItemSelected;
  if (!item) return;
  const type = activityTypes[item.type];
  const courseId = type ? findCourseId(item.id, type, state) : item.metadata?.courseId;
  // An item whose course is unknown stays. One found in course "a" survives opening "a" and is
  // forgotten on opening "b".
  if (courseId && courseId !== payload.courseId) yield* put(searchActions.forgetFoundItem());
}

/**
 * With takeLatest a second selection cancels the first while it still loads, so only the last one
 * navigates.
 */
export function* searchWatchers() {
  yield* takeLatest(searchActions.fetchSearchCatalogSuccess, filterNewCatalogWorkflow);
  yield* takeLatest(searchActions.setSearchTerm, filterItemsWorkflow);
  yield* takeLatest(searchActions.selectSearchItem, selectSearchItemWorkflow);
  yield* takeEvery(navigationActions.didNavigateToCourse, forgetFoundItemWorkflow);
}
