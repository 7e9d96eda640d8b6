/*
 * Leads the learner through a lesson: it opens the player, counts the result of a run, shows the
 * summary and moves on. The workflows hand over to each other through actions: a finished attempt
 * becomes a completed or failed lesson, and a closed lesson opens the summary, whose closing
 * starts the way on. They run side by side, so those that have waited look again at the state and
 * at where the learner is before they act.
 */
import { actionDialogActions } from '@/core/config/actionDialog';
import { configSelectors } from '@/core/config/selectors';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { Monitoring } from '@/core/monitoring/monitoring';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions } from '@/core/router/actions';
import { whileShown } from '@/core/router/leaving';
import type { RouteMatch } from '@/core/router/routes';
import { call, delay, fork, put, race, type Step, select, take, takeEvery, waitForAction } from '@/core/store/effects';
import { appTracker, trackingPlan } from '@/core/tracking/tracking';
import { recordOf } from '@/core/utilities';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { courseActions } from '@/courseware/courses/actions';
import { getCourse } from '@/courseware/courses/records';
import { lookBriefly, renewCourseProgress } from '@/courseware/courses/workflows';
import { documentActions } from '@/courseware/documents/actions';
import { documentSelectors } from '@/courseware/documents/selectors';
import { lessonActions } from '@/courseware/lessons/actions';
import { recordsOf } from '@/courseware/lessons/activities';
import { lessonHelpers } from '@/courseware/lessons/helpers';
import { updateLocks } from '@/courseware/lessons/prerequisites';
import { recallLesson } from '@/courseware/lessons/recall';
import { areLocksKnown } from '@/courseware/lessons/records';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { ActivityType, Lesson } from '@/courseware/lessons/state';
import { userActions } from '@/session/user/actions';
import { interactionActions } from '../interactions/actions';
import { lessonDialogActions } from '../loadingDialog/actions';
import { playerRegistry } from '../player/playerRegistry';
import { pellumSelectors } from '../player/selectors';
import { findStage } from '../player/stages';
import { afterSummary } from './afterSummary';

/**
 * Gives the lesson at once if its locks are known and it needs no newer version. Otherwise it asks
 * the server, and gives undefined if there is still no lesson afterwards.
 */
export function* getLessonOrFetch(lessonId: string): Step<Lesson | undefined> {
  yield* recallLesson(lessonId);
  const state = yield* select();
  const known = lessonSelectors.getLesson(lessonId, state);
  const isKnown = known && areLocksKnown(known, state);
  // A lesson that the selector finds, but that isn't among the loaded lessons, counts as a copy.
  // Offline nothing newer can be had, so there it is taken as it is.
  const isCopy = !recordOf(state.courseware.lessons.lessons, lessonId) && configSelectors.isOnline(state);
  if (isKnown && !isCopy) return known;
  const fetched = waitForOutcome(lessonActions.fetchLessonWithProgress(lessonId));
  // A copy plays if no newer lesson comes soon.
  yield* isKnown ? lookBriefly(fetched) : fetched;
  // Read anew, because the reply may have replaced the lesson found above. After a failed request,
  // the one found above may still be there.
  return yield* select((state) => lessonSelectors.getLesson(lessonId, state));
}

/** Home needs none of it. */
export const loadLessonPlayer = () => import('../player/LessonPlayer');

/** The lesson with its player, which may run already. */
function* findPlayer(match: RouteMatch<'lessonPlay'>) {
  const { id } = match.params;
  const known = yield* select((state) => lessonSelectors.getLesson(id, state));
  const lesson = known ?? (yield* getLessonOrFetch(id));
  if (!lesson) {
    Monitoring.captureEvent(`Could not find lesson ${id}`, 'critical', {});
    return undefined;
  }
  // The player's code is loaded only here, so what imports these workflows doesn't bring it along.
  const { LessonPlayer } = yield* call(loadLessonPlayer);
  // A registered player is reused only if it is a `LessonPlayer`. In other cases a new one is made
  // on the stage of this route.
  const running = playerRegistry.hasPlayer(id) && playerRegistry.getPlayer(id);
  const isRunning = running instanceof LessonPlayer;
  return { lesson, isRunning, player: isRunning ? running : new LessonPlayer(lesson, findStage(match)) };
}

function* openLessonWorkflow({ payload }: ReturnType<typeof lessonActions.openLesson>) {
  const { lessonId, slideIndex, slideId, openFrom } = payload;
  try {
    const match = { routeName: 'lessonPlay', params: { id: lessonId } } as const;
    // There is no result in two cases: the lesson couldn't be found, or the learner left the
    // screen while it was sought. In both the loading dialog must be closed here, as no player
    // will do it.
    const found = yield* whileShown(findPlayer(match), match);
    if (!found) {
      yield* put(lessonDialogActions.closeLessonLoadingDialog());
      return;
    }
    const { lesson, player, isRunning } = found;
    // Forked, so that opening doesn't wait for the course. A player that already runs has no need
    // of it.
    if (!isRunning) yield* fork(renewCourseProgress, lesson.courseId);
    let isReady: boolean;
    try {
      isReady = yield* call(() => player.open());
    } catch {
      // When opening throws, the learner is led back to the lesson's screen and offered a message
      // there, and the player that could not open is closed.
      __router.navigate('lesson', { id: lesson.id }, true);
      const [message, confirm] = [__l10n.t('course.lesson.closed'), __l10n.t('course.lesson.restart')];
      yield* put(actionDialogActions.openActionDialog('', message, confirm));
      yield* call(() => player.close());
      return;
    }
    // Not ready: the learner has left before the player had opened.
    if (!isReady) return;
    // A slide's id takes precedence over an index.
    const target = slideId ? lessonHelpers.findSlideIndexBySlideId(lesson, slideId) : slideIndex;
    if (isRunning) {
      // A link to another slide. Who is there already goes on with what they have begun.
      const place = yield* select(pellumSelectors.getSlideIndex);
      // The wanted slide is compared by its place in the player, since that is what the store
      // holds. Here 0 is a target like others, so a link can lead back to the first slide.
      if (target !== undefined && player.placeOf(target) !== place) player.goToSlide(target);
      return;
    }
    if (target) player.goToSlide(target);
    // A mode the player already has wins over the one the lesson was opened with.
    if (openFrom) player.toggleHeader(player.headerMode ?? openFrom);
    // Told only for a new run: a link to another slide has returned above.
    HostedWebviewUtils.triggerEvent('startLessonClicked');
  } catch (error) {
    Monitoring.captureEvent(`Could not open lesson: ${lessonId}`, 'error', { error });
  }
}

function* finishAttemptWorkflow({
  payload: { lessonId, attempt },
}: ReturnType<typeof lessonActions.finishAttemptLesson>) {
  const { score, successful, isKnown } = attempt;
  // A known attempt must not be counted a second time, so its progress is only fetched.
  if (isKnown) {
    yield* put(lessonActions.fetchLessonsProgress([lessonId]));
    return;
  }
  yield* put(
    successful
      ? lessonActions.updateLessonCompleted(lessonId, score)
      : lessonActions.updateLessonFailed(lessonId, score),
  );
  // The course's completion depends on its lessons, so it is calculated after the result has been
  // passed on.
  const courseId = yield* select(lessonSelectors.getLessonCourseId(lessonId));
  if (courseId) {
    yield* put(courseActions.calculateCourseCompletion(courseId));
    return;
  }
  const message = 'ATTEMPT_LESSON: Could not find course for the completed lesson. Skipping course calculation';
  Monitoring.captureEvent(message, 'error', { lessonId, courseId });
}

function* lessonCompletedWorkflow({
  payload: { lessonId: id, score },
}: ReturnType<typeof lessonActions.updateLessonCompleted>) {
  // Counted before the lesson is looked up, so the learner's count rises even when the lesson is
  // gone.
  yield* put(userActions.countLessonCompleted());
  const lesson = yield* select((state) => lessonSelectors.getLesson(id, state));
  if (!lesson) {
    Monitoring.captureEvent('UPDATE_LESSON_COMPLETED: lesson doesnt exist?', 'warning', { lessonId: id });
    return;
  }
  const { title: value, courseVersionNumber } = lesson;
  appTracker.trackEvent({ type: 'event', name: 'lesson-completed', value, id, courseVersionNumber, score });
  trackingPlan.lessonCompleted({ value, id, score });
}

/** One failure more, or one too many: then the whole course begins anew, unless the lesson had been completed. */
function* lessonFailedWorkflow({ payload: { lessonId, score } }: ReturnType<typeof lessonActions.updateLessonFailed>) {
  const state = yield* select();
  const lesson = lessonSelectors.getLesson(lessonId, state);
  const progress = lessonSelectors.getLessonProgress(lessonId, state);
  if (!lesson || !progress) {
    Monitoring.captureEvent('UPDATE_LESSON_FAILED: has no progress or no lesson?', 'error', { lessonId });
    return;
  }
  // With a limit of 3, failures are counted while 0, 1 or 2 are on record. The next one finds 3,
  // and 3 < 3 is false, so the course is reset. Without a limit, or with 0, it never is.
  const limit = lesson.features?.attemptRestrictionApiResource?.resetCourseOnNumberAttempts ?? 0;
  if (progress.completed || limit <= 0 || (progress.numberOfFailedAttempts ?? 0) < limit) {
    yield* put(lessonActions.updateLessonAttemptFailure(lessonId, score));
    return;
  }
  const { courseId } = lesson;
  const course = getCourse(courseId, state);
  if (!course) {
    Monitoring.captureEvent('UPDATE_LESSON_FAILED: has no course for the lesson', 'error', { lessonId, courseId });
    return;
  }
  const { id, versionNumber: courseVersionNumber, lessonSummaries } = course;
  const lessonIds = lessonSummaries.map((summary) => summary.lessonId);
  // The failed lesson is reset with the others. This has to come before the locks below are worked
  // out, as they are to follow from the cleared progress.
  yield* put(lessonActions.resetLessonsProgress(lessonIds));
  const local = { lessonIds };
  appTracker.trackEvent({ type: 'event', name: 'reset-course-completion', id, courseVersionNumber, local });
  trackingPlan.resetCourseCompletion({ id });
  // The failed lesson itself is left out when the locks of the course's lessons are set anew.
  const others = lessonSummaries.filter((summary) => summary.lessonId !== lessonId);
  const { getUnlockPayloadFromPrerequisites: lessonsOf } = lessonSelectors;
  yield* put(lessonActions.updateLessonsUnlock(yield* select(lessonsOf(others))));
  // Courses and documents can depend on this course too, so their locks are worked out again after
  // those of the lessons.
  const courses = yield* select(collectionSelectors.getUnlockPayloadFromPrerequisites(id));
  yield* put(courseActions.updateCoursesUnlock(courses));
  const documents = yield* select(documentSelectors.getUnlockPayloadFromPrerequisites(lessonId, id));
  yield* put(documentActions.updateDocumentsUnlock(documents));
}

function* lessonOpenedWorkflow({ payload }: ReturnType<typeof lessonActions.updateLessonOpened>) {
  const { lessonId: id, courseVersionNumber, attemptId: value } = payload;
  const state = yield* select();
  const kinds = Object.keys(recordsOf) as ActivityType[];
  // If the lesson isn't loaded, its kind is the first one whose records hold the id. If none does,
  // it is tracked as a `Lesson`.
  const type = lessonSelectors.getLesson(id, state)?.lessonType ?? kinds.find((kind) => recordsOf[kind](id, state));
  appTracker.trackEvent({ type: 'event', name: 'open-lesson', id, value, courseVersionNumber });
  trackingPlan.openLesson({ id, type: type ?? 'Lesson' });
}

export function* updateUnlocksAfterClose(lessonId: string) {
  const course = yield* select(lessonSelectors.getLessonCourse(lessonId));
  if (!course) {
    const message = 'close-lesson-sagas -> calculate prereqs -> cant find course';
    Monitoring.captureEvent(message, 'error', { lessonId });
    return;
  }
  yield* updateLocks(course.lessonSummaries);
}

/** A learner who has gone elsewhere meanwhile stays there, and so does one who has left a run and begun the next. */
function isAtLesson(lessonId: string, hasLeftRun?: boolean): boolean {
  // Once a run was left, the player's screen with the same id already belongs to the next run, so
  // only the lesson's own screen counts as being there.
  const { routeName, params } = __router.getMain();
  const isThere = routeName === 'lesson' || (routeName === 'lessonPlay' && !hasLeftRun);
  return isThere && (params as { id: string }).id === lessonId;
}

/** What came of a run shows until the learner has seen it, or goes elsewhere: there it would lie over other things. */
function* summaryWorkflow(run: ReturnType<typeof lessonActions.closeLesson>['payload']) {
  const { lessonId, isAttemptSuccessful, wasLeft } = run;
  yield* put(lessonActions.openLessonSummaryDialog());
  // If the learner is elsewhere, the summary isn't waited for at all. Otherwise this ends when it
  // is closed, or without a result when the learner leaves.
  const isSeen = isAtLesson(lessonId, wasLeft) && (yield* whileShown(take(lessonActions.closeLessonSummaryDialog)));
  // The last argument marks the run as left, so that `afterSummaryWorkflow` doesn't navigate away
  // from where the learner has gone.
  if (!isSeen) yield* put(lessonActions.closeLessonSummaryDialog(lessonId, isAttemptSuccessful, true));
}

function* closeLessonWorkflow({ payload }: ReturnType<typeof lessonActions.closeLesson>) {
  const { lessonId, isAttemptSuccessful, wasPlayed, wasLeft } = payload;
  // A run in which nothing was played has no result to send and no summary to show.
  if (!wasPlayed) return;
  // A reload leads to the lesson's own screen: the player's address would start another run.
  if (isAtLesson(lessonId, wasLeft)) __router.setReloadRoute('lesson', { id: lessonId });
  // The summary runs beside the steps below, so the learner can read it while the result is sent.
  // `summary.isRunning()` then tells whether it is still open.
  const summary = yield* fork(summaryWorkflow, payload);
  yield* put(interactionActions.sendAttemptAndEmptyQueue());
  // What follows waits until the queue has been sent, so the course that is renewed next can
  // include this result.
  yield* take(interactionActions.sendAttemptAndEmptyQueueSuccess);
  const courseId = yield* select(lessonSelectors.getLessonCourseId(lessonId));
  // So the result is known to be counted also where the app is closed on the summary, and a later change is news.
  if (courseId) yield* fork(renewCourseProgress, courseId);
  yield* updateUnlocksAfterClose(lessonId);
  // Read after the locks were updated, or a lesson that this run has just unlocked would not be
  // found as the next one.
  const state = yield* select();
  const next = isAttemptSuccessful && lessonSelectors.getNextAccessibleLessonFromCurrentLessonId(lessonId, state);
  // The next lesson is fetched ahead only while the summary is still open. Once it is closed, the
  // learner is already being led on.
  if (next && next.lessonType === 'Lesson' && summary.isRunning()) {
    yield* put(navigationActions.setLessonId(next.lessonId));
    const outcome = yield* waitForOutcome(lessonActions.fetchLessonWithProgress(next.lessonId));
    // It may have been withdrawn while the learner played: the course tells what is still there.
    if (!hasSucceeded(outcome) && courseId) yield* waitForOutcome(courseActions.fetchSyncCourse(courseId, false));
  }
  const hasSummary = yield* select(lessonSelectors.hasInteractionSummary(lessonId));
  // With nothing to show, the dialog is closed here on the learner's behalf, which starts the way
  // on. If it has been closed already, a second closing would lead the learner on twice.
  if (!hasSummary && summary.isRunning()) {
    yield* put(lessonActions.closeLessonSummaryDialog(lessonId, isAttemptSuccessful));
  }
  HostedWebviewUtils.triggerEvent('lessonClosed');
}

/** How long the way on waits at most for a course that is being renewed, in milliseconds. */
const RENEWAL_TIME = 3000;

function* waitForCourse(courseId = '') {
  const { awaitedCourses } = (yield* select()).courseware.courses;
  // A course that nobody has requested will bring no reply, so there is nothing to wait for.
  if (!awaitedCourses.includes(courseId)) return;
  yield* race({
    isDone: waitForAction(courseActions.fetchSyncCourseCompleted, { courseId }),
    isLate: delay(RENEWAL_TIME),
  });
}

function* navigateAfterLesson(lessonId: string, isAttemptSuccessful?: boolean) {
  const state = yield* select();
  // Looked up again instead of being taken from `closeLessonWorkflow`, since locks and lessons may
  // have changed while the summary was open. After a failure, or without a next lesson, the way
  // leads back to this lesson's screen.
  const next = isAttemptSuccessful && lessonSelectors.getNextAccessibleLessonFromCurrentLessonId(lessonId, state);
  if (next) lessonHelpers.navigate(next.lessonId, next.lessonType, undefined, true);
  else __router.navigate('lesson', { id: lessonId }, true);
}

/** Brings whether the course has a ranking that the lesson has changed. */
function* findRanking(lessonId: string) {
  const courseId = yield* select(lessonSelectors.getLessonCourseId(lessonId));
  const isOnline = yield* select(configSelectors.isOnline);
  // A course that isn't loaded is fetched first. One that is being renewed is then waited for, up
  // to the limit above.
  if (isOnline && courseId && !getCourse(courseId, yield* select())) {
    yield* waitForOutcome(courseActions.fetchSyncCourse(courseId));
  }
  yield* waitForCourse(courseId);
  const state = yield* select();
  // An unfinished run, which can be resumed, has not changed it.
  return isOnline && !lessonSelectors.getLessonAttempt(lessonId)(state) && afterSummary.hasRanking(courseId, state);
}

/** After the summary, the learner is led on, and finds the ranking and the questions over the screen that comes next. */
function* afterSummaryWorkflow({ payload }: ReturnType<typeof lessonActions.closeLessonSummaryDialog>) {
  const { lessonId, isAttemptSuccessful, wasLeft } = payload;
  // Undefined means that the learner has left, before the summary or during the search. False
  // means that they are still there but no ranking is to be shown, so this must not be reduced to
  // a plain yes or no.
  const hasRanking = wasLeft ? undefined : yield* whileShown(findRanking(lessonId));
  const hasLeft = hasRanking === undefined;
  // Navigation comes first, so that the ranking opens over the next screen and not over the one
  // being left.
  if (!hasLeft) yield* navigateAfterLesson(lessonId, isAttemptSuccessful);
  // Offline the learner is still led on, but neither the ranking nor the end of the lesson is
  // announced.
  if (!(yield* select(configSelectors.isOnline))) return;
  if (hasRanking) yield* put(lessonActions.setLeaderboardSummaryDialogIsOpen(true));
  yield* put(lessonActions.finishedPellumLesson(lessonId, hasLeft));
}

/**
 * These must be running before the first lesson is opened, because an action that was dispatched
 * earlier isn't seen. The summary's closing arrives here whether the learner or a workflow has
 * closed it, so the way on exists only once.
 */
export function* lessonRoadWatchers() {
  yield* takeEvery(lessonActions.openLesson, openLessonWorkflow);
  yield* takeEvery(lessonActions.finishAttemptLesson, finishAttemptWorkflow);
  yield* takeEvery(lessonActions.updateLessonCompleted, lessonCompletedWorkflow);
  yield* takeEvery(lessonActions.updateLessonFailed, lessonFailedWorkflow);
  yield* takeEvery(lessonActions.updateLessonOpened, lessonOpenedWorkflow);
  yield* takeEvery(lessonActions.closeLesson, closeLessonWorkflow);
  yield* takeEvery(lessonActions.closeLessonSummaryDialog, afterSummaryWorkflow);
}
