import { configSelectors } from '@/core/config/selectors';
import { Monitoring } from '@/core/monitoring/monitoring';
import { inBatches } from '@/core/requests/batches';
import type { KsErrorResponse } from '@/core/requests/errors';
import { carryOut, hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { whileShown } from '@/core/router/leaving';
import type { CourseOrigin } from '@/core/router/state';
import {
  all,
  call,
  delay,
  put,
  race,
  type Step,
  select,
  take,
  takeEvery,
  takeLatest,
  waitForAction,
} from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { appTracker, trackingPlan } from '@/core/tracking/tracking';
import { recordOf } from '@/core/utilities';
import { documentActions } from '../documents/actions';
import { documentSelectors } from '../documents/selectors';
import { lessonActions } from '../lessons/actions';
import { fetchPrerequisiteLessons, updateLocks } from '../lessons/prerequisites';
import { getLesson, isLessonDone, isLessonListed, isLessonProgressKnown } from '../lessons/records';
import { lessonSelectors } from '../lessons/selectors';
import type { LessonSummary } from '../lessons/state';
import { coursewareLoadingActions } from '../loading/actions';
import { lockedDialogActions } from '../lockedDialog/actions';
import { goHome, type LockedDialogRedirectParams, stay } from '../lockedDialog/state';
import { playlistActions } from '../playlists/actions';
import type { CourseSummary, UnlockPayloadItem } from '../records';
import { wasUnlocked } from '../seenLocks/state';
import { forgetUndone } from '../uncountedWork';
import { type CoursesProgressReply, courseActions, type SyncCoursePayload } from './actions';
import { getCourseAccess } from './availability';
import { completeCriteria } from './criteria';
import { getPrerequisitesToDo } from './prerequisites';
import { getCourse, getCourseProgress, getCoursesProgress, isCourseProgressKnown } from './records';
import { courseSelectors } from './selectors';
import type { Course } from './state';
import { findCourseSummary } from './summaries';

export const playlistRedirectParams = (playlistId: string): LockedDialogRedirectParams => ({
  shouldRedirect: true,
  routeName: 'playlist',
  params: { id: playlistId },
  redirectHomeFromBackdrop: true,
});

/** What the courses of a list wait for may be done by now. Where nobody knows, their locks stay as they are. */
export function* unlockListedCourses(summaries: CourseSummary[]) {
  const state = yield* select();
  const { getPrerequisitesIds, getUnlockPayloadFromPrerequisitesForCourseSummaries: getItems } = courseSelectors;
  const isKnown = (id: string) => isCourseProgressKnown(id, state);
  const known = summaries.filter((summary) => getPrerequisitesIds(summary).every(isKnown));
  yield* put(courseActions.updateCoursesUnlock(getItems(known)(state)));
}

/** What to do first has to have a name, also when no list has loaded that knows it. */
function* fetchMissingTitles(courseId: string) {
  const toDo = yield* select((state) => getPrerequisitesToDo(courseId, state));
  yield* all(toDo.filter(({ title }) => !title).map(({ id }) => waitForOutcome(courseActions.fetchCourseTitle(id))));
}

/** A load without which nobody can tell what is open. It may have failed without a word of the back end. */
type Failed = { payload?: KsErrorResponse };

/**
 * What a course asks for first. What was not done when it was last heard of may be done by now, elsewhere. Gives the load
 * that failed, if nothing is known without it.
 */
function* fetchPrerequisites({ prerequisites = [] }: Course): Step<Failed | undefined> {
  const known = yield* select(getCoursesProgress);
  const toDo = prerequisites.filter((courseId) => !recordOf(known, courseId)?.completed);
  if (!toDo.length) return undefined;
  const outcome = yield* waitForOutcome(courseActions.fetchCoursesProgress(toDo));
  return hasSucceeded(outcome) || toDo.every((courseId) => recordOf(known, courseId)) ? undefined : outcome;
}

/** Opens a course once what it asks for first is done. What nobody has a record of does not hold it back. */
function* unlockCourse({ id, title, versionNumber, prerequisites = [] }: Course) {
  const state = yield* select();
  const known = getCoursesProgress(state);
  const unlocked = prerequisites.every((courseId) => recordOf(known, courseId)?.completed ?? true);
  const wasOpen = wasUnlocked(id, recordOf(known, id), state);
  const item: UnlockPayloadItem = { id, title, unlocked, wasUnlocked: wasOpen, courseVersionNumber: versionNumber };
  yield* put(courseActions.updateCoursesUnlock([item]));
  if (!unlocked) yield* call(fetchMissingTitles, id);
}

function* unlockDocuments({ briefcaseDocuments = [], briefcaseDocumentsProgress = [] }: SyncCoursePayload) {
  const ids = briefcaseDocuments.flatMap(({ prerequisites }) => prerequisites ?? []);
  yield* call(fetchForeignLessons, ids);
  const state = yield* select();
  const items = briefcaseDocumentsProgress.map((progress) => {
    const { briefcaseDocumentId: id, unlocked: isOpen } = progress;
    return {
      id,
      title: documentSelectors.getDocument(id, state)?.title ?? '',
      unlocked: isOpen || documentSelectors.shouldUnlockDocument(progress)(state),
      wasUnlocked: wasUnlocked(id, progress, state),
    };
  });
  if (items.length) yield* put(documentActions.updateDocumentsUnlock(items));
  // What still holds one closed has to have a name.
  const toDo = ids.filter((id) => !isLessonDone(id, state) && !isLessonListed(id, state) && !getLesson(id, state));
  yield* all([...new Set(toDo)].map((id) => waitForOutcome(lessonActions.fetchLesson(id))));
}

/**
 * Completion and locks depend on the progress of all lessons. If a batch fails, the progress known on the device is
 * used.
 */
function* fetchLessonsProgress({ lessonSummaries }: Course) {
  const ids = lessonSummaries.map(({ lessonId }) => lessonId);
  yield* all(inBatches(ids).map((batch) => waitForOutcome(lessonActions.fetchLessonsProgress(batch))));
  const state = yield* select();
  return ids.every((id) => isLessonProgressKnown(id, state));
}

/** The course may have begun anew since the store heard of it, and what is done from now on counts by what it says. */
export function* renewCourseProgress(courseId: string) {
  const state = yield* select();
  const course = getCourse(courseId, state);
  if (!course || !configSelectors.isOnline(state)) return;
  yield* all([fetchLessonsProgress(course), waitForOutcome(courseActions.fetchCoursesProgress([course.id]))]);
}

/** Lessons and documents may wait for what belongs to another course. */
function* fetchForeignLessons(ids: string[]) {
  const state = yield* select();
  const unknown = [...new Set(ids)].filter((id) => !isLessonDone(id, state) && !isLessonListed(id, state));
  if (unknown.length && configSelectors.isOnline(state)) yield* fetchPrerequisiteLessons(unknown);
}

/** The back end may wait for a mandatory lesson that was withdrawn, when all others are done. */
function isHeldByWithdrawn({ id, lessonSummaries, completionCriteria }: Course, state: RootState): boolean {
  const isListed = (lesson: string) => lessonSummaries.some(({ lessonId }) => lessonId === lesson);
  const isWhole = completeCriteria(completionCriteria).lessonIds.every(isListed);
  const isCompleted = getCourseProgress(id, state)?.completed ?? true;
  return (
    !isWhole &&
    !isCompleted &&
    lessonSelectors.getCourseCompletion(lessonSummaries, completionCriteria)(state).isCompleted
  );
}

/** Opens what the learner has come to, in the course and the course itself. Gives the load that failed, if one did. */
function* unlock(course: Course): Step<Failed | undefined> {
  const [areLessonsKnown, failed] = yield* all([fetchLessonsProgress(course), fetchPrerequisites(course)]);
  if (!areLessonsKnown) return {};
  const idsBefore = ({ prerequisites }: LessonSummary) => (prerequisites ?? []).map(({ id }) => id);
  yield* call(fetchForeignLessons, course.lessonSummaries.flatMap(idsBefore));
  yield* updateLocks(course.lessonSummaries);
  const state = yield* select();
  // Its lessons know more of it than the back end.
  if (getCourseProgress(course.id, state)?.isBehind) {
    const judge = lessonSelectors.getCourseCompletion(course.lessonSummaries, course.completionCriteria);
    const { isCompleted, completedLessonsIds } = yield* select(judge);
    forgetUndone(course.id, isCompleted, completedLessonsIds);
    yield* put(courseActions.calculateCourseCompletion(course.id));
  } else if (isHeldByWithdrawn(course, state)) yield* put(courseActions.calculateCourseCompletion(course.id));
  if (!failed) yield* unlockCourse(course);
  return failed;
}

function* fetchSyncCourseWorkflow(action: ReturnType<typeof courseActions.fetchSyncCourse>) {
  const { courseId, withLoading } = action.payload;
  if (withLoading) yield* put(coursewareLoadingActions.startLoading());
  const outcome = yield* carryOut(action);
  if (hasSucceeded(outcome)) {
    const { courseInfo, courseProgress } = outcome.payload;
    const failed = courseInfo && (yield* unlock(courseInfo));
    if (failed) yield* put(courseActions.fetchSyncCourseFailure(action.payload, failed.payload));
    else {
      if (courseInfo?.completionCriteria?.certificateEnabled && courseProgress?.completed)
        yield* waitForOutcome(courseActions.fetchCourseCertificate(courseId));
      yield* unlockDocuments(outcome.payload);
      if (withLoading) yield* put(coursewareLoadingActions.stopLoading());
    }
  }
  yield* put(courseActions.fetchSyncCourseCompleted(courseId));
}

/** One batch after the other. One that fails is left out; only when none has come is it a failure. */
function* fetchCoursesProgressWorkflow({ payload }: ReturnType<typeof courseActions.fetchCoursesProgress>) {
  const merged: CoursesProgressReply = { totalCount: 0, items: [] };
  let failure: ReturnType<typeof courseActions.fetchCoursesProgressBatchFailure> | undefined;
  let hasCome = payload.ids.length === 0;
  for (const ids of inBatches(payload.ids)) {
    const outcome = yield* waitForOutcome(courseActions.fetchCoursesProgressBatch(ids));
    if (hasSucceeded(outcome)) {
      hasCome = true;
      merged.items.push(...outcome.payload.items);
      merged.totalCount += outcome.payload.totalCount;
    } else failure = outcome;
  }
  yield* put(
    hasCome
      ? courseActions.fetchCoursesProgressSuccess(payload, merged)
      : courseActions.fetchCoursesProgressFailure(payload, failure?.payload),
  );
}

function* calculateCourseCompletionWorkflow({
  payload: { courseId },
}: ReturnType<typeof courseActions.calculateCourseCompletion>) {
  const state = yield* select();
  const course = getCourse(courseId, state);
  if (!course) {
    Monitoring.captureEvent('CALCULATE_COURSE_COMPLETION of a course that doesnt exist', 'error', { courseId });
    return;
  }
  if (!course.lessonSummaries.length) return;
  const completion = lessonSelectors.getCourseCompletion(course.lessonSummaries, course.completionCriteria)(state);
  yield* put(
    courseActions.updateCourseCompleted(
      course.id,
      completion.isCompleted,
      getCourseProgress(courseId, state)?.completed ?? false,
      completion.percentageCompleted,
      completion.completedLessonsIds.length,
      completion.unlockedLessonsIds.length,
    ),
  );
}

export function* courseCompletedWorkflow({ payload }: ReturnType<typeof courseActions.updateCourseCompleted>) {
  const { courseId: id, completed, wasCompletedBefore, lessonsCompleted } = payload;
  const course = getCourse(id, yield* select());
  if (!course) {
    const message = 'UPDATE_COURSE_COMPLETED of a course that doesnt exist';
    Monitoring.captureEvent(message, 'error', { courseId: id });
    return;
  }
  if (!completed || wasCompletedBefore) return;
  const { title: value, versionNumber: courseVersionNumber } = course;
  appTracker.trackEvent({ type: 'event', name: 'course-completed', id, value, courseVersionNumber, lessonsCompleted });
  trackingPlan.courseCompleted({ id, value, lessonsCompleted });
}

function courseOpenedTrackingWorkflow({ payload }: ReturnType<typeof courseActions.updateCourseOpened>) {
  const { courseId: id, courseVersionNumber } = payload;
  appTracker.trackEvent({ type: 'event', name: 'open-course', id, courseVersionNumber });
  trackingPlan.openCourse({ id });
}

/** Each lock that has really opened, once. */
function coursesUnlockedTrackingWorkflow({ payload }: ReturnType<typeof courseActions.updateCoursesUnlock>) {
  // Several lists may name the same course.
  const items = new Map(payload.items.map((item) => [item.id, item]));
  for (const { id, title, unlocked, wasUnlocked: wasOpen, courseVersionNumber } of items.values()) {
    if (!unlocked || wasOpen !== false) continue;
    appTracker.trackEvent({ type: 'event', name: 'course-unlocked', id, value: title, courseVersionNumber });
    trackingPlan.courseUnlocked({ id, value: title });
  }
}

/** The course itself, unless it is on its way. */
function* syncCourse(courseId: string, isOnItsWay: boolean) {
  if (!isOnItsWay) yield* put(courseActions.fetchSyncCourse(courseId, false));
  yield* waitForAction(courseActions.fetchSyncCourseCompleted, { courseId });
}

/** The playlists, and which courses they hold closed. */
export function* fetchPlaylists() {
  yield* put(playlistActions.fetchPlaylists());
  yield* take(playlistActions.fetchPlaylistsCompleted);
}

/**
 * Loads what tells whether a course is open. One that the store calls closed is looked at anew: the learner may have
 * opened it meanwhile.
 */
export function* loadCourseAccess(courseId: string) {
  const state = yield* select();
  if (!configSelectors.isOnline(state)) return;
  const { courses, playlists } = state.courseware;
  const isOnItsWay = courses.awaitedCourses.includes(courseId);
  const isKnown = !isOnItsWay && playlists.areLocksKnown && getCourse(courseId, state);
  if (isKnown && getCourseAccess(courseId, state).isAvailable) return;
  yield* all([syncCourse(courseId, isOnItsWay), fetchPlaylists()]);
}

/** The list on screen, from which a course opens. */
function getListOnScreen(): CourseOrigin {
  const { routeName, params } = __router.getMain();
  if (routeName === 'playlist') return { playlistId: params.id };
  return routeName === 'courseCollection' ? { collectionId: params.id } : {};
}

/** What the dialog of a locked course does, by the screen that the learner looks at. */
function lockedCourseDialog(
  isPressed: boolean,
  lockedInPlaylists: string[],
): [isOpen: boolean, redirect: LockedDialogRedirectParams] {
  const { routeName } = __router.getMain();
  // With room for both, the course says beside its list why it is locked.
  if (routeName === 'playlist' || routeName === 'courseCollection') return [isPressed, stay];
  const [playlistId] = lockedInPlaylists;
  if (playlistId) return [true, playlistRedirectParams(playlistId)];
  return [true, routeName === 'home' ? stay : goHome];
}

function* explainLock(courseId: string, isPressed: boolean, lockedInPlaylists: string[]) {
  const summary = findCourseSummary(courseId, yield* select());
  trackingPlan.tapLockedCourse({ is_course_seq_playlist: Boolean(summary?.sequentialPlaylists?.length) });
  const [isOpen, redirect] = lockedCourseDialog(isPressed, lockedInPlaylists);
  yield* put(lockedDialogActions.openLockedCourse(isOpen, courseId, redirect));
}

/** A list may have kept a lock that is open by now. The press waits a moment for news, then says what is known. */
export const lookBriefly = (looked: Step<unknown>) => race({ looked, waited: delay(1000) });

/** A closed course may open while the learner reads why it is closed: its day has come, or what it waits for is done. */
function* waitUntilOpen(courseId: string, playlistId?: string) {
  while (!getCourseAccess(courseId, yield* select(), playlistId).isAvailable)
    yield* take([
      courseActions.updateCoursesUnlock,
      courseActions.fetchSyncCourseCompleted,
      playlistActions.fetchPlaylistsCompleted,
    ]);
}

/** The learner has pressed a card that calls its course locked. */
function* lockedCoursePressed(courseId: string) {
  if (!(yield* whileShown(lookBriefly(loadCourseAccess(courseId))))) return;
  const list = getListOnScreen();
  const { isAvailable, lockedInPlaylists } = getCourseAccess(courseId, yield* select(), list.playlistId);
  if (isAvailable) {
    __router.navigate('course', { id: courseId, query: list }, Object.keys(list).length > 0);
    return;
  }
  yield* explainLock(courseId, true, lockedInPlaylists);
  const opened = call(waitUntilOpen, courseId, list.playlistId);
  const { dismissed } = yield* race({ opened, dismissed: take(lockedDialogActions.closeLockedDialog) });
  if (!dismissed) yield* put(lockedDialogActions.closeLockedDialog());
}

function* courseOpened(courseId: string) {
  // While it is on its way again, nobody knows whether it is open.
  while (yield* select(({ courseware }) => courseware.courses.awaitedCourses.includes(courseId)))
    yield* waitForAction(courseActions.fetchSyncCourseCompleted, { courseId });
  const state: RootState = yield* select();
  // Its screen says that it could not be loaded.
  if (courseSelectors.getCourseSyncErrorCode(state, courseId)) return;
  const summary = findCourseSummary(courseId, state);
  const course = getCourse(courseId, state);
  if (!summary && !course) return;
  const { playlistId } = getListOnScreen();
  const { isAvailable, lockedInPlaylists } = getCourseAccess(courseId, state, playlistId);
  if (!isAvailable) {
    yield* explainLock(courseId, false, lockedInPlaylists);
    yield* waitUntilOpen(courseId, playlistId);
    yield* put(lockedDialogActions.closeLockedDialog());
  }
  yield* put(courseActions.updateCourseOpened(courseId, summary?.versionNumber ?? course?.versionNumber ?? 1));
}

function didOpenCourseWorkflow({ payload: { courseId } }: ReturnType<typeof courseActions.didOpenCourse>) {
  const match = { routeName: 'course', params: { id: courseId } } as const;
  const isOpen = __router.isShown(match.routeName, match.params);
  return isOpen ? whileShown(courseOpened(courseId), match) : lockedCoursePressed(courseId);
}

export function* courseWatchers() {
  yield* takeEvery(courseActions.fetchSyncCourse, fetchSyncCourseWorkflow);
  yield* takeEvery(courseActions.fetchCoursesProgress, fetchCoursesProgressWorkflow);
  yield* takeEvery(courseActions.calculateCourseCompletion, calculateCourseCompletionWorkflow);
  yield* takeEvery(courseActions.updateCourseCompleted, courseCompletedWorkflow);
  yield* takeEvery(courseActions.updateCourseOpened, courseOpenedTrackingWorkflow);
  yield* takeEvery(courseActions.updateCoursesUnlock, coursesUnlockedTrackingWorkflow);
  yield* takeLatest(courseActions.didOpenCourse, didOpenCourseWorkflow);
}
