/*
 * Fetches the authors that are asked for and not yet in the state, in batches. Courses arriving
 * from the content library set this off: the watchers collect their authors' ids and put
 * `fetchAuthorProfiles`, which the saga answers. Ids may therefore come repeated or undefined, and
 * are sorted out in the saga alone.
 */
import { getAuthed } from '@/core/requests/actions';
import { inBatches } from '@/core/requests/batches';
import { endpoints } from '@/core/requests/endpoints';
import { put, select, takeEvery } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { contentLibraryActions } from '../contentLibrary/actions';
import type { LibraryCourse } from '../contentLibrary/state';
import { authorProfileActions } from './actions';

/** The most that one request may ask for. */
const BATCH = 20;

const getKnownProfiles = ({ authorProfile }: RootState) => authorProfile.authorProfiles;

function* fetchAuthorProfilesSaga({ payload: askedFor }: ReturnType<typeof authorProfileActions.fetchAuthorProfiles>) {
  const known = yield* select(getKnownProfiles);
  // `hasOwn` matters because any text can be an id: "constructor" would otherwise seem to be
  // known.
  const ids = [...new Set(askedFor.ids)].filter((id) => id && !Object.hasOwn(known, id));
  // With no ids the loop below puts nothing, so success is reported here; otherwise the load would
  // have no end.
  if (!ids.length) yield* put(authorProfileActions.fetchAuthorProfilesSuccess(askedFor, { items: [] }));
  for (const batch of inBatches(ids, BATCH)) {
    yield* put(
      getAuthed({
        uri: endpoints.authorProfileSearch(),
        data: { ids: batch, page: 1, pageSize: BATCH },
        // Each batch reports for itself, with its own ids. If one of three fails, the profiles
        // from the other two are still stored.
        successAction: (reply) => authorProfileActions.fetchAuthorProfilesSuccess({ ids: batch }, reply),
        failureAction: (error) => authorProfileActions.fetchAuthorProfilesFailure({ ids: batch }, error),
      }),
    );
  }
}

const fetchAuthorsOf = (courses: LibraryCourse[]) =>
  put(authorProfileActions.fetchAuthorProfiles(courses.map(({ applicationProfileId }) => applicationProfileId)));

export function* authorProfileWatchers() {
  yield* takeEvery(authorProfileActions.fetchAuthorProfiles, fetchAuthorProfilesSaga);
  // Each section holds its own list of courses, so these are flattened into one before the ids are
  // taken.
  yield* takeEvery(contentLibraryActions.fetchSectionsSuccess, ({ payload: { response } }) =>
    fetchAuthorsOf(response.items.flatMap(({ courses }) => courses.items)),
  );
  yield* takeEvery(contentLibraryActions.fetchCoursesSuccess, ({ payload: { response } }) =>
    fetchAuthorsOf(response.items),
  );
  yield* takeEvery(contentLibraryActions.fetchCourseItemSuccess, ({ payload }) => fetchAuthorsOf([payload]));
}
