/*
 * Collects what a lesson needs to be played offline: its breadcrumb, the lesson, course,
 * collection and playlist. Except for the breadcrumb, which is requested on each call, the store
 * is asked first and the back end only if it lacks the record. A failure is reported to monitoring
 * and comes back as `undefined`, so the caller decides whether the download can go on.
 */
import { toastActions } from '@/core/config/toast';
import { Monitoring } from '@/core/monitoring/monitoring';
import { type Asking, hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { put, type Step, select, waitForAction } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { collectionActions } from '@/courseware/collections/actions';
import type { CourseCollection } from '@/courseware/collections/state';
import { courseActions } from '@/courseware/courses/actions';
import { getCourseRecord, isCourseProgressKnown, isSameCourse } from '@/courseware/courses/records';
import type { Course } from '@/courseware/courses/state';
import { lessonActions } from '@/courseware/lessons/actions';
import { isLessonProgressKnown } from '@/courseware/lessons/records';
import type { Lesson } from '@/courseware/lessons/state';
import { playlistActions } from '@/courseware/playlists/actions';
import type { Playlist } from '@/courseware/playlists/state';

/**
 * Only prepares the effect; the toast shows once a caller runs it with `yield*`.
 */
export const tellOfFailure = () => put(toastActions.showToast(true, __l10n.t('dialog.error.message')));

/** What the store holds, or else what the back end sends. */
function* findOrFetch<Found, Payload>(
  find: (state: RootState) => Found | undefined,
  asking: Asking<string, unknown, Payload>,
  report: string,
): Step<Found | undefined> {
  const known = yield* select(find);
  if (known) return known;
  const outcome = yield* waitForOutcome(asking);
  // Success alone is not enough: `find` must now see the record. If a lesson arrives but its
  // progress is still unknown, the result is `undefined` and gets reported like a failed request.
  const fetched = hasSucceeded(outcome) ? yield* select(find) : undefined;
  if (!fetched) Monitoring.captureEvent(report, 'error', { failure: outcome });
  return fetched;
}

export function* fetchOfflineBreadcrumb(lessonId: string) {
  const outcome = yield* waitForOutcome(lessonActions.fetchLessonBreadcrumb(lessonId));
  if (!hasSucceeded(outcome)) {
    Monitoring.captureEvent('Failed Fetching Offline lesson Breadcrumb', 'error', { failure: outcome });
    return undefined;
  }
  const { courseId, courseCollectionId: collectionId, playlistId } = outcome.payload;
  return { courseId, collectionId, playlistId };
}

/**
 * A lesson in the store without known progress counts as missing, and is fetched again together
 * with it.
 */
export const fetchOfflineLesson = (lessonId: string): Step<Lesson | undefined> =>
  findOrFetch(
    (state) =>
      isLessonProgressKnown(lessonId, state) ? recordOf(state.courseware.lessons.lessons, lessonId) : undefined,
    lessonActions.fetchLessonWithProgress(lessonId, false),
    'Failed Fetching Offline lesson',
  );

/** With the learner's progress in all its lessons. */
export function* fetchOfflineCourse(courseId: string): Step<Course | undefined> {
  const course = yield* findOrFetch(
    (state) => (isCourseProgressKnown(courseId, state) ? getCourseRecord(courseId, state) : undefined),
    courseActions.fetchSyncCourse(courseId, false),
    'Failed Fetching Course of offline lesson',
  );
  // Compares with `isSameCourse` rather than by equality, since the awaited entry may carry
  // another id of this course.
  const findAwaited = (state: RootState) =>
    state.courseware.courses.awaitedCourses.find((id) => isSameCourse(id, courseId, state));
  // Looks again after each completion, because the course may still be awaited under a further id.
  // It waits for the id found in the list, not for `courseId`, as the completion is matched by
  // that. With nothing awaited, the loop is skipped.
  for (let awaited = yield* select(findAwaited); awaited; awaited = yield* select(findAwaited))
    yield* waitForAction(courseActions.fetchSyncCourseCompleted, { courseId: awaited });
  return course;
}

export const fetchOfflineCollection = (collectionId: string): Step<CourseCollection | undefined> =>
  findOrFetch(
    ({ courseware }) => recordOf(courseware.collections.items, collectionId),
    collectionActions.fetchCollections({ ids: [collectionId] }),
    'Failed Fetching Collection of offline lesson',
  );

/** A lesson plays without its playlist, too. */
export function* fetchOfflinePlaylist(playlistId?: string): Step<Playlist | undefined> {
  if (!playlistId) return undefined;
  const playlist = yield* findOrFetch(
    ({ courseware }) => recordOf(courseware.playlists.playlistItems, playlistId),
    playlistActions.fetchPlaylistItem(playlistId),
    `Failed fetching playlist ${playlistId} of offline lesson`,
  );
  // The learner is told, but `undefined` is returned as if there were no playlist, and nothing is
  // thrown.
  if (!playlist) yield* tellOfFailure();
  return playlist;
}
