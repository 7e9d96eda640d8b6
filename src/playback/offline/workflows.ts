/*
 * Keeps lessons on the device for use without a connection, by downloading, deleting and purging
 * them in answer to store actions. A request shows at once with progress 0 and then waits in
 * `downloadQueue` until the downloads before it have ended. The download under way is kept in
 * `running`, an object that its own steps fill in, so that a deletion can recognise and stop it.
 * Purges and failed downloads delete nothing themselves but put the delete action, which brings
 * them all through `deleteLesson`. Progress in the store doubles as the state of a lesson: 0 is
 * waiting, anything below 100 is unfinished.
 */
import { configActions } from '@/core/config/actions';
import { configSelectors } from '@/core/config/selectors';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import {
  all,
  call,
  cancel,
  listen,
  put,
  race,
  select,
  take,
  takeEvery,
  takeInTurn,
  takeLatest,
} from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { trackingPlan } from '@/core/tracking/tracking';
import { recordOf } from '@/core/utilities';
import { getCourseProgress, oldIdsOf } from '@/courseware/courses/records';
import type { Course } from '@/courseware/courses/state';
import { lessonActions } from '@/courseware/lessons/actions';
import { updateLocks } from '@/courseware/lessons/prerequisites';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { Lesson } from '@/courseware/lessons/state';
import type { OfflineLessonStatus } from '@/courseware/offline/state';
import { offlineActions } from './actions';
import { cleanUp, removeLesson, untilRemoved, type Whereabouts } from './cleanUp';
import { downloadQueue } from './downloadQueue';
import {
  fetchOfflineBreadcrumb,
  fetchOfflineCollection,
  fetchOfflineCourse,
  fetchOfflineLesson,
  fetchOfflinePlaylist,
  tellOfFailure,
} from './fetchers';
import { OfflineDownloadOperation } from './OfflineDownloadOperation';

/** One download at a time. */
let running: (Whereabouts & { operation?: OfflineDownloadOperation }) | undefined;

/**
 * Written as a negation so that a status without a number counts as unfinished too: `undefined <
 * 100` would be false.
 */
const isUnfinished = ({ progress }: OfflineLessonStatus) => !(progress >= 100);

/**
 * A lesson without a status and one that waits in line both give 0, and callers read 0 as "not
 * begun".
 */
const getProgress = (lessonId: string) => (state: RootState) =>
  lessonSelectors.getOfflineDownloadStatus(lessonId)(state)?.progress ?? 0;

/**
 * Runs for a request at once, while `downloadInTurn` may have to wait. A lesson that already has
 * progress is left alone, since a 0 would throw its state back.
 */
function* showInLine({ payload: { lessonId } }: ReturnType<typeof offlineActions.downloadLessonOffline>) {
  if (!(yield* select(getProgress(lessonId)))) yield* put(offlineActions.downloadLessonOfflineProgress(lessonId, 0));
}

/**
 * In percentage points.
 */
const STEP = 5;

/** Tells how far a download is, in steps that can be seen. */
function reporter(lessonId: string) {
  // Kept per download. After 10 was told, 13.6 rounds to 14 and is dropped, while 14.5 rounds to
  // 15 and is told. Values that fall back are dropped as well.
  let last = 0;
  return function* report(value: number) {
    const progress = Math.round(value);
    if (progress < last + STEP) return;
    last = progress;
    yield* put(offlineActions.downloadLessonOfflineProgress(lessonId, progress));
  };
}

/** All has come, and the last file may still be on its way to the disk: only the copies make a lesson one of the device. */
const ALMOST = 99;

function* fetchFiles(operation: OfflineDownloadOperation, report: (value: number) => Generator) {
  // Does nothing until `subscribe` has put the listener's `emit` in its place. This is how the
  // plain callback of `downloadAssets` reaches a generator that can put actions.
  let tell: (event: { fraction: number }) => void = () => undefined;
  const subscribe = (emit: typeof tell) => {
    tell = emit;
    return () => undefined;
  };
  // The files fill the range after the first 10 percent: a fraction of 0.5 gives 55. A fraction of
  // 1 would give 100 and make the lesson look finished before it is saved, hence the cap.
  const reports = yield* listen(subscribe, ({ fraction }) => report(Math.min(10 + 90 * fraction, ALMOST)));
  yield* call(() => operation.downloadAssets((fraction) => tell({ fraction })));
  // No report may follow once the caller goes on to save the lesson.
  yield* cancel(reports);
}

/** It tells without a connection which lessons are open, and how much of the course is done. */
function progressAround({ id, prerequisites = [] }: Lesson, { lessonSummaries }: Course, state: RootState) {
  // Lessons without a record are left out. An id may occur twice, as a prerequisite and in the
  // course, but ends up as one entry, because the result is keyed by the record's own lesson id.
  const known = lessonSelectors.getLessonsProgress(state);
  const ids = [id, ...prerequisites, ...lessonSummaries.map(({ lessonId }) => lessonId)];
  return Object.fromEntries(
    ids.flatMap((lessonId) => recordOf(known, lessonId) ?? []).map((one) => [one.lessonId, one]),
  );
}

/**
 * `download` is the same object as `running`. What is written to it here is what `deleteLesson`
 * hands to `cleanUp` and what `hasFailed` cancels.
 */
function* downloadLesson(download: NonNullable<typeof running>) {
  const { lessonId } = download;
  const report = reporter(lessonId);
  const breadcrumb = yield* fetchOfflineBreadcrumb(lessonId);
  Object.assign(download, breadcrumb);
  // A missing breadcrumb gives empty ids as well, so the check below covers both cases. A playlist
  // is optional.
  const { courseId = '', collectionId = '', playlistId } = breadcrumb ?? {};
  if (!courseId || !collectionId) throw new Error('The lesson belongs to no course that can be stored');
  const [lesson, course, collection, playlist] = yield* all([
    fetchOfflineLesson(lessonId),
    fetchOfflineCourse(courseId),
    fetchOfflineCollection(collectionId),
    fetchOfflinePlaylist(playlistId),
  ]);
  if (!lesson || !course || !collection) throw new Error('What the lesson needs has not come');
  // It may have come under another id, which then names its folder.
  download.courseId = course.id;
  // From here on the progress isn't 0 any more, so a second request for this lesson is turned away
  // when its turn comes.
  yield* report(10);

  const operation = new OfflineDownloadOperation(lesson, course, collection, playlist);
  // Set before the first file is fetched, so that a stop in the middle finds something to cancel.
  download.operation = operation;
  yield* call(untilRemoved);
  yield* fetchFiles(operation, report);
  // There is nothing left to stop.
  download.operation = undefined;
  // The learner may have gone on meanwhile.
  const state = yield* select();
  yield* put(
    offlineActions.saveDataOffline(
      operation.getOfflineLessonConfiguration(),
      progressAround(lesson, course, state),
      operation.getOfflineCourseConfiguration(),
      getCourseProgress(course.id, state),
      operation.getOfflineCollectionConfiguration(),
      operation.getOfflinePlaylistConfiguration(),
      oldIdsOf(course.id, state),
    ),
  );
  trackingPlan.lessonDownloaded({ 'Course Name': course.title, 'Lesson Name': lesson.title });
  yield* updateLocks(course.lessonSummaries);
}

/** Says whether the download has failed. One that was stopped has not. */
function* hasFailed(lessonId: string) {
  // Only the id is known yet; `downloadLesson` adds the rest to this very object.
  const download = { lessonId };
  running = download;
  try {
    // A stop ends the race like a finished download does: nothing is thrown, and the learner is
    // told of no failure.
    yield* race({ done: call(downloadLesson, download), stopped: take(offlineActions.cancelCurrentDownload) });
    return false;
  } catch (error) {
    console.error(`An error occured while downloading lesson: ${lessonId}`, error);
    return true;
  } finally {
    // Passed after success, stop and failure alike. There is an operation only from its creation
    // until its files are there, so a finished download isn't cancelled.
    running?.operation?.cancel();
    running = undefined;
  }
}

function* downloadInTurn({ payload: { lessonId } }: ReturnType<typeof offlineActions.downloadLessonOffline>) {
  // Any progress means that the lesson is on its way or stored already.
  if (yield* select(getProgress(lessonId))) {
    console.warn(`Attempted to start an exisiting download for lessonId: ${lessonId}`);
    return;
  }
  // The deletion clears away what a failed download left behind. A stopped one needs none from
  // here, as `deleteLesson` stops it and removes it itself.
  if (yield* call(hasFailed, lessonId)) {
    yield* tellOfFailure();
    yield* put(offlineActions.deleteLessonOffline(lessonId));
  }
  const { status } = yield* select(({ offline }) => offline);
  // Lessons waiting in line stand at 0 and so hold this back until the last one has had its turn.
  if (!Object.values(status).some(isUnfinished)) yield* put(offlineActions.allDownloadsCompleted());
}

function* deleteLesson({ payload: { lessonId } }: ReturnType<typeof offlineActions.deleteLessonOffline>) {
  // First out of the queue, then out of the running download, and only then off the disk:
  // otherwise the lesson could start, or go on writing, while its files are being removed.
  downloadQueue.remove(lessonId);
  if (running?.lessonId === lessonId) yield* put(offlineActions.cancelCurrentDownload());
  try {
    yield* call(removeLesson, lessonId);
  } catch (error) {
    console.error(`Error deleting lesson: ${lessonId}`, error);
  }
  // Put even if the removal failed, so that the store doesn't go on listing the lesson.
  yield* put(offlineActions.deleteLessonOfflineSuccess(lessonId));
  // Read anew, because another lesson's download may have begun during the removal.
  yield* cleanUp(running);
}

/** Its media are needed, and its summary reads the copy, too. */
const isBeingPlayed = (lessonId: string) => __router.isShown('lessonPlay', { id: lessonId });

/** What is certain goes at once: a newer purge may end this one while it waits for the back end. */
function* purge({ payload }: ReturnType<typeof offlineActions.purgeLessonsOffline>) {
  const { status } = yield* select(({ offline }) => offline);
  const isOnline = yield* select(configSelectors.isOnline);
  // Two reasons to go: the date has passed, or the download is unfinished and can't or shouldn't
  // go on. Without a date a lesson doesn't expire, and neither does one whose date can't be
  // parsed, as a comparison with NaN is false.
  const isOver = (lesson: OfflineLessonStatus) =>
    (lesson.expiryDate !== undefined && Date.parse(lesson.expiryDate) < Date.now()) ||
    ((payload.purgeDownloadsInProgress || !isOnline) && isUnfinished(lesson));
  // What is being played stays until another time.
  const ids = Object.keys(status).filter((id) => !isBeingPlayed(id));
  const gone = ids.filter((id) => isOver(status[id] as OfflineLessonStatus));
  for (const id of gone) yield* put(offlineActions.deleteLessonOffline(id));
  if (!isOnline || !ids.length) return;

  const access = yield* waitForOutcome(lessonActions.fetchLessonsAccess(ids));
  // No answer is not a refusal: the lessons stay.
  if (!hasSucceeded(access)) return;
  for (const { lessonId, hasAccess } of access.payload) {
    // The question covered all of `ids`, so those deleted above are skipped here.
    if (!hasAccess && !gone.includes(lessonId)) yield* put(offlineActions.deleteLessonOffline(lessonId));
  }
}

/** For one learner: the next one finds nothing of theirs. */
export function* downloadWatchers() {
  downloadQueue.flush();
  yield* takeEvery(offlineActions.downloadLessonOffline, showInLine);
  // The queue is handed over so that `deleteLesson` can take waiting lessons out of it.
  yield* takeInTurn(offlineActions.downloadLessonOffline, downloadInTurn, downloadQueue);
  // Deletions have a line of their own. In the line of the downloads, one would wait for the very
  // download it should stop.
  yield* takeInTurn(offlineActions.deleteLessonOffline, deleteLesson);
  yield* takeLatest(offlineActions.purgeLessonsOffline, purge);
  // Losing the connection drops unfinished downloads; regaining it leaves them be.
  yield* takeLatest(configActions.setOnline, ({ payload }) => put(offlineActions.purgeLessonsOffline(!payload.online)));
  // Comes after the watchers, which wouldn't hear it otherwise. With `true`, it drops downloads
  // that were still unfinished when watching began.
  yield* put(offlineActions.purgeLessonsOffline(true));
  yield* cleanUp();
}
