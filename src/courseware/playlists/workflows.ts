/*
 * Loads playlists along with the progress that belongs to them, and works out where the learner
 * goes on. The steps are linked by actions: the full load waits for the plain one, then for the
 * progress of the courses, applies the unlocks and asks for the next item. Once that item is
 * stored, the last workflow loads its lesson ahead. The order matters, since each step reads from
 * the store what the one before it has put there.
 */
import { carryOut, hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { call, put, select, takeEvery } from '@/core/store/effects';
import { courseActions } from '../courses/actions';
import { getCourse } from '../courses/records';
import { unlockListedCourses } from '../courses/workflows';
import { lessonActions } from '../lessons/actions';
import { lessonSelectors } from '../lessons/selectors';
import { playlistActions } from './actions';
import { playlistHelpers } from './helpers';
import { playlistSelectors } from './selectors';

function* fetchPlaylistsWorkflow(action: ReturnType<typeof playlistActions.fetchPlaylists>) {
  const outcome = yield* carryOut(action);
  // A failed load is treated like an empty list: no progress is asked for, but the completion
  // below is still announced.
  const playlists = hasSucceeded(outcome) ? outcome.payload.items : [];
  // The outcome of this wait is not looked at, so failing progresses don't hold the completion
  // back.
  if (playlists.length) yield* waitForOutcome(playlistActions.fetchPlaylistProgresses(playlists.map(({ id }) => id)));
  yield* put(playlistActions.fetchPlaylistsCompleted());
}

function* fetchPlaylistItemWorkflow(action: ReturnType<typeof playlistActions.fetchPlaylistItem>) {
  const outcome = yield* carryOut(action);
  // Becomes false when the load failed, so that the check below covers both a failure and a reply
  // without an id.
  const id = hasSucceeded(outcome) && outcome.payload.id;
  if (id) yield* waitForOutcome(playlistActions.fetchPlaylistProgresses([id]));
}

function* fetchPlaylistItemWithProgressWorkflow({
  payload,
}: ReturnType<typeof playlistActions.fetchPlaylistItemWithProgress>) {
  const { fetchPlaylistItemWithProgressSuccess: succeed, fetchPlaylistItemWithProgressFailure: fail } = playlistActions;
  const item = yield* waitForOutcome(playlistActions.fetchPlaylistItem(payload.id));
  if (!hasSucceeded(item)) {
    yield* put(fail(payload, item.payload));
    return;
  }
  const playlist = item.payload;
  // A load can succeed and still bring a playlist without an id. Nothing further can be asked for
  // it, so it ends as a failure without details.
  if (!playlist.id) {
    yield* put(fail(payload));
    return;
  }
  // Prerequisites are included because the unlocking below depends on their progress, too, and
  // they need not be courses of this playlist.
  const ids = [
    ...playlistHelpers.getPlaylistCourseIds(playlist),
    ...playlistHelpers.getPlaylistPrerequisitesIds(playlist),
  ];
  const progress = yield* waitForOutcome(courseActions.fetchCoursesProgress(ids));
  if (!hasSucceeded(progress)) {
    yield* put(fail(payload, progress.payload));
    return;
  }
  // Runs only after the progress has arrived, and to its end before success is announced, so that
  // whoever reacts to the success finds the locks already worked out.
  yield* unlockListedCourses(playlist.courses);
  yield* put(succeed(payload, playlist));
  // After each load: whoever waits for this one may have heard the end of an earlier one, which knew less.
  yield* put(playlistActions.updatePlaylistNextItem(playlist.id));
}

/** The lessons of a course, also of one that the store doesn't hold. */
function* lessonIdsOf(courseId: string) {
  // A course in the store spares the request. If it has to be asked for and the request fails, the
  // caller gets an empty list.
  const course = getCourse(courseId, yield* select());
  if (course) return course.lessonSummaries.map(({ lessonId }) => lessonId);
  const lessons = yield* waitForOutcome(courseActions.fetchCourseLessons(courseId));
  return hasSucceeded(lessons) ? lessons.payload.map(({ lessonId }) => lessonId) : [];
}

function* updatePlaylistNextItemWorkflow({
  payload: { id },
}: ReturnType<typeof playlistActions.updatePlaylistNextItem>) {
  const course = yield* select(playlistSelectors.getFirstIncompleteCourse(id));
  if (!course) {
    // The pair of nulls replaces an earlier next item, and tells the workflow below that there is
    // no lesson to load.
    yield* put(playlistActions.updatePlaylistNextItemSuccess(id, { id: null, type: null }));
    return;
  }
  const lessonIds = yield* call(lessonIdsOf, course.courseId);
  // Some may have been completed elsewhere.
  if (lessonIds.length) yield* waitForOutcome(lessonActions.fetchLessonsProgress(lessonIds));
  // Selected only after the wait above, so that lessons completed elsewhere are passed over. If no
  // incomplete lesson is found, nothing is put.
  const lessonId = yield* select(lessonSelectors.getFirstIncompleteLessonId(lessonIds));
  if (lessonId) yield* put(playlistActions.updatePlaylistNextItemSuccess(id, { id: lessonId, type: 'lesson' }));
}

/** Loads the next lesson ahead, so that it opens without waiting. */
function* fetchPlaylistNextLessonWorkflow({
  payload,
}: ReturnType<typeof playlistActions.updatePlaylistNextItemSuccess>) {
  const { id } = payload.nextItem;
  if (id) yield* put(lessonActions.fetchLessonWithProgress(id, false));
}

/**
 * The full load waits for the outcome of fetchPlaylistItem, so the watcher of that action has to
 * run beside its own. Every action starts its own run, and an earlier run is not cancelled by a
 * later one.
 */
export function* playlistWatchers() {
  yield* takeEvery(playlistActions.fetchPlaylists, fetchPlaylistsWorkflow);
  yield* takeEvery(playlistActions.fetchPlaylistItem, fetchPlaylistItemWorkflow);
  yield* takeEvery(playlistActions.fetchPlaylistItemWithProgress, fetchPlaylistItemWithProgressWorkflow);
  yield* takeEvery(playlistActions.updatePlaylistNextItem, updatePlaylistNextItemWorkflow);
  yield* takeEvery(playlistActions.updatePlaylistNextItemSuccess, fetchPlaylistNextLessonWorkflow);
}
