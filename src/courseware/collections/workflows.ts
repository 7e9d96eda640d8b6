/*
 * Loads collections together with the learner's progress in them. The collections come first,
 * since their courses and prerequisites decide what progress to ask for; once that has come, the
 * listed courses are unlocked. The first load that fails ends the run, and its payload goes into
 * the failure action.
 */
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { put, takeEvery } from '@/core/store/effects';
import { courseActions } from '../courses/actions';
import { courseSelectors } from '../courses/selectors';
import { unlockListedCourses } from '../courses/workflows';
import { type CollectionsQuery, collectionActions } from './actions';
import type { CourseCollection } from './state';

const coursesOf = (collections: CourseCollection[]) => collections.flatMap(({ courses }) => courses);

/** What progress is asked for: each course once. */
export const collectionHelpers = {
  getCollectionsCourseIds: (collections: CourseCollection[]) => [
    ...new Set(coursesOf(collections).map(({ courseId }) => courseId)),
  ],
  // Prerequisites may lie outside the loaded collections, so their ids are gathered separately and
  // merged with the course ids before the request.
  getCollectionsPrerequisitesIds: (collections: CourseCollection[]) => [
    ...new Set(coursesOf(collections).flatMap(courseSelectors.getPrerequisitesIds)),
  ],
};

type FetchWithProgress = ReturnType<typeof collectionActions.fetchCollectionsWithProgress>;

/** A load of the first page brings them all: one page after the other, until there are no more. */
function* loadCollections(options: CollectionsQuery) {
  const items: CourseCollection[] = [];
  for (let { page } = options; ; page = (page ?? 1) + 1) {
    const outcome = yield* waitForOutcome(collectionActions.fetchCollections(page ? { ...options, page } : options));
    if (!hasSucceeded(outcome)) return outcome;
    items.push(...outcome.payload.items);
    // Without a `page`, as in a load by ids, one request is enough. An empty page ends the loop
    // even if the total is never reached. With 60 collections, 25 to a page, it asks for pages 1
    // to 3.
    if (!page || !outcome.payload.items.length || items.length >= outcome.payload.totalCount) return items;
  }
}

function* loadWithProgress({ payload: options }: FetchWithProgress) {
  const items = yield* loadCollections(options);
  // An array means that all pages came; anything else is the outcome that failed.
  if (!Array.isArray(items)) return collectionActions.fetchCollectionsWithProgressFailure(options, items.payload);
  const ids = new Set([
    ...collectionHelpers.getCollectionsCourseIds(items),
    ...collectionHelpers.getCollectionsPrerequisitesIds(items),
  ]);
  const progress = yield* waitForOutcome(courseActions.fetchCoursesProgress([...ids]));
  if (!hasSucceeded(progress)) return collectionActions.fetchCollectionsWithProgressFailure(options, progress.payload);
  yield* unlockListedCourses(coursesOf(items));
  return collectionActions.fetchCollectionsWithProgressSuccess(options, undefined);
}

function* fetchCollectionsWithProgressWorkflow(action: FetchWithProgress) {
  // `loadWithProgress` returns its final action instead of putting it, so success or failure goes
  // out here, just before `…Completed`.
  yield* put(yield* loadWithProgress(action));
  yield* put(collectionActions.fetchCollectionsWithProgressCompleted());
}

export function* collectionWatchers() {
  yield* takeEvery(collectionActions.fetchCollectionsWithProgress, fetchCollectionsWithProgressWorkflow);
}
