import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { put, takeEvery } from '@/core/store/effects';
import { courseActions } from '../courses/actions';
import { courseSelectors } from '../courses/selectors';
import { unlockListedCourses } from '../courses/workflows';
import { collectionActions } from './actions';
import type { CourseCollection } from './state';

const coursesOf = (collections: CourseCollection[]) => collections.flatMap(({ courses }) => courses);

/** What progress is asked for: each course once. */
export const collectionHelpers = {
  getCollectionsCourseIds: (collections: CourseCollection[]) => [
    ...new Set(coursesOf(collections).map(({ courseId }) => courseId)),
  ],
  getCollectionsPrerequisitesIds: (collections: CourseCollection[]) => [
    ...new Set(coursesOf(collections).flatMap(courseSelectors.getPrerequisitesIds)),
  ],
};

type FetchWithProgress = ReturnType<typeof collectionActions.fetchCollectionsWithProgress>;

function* loadWithProgress({ payload: options }: FetchWithProgress) {
  const collections = yield* waitForOutcome(collectionActions.fetchCollections(options));
  if (!hasSucceeded(collections))
    return collectionActions.fetchCollectionsWithProgressFailure(options, collections.payload);
  const { items } = collections.payload;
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
  yield* put(yield* loadWithProgress(action));
  yield* put(collectionActions.fetchCollectionsWithProgressCompleted());
}

export function* collectionWatchers() {
  yield* takeEvery(collectionActions.fetchCollectionsWithProgress, fetchCollectionsWithProgressWorkflow);
}
