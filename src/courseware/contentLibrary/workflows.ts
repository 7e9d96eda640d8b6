/*
 * Runs what follows from searching, removing and reporting courses. A new search term leads to
 * fetchCourses, which waits for a pause in typing before the request goes out. A report may lead
 * to a removal, and a successful removal has the home screen prepare what is up next.
 */
import { toastActions } from '@/core/config/toast';
import { describeFailure } from '@/core/requests/errors';
import { carryOut, hasSucceeded } from '@/core/requests/loads';
import { delay, put, takeEvery, takeLatest } from '@/core/store/effects';
import { homeActions } from '../home/actions';
import { COURSES_PER_PAGE, contentLibraryActions } from './actions';

/** Until the learner pauses. */
const TYPING_TIME = 1500;

/**
 * An empty term asks for nothing. A search still under way isn't cancelled by it, but the reducer
 * drops an answer whose term is no longer the current one.
 */
function* setSearchSaga({ payload: { searchTerm } }: ReturnType<typeof contentLibraryActions.setSearch>) {
  if (searchTerm) yield* put(contentLibraryActions.fetchCourses({ page: 1, pageSize: COURSES_PER_PAGE, searchTerm }));
}

function* fetchCoursesSaga(action: ReturnType<typeof contentLibraryActions.fetchCourses>) {
  // Together with takeLatest this waits out the typing: fetches at 0 and 1000 ms send one request,
  // at 2500 ms, since the second cancels the first during its delay.
  yield* delay(TYPING_TIME);
  yield* carryOut(action);
}

function* removeCoursesSaga(action: ReturnType<typeof contentLibraryActions.removeCoursesFromLibrary>) {
  const outcome = yield* carryOut(action);
  // Without any outcome neither branch runs, so no message appears.
  if (hasSucceeded(outcome)) yield* put(homeActions.prepareUpNext());
  else if (outcome) yield* put(toastActions.showToast(true, describeFailure(outcome.payload).message));
}

/** A learner who reports a course no longer wants it, whether or not the report has arrived. */
function* flagCourseSaga(action: ReturnType<typeof contentLibraryActions.flagCourseFromLibrary>) {
  yield* carryOut(action);
  const { courseId, shouldRemoveFromMyLibrary } = action.payload;
  // Goes through the store, so removeCoursesSaga handles it like any other removal, with its own
  // error toast.
  if (shouldRemoveFromMyLibrary) yield* put(contentLibraryActions.removeCoursesFromLibrary([courseId]));
}

export function* contentLibraryWatchers() {
  yield* takeLatest(contentLibraryActions.fetchCourses, fetchCoursesSaga);
  yield* takeLatest(contentLibraryActions.setSearch, setSearchSaga);
  // `takeEvery`, since a next removal must not cancel what follows the one before.
  yield* takeEvery(contentLibraryActions.removeCoursesFromLibrary, removeCoursesSaga);
  yield* takeEvery(contentLibraryActions.flagCourseFromLibrary, flagCourseSaga);
}
