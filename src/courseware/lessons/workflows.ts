import { configSelectors } from '@/core/config/selectors';
import { Monitoring } from '@/core/monitoring/monitoring';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { whileShown } from '@/core/router/leaving';
import type { RouteMatch } from '@/core/router/routes';
import { all, put, select, takeEvery, takeLatest } from '@/core/store/effects';
import { appTracker, trackingPlan } from '@/core/tracking/tracking';
import { courseActions } from '../courses/actions';
import { getCourse } from '../courses/records';
import { loadCourseAccess, lookBriefly } from '../courses/workflows';
import { coursewareLoadingActions } from '../loading/actions';
import { lockedDialogActions } from '../lockedDialog/actions';
import { goHome, type LockedDialogRedirectParams, stay } from '../lockedDialog/state';
import { slideProgressActions } from '../slideProgress/actions';
import { lessonActions, lessonActivityActions } from './actions';
import { findCourseId, lessonActivitySelectors } from './activities';
import { lessonHelpers } from './helpers';
import { fetchPrerequisiteLessons, updateLocks } from './prerequisites';
import { recallLesson } from './recall';
import { areLocksKnown, getLesson, isLessonDone, isLessonProgressKnown } from './records';
import type { ActivityType, LessonSummary } from './state';

/** A lesson with everything that playing it takes. The learner's open attempt comes when it comes. */
function* fetchLessonWithProgressWorkflow({ payload }: ReturnType<typeof lessonActions.fetchLessonWithProgress>) {
  const { lessonId, withLoading } = payload;
  if (withLoading) yield* put(coursewareLoadingActions.startLoading());
  // Also while there is a connection, which may go before the learner does.
  yield* recallLesson(lessonId);
  yield* put(lessonActions.fetchLessonAttempt(lessonId));
  const [lesson, progress, slideProgress] = yield* all([
    waitForOutcome(lessonActions.fetchLesson(lessonId)),
    waitForOutcome(lessonActions.fetchLessonsProgress([lessonId])),
    waitForOutcome(slideProgressActions.fetchSlidesProgress([lessonId])),
  ]);
  const failure = [lesson, progress, slideProgress].find((outcome) => !hasSucceeded(outcome));
  const record = hasSucceeded(lesson) ? lesson.payload.items[0] : undefined;
  if (failure || !record) {
    const error = failure?.payload as ReturnType<typeof lessonActions.fetchLessonFailure>['payload'];
    yield* put(lessonActions.fetchLessonWithProgressFailure(payload, error));
    return;
  }
  if (!getCourse(record.courseId, yield* select()))
    yield* put(courseActions.fetchSyncCourse(record.courseId, withLoading));
  if (record.prerequisites?.length) {
    yield* waitForOutcome(lessonActions.fetchPrerequisitesProgress(record.prerequisites));
    if (!areLocksKnown(record, yield* select())) {
      yield* put(lessonActions.fetchLessonWithProgressFailure(payload));
      return;
    }
  }
  if (withLoading) yield* put(coursewareLoadingActions.stopLoading());
  yield* put(lessonActions.fetchLessonWithProgressSuccess(payload, undefined));
}

/** Each lock that has really opened, once. */
function* lessonsUnlockedTrackingWorkflow({ payload }: ReturnType<typeof lessonActions.updateLessonsUnlock>) {
  const state = yield* select();
  for (const { id, title: value, unlocked, wasUnlocked } of payload.items) {
    if (!unlocked || wasUnlocked !== false) continue;
    const courseVersionNumber = getLesson(id, state)?.courseVersionNumber;
    appTracker.trackEvent({ type: 'event', name: 'lesson-unlocked', id, value, courseVersionNumber });
    trackingPlan.lessonUnlocked({ id, value });
  }
}

/** Some screens say in place why an activity is locked; where there is nothing else to see, the dialog leads home. */
function lockedActivityDialog(): [isOpen: boolean, redirect: LockedDialogRedirectParams] {
  const { routeName } = __router.getMain();
  switch (routeName) {
    case 'course':
    case 'lesson':
      return [false, stay];
    case 'assignment':
    case 'conference':
    case 'discussion':
      return [true, __router.isSplitViewLayout(routeName) ? goHome : stay];
    default:
      return [true, goHome];
  }
}

/**
 * Not every kind of activity comes with the progress that tells whether it is open. What it waits for may have been done
 * elsewhere since it was last heard of.
 */
function* fetchLockProgress({ lessonId, prerequisites }: LessonSummary) {
  const state = yield* select();
  if (!configSelectors.isOnline(state)) return;
  const ids = [lessonId, ...(prerequisites ?? []).map(({ id }) => id)];
  const toDo = ids.slice(1).filter((id) => !isLessonDone(id, state));
  const unknown = ids.filter((id) => !isLessonProgressKnown(id, state));
  const wanted = [...new Set([...unknown, ...toDo])];
  if (!wanted.length) return;
  const looked = fetchPrerequisiteLessons(wanted);
  yield* unknown.length ? looked : lookBriefly(looked);
}

/** Loads what tells whether an activity is open. Brings whether there is one. */
export function* loadActivityAccess(id: string, type: ActivityType) {
  const findRow = lessonActivitySelectors.findLessonSummaryWithProgress(id, type);
  const known = yield* select(findRow);
  if (!known) {
    Monitoring.captureEvent("Opened a lesson activity that doesn't exist", 'error', { id, type });
    __router.navigate('home', {}, true);
    return false;
  }
  // The course comes first: what it lists has not been withdrawn.
  const courseId = findCourseId(id, type, yield* select());
  if (courseId) yield* loadCourseAccess(courseId);
  const row = (yield* select(findRow)) ?? known;
  yield* fetchLockProgress(row);
  yield* updateLocks([row]);
  return true;
}

/** Tells whoever has opened or pressed an activity why it is locked. */
export function* explainActivityLock(id: string, type: ActivityType) {
  if (yield* select(lessonActivitySelectors.isLessonAvailableForActivity, id, type)) return;
  trackingPlan.tapLockedLesson();
  const [isOpen, redirect] = lockedActivityDialog();
  yield* put(lockedDialogActions.openLockedLesson(isOpen, id, type, redirect));
}

function* activityPressed({ id, type }: ReturnType<typeof lessonActivityActions.didOpenLessonActivity>['payload']) {
  if (!(yield* loadActivityAccess(id, type))) return;
  yield* explainActivityLock(id, type);
  yield* put(lessonActivityActions.didOpenLessonActivityCompleted());
}

function didOpenLessonActivityWorkflow({ payload }: ReturnType<typeof lessonActivityActions.didOpenLessonActivity>) {
  const { routeName, params } = lessonHelpers.toRoute(payload.id, payload.type);
  // It may also have been pressed in a list, or be played.
  const match = __router.isShown(routeName, params) ? ({ routeName, params } as RouteMatch) : undefined;
  return whileShown(activityPressed(payload), match);
}

export function* lessonWatchers() {
  yield* takeEvery(lessonActions.fetchLessonWithProgress, fetchLessonWithProgressWorkflow);
  yield* takeEvery(lessonActions.updateLessonsUnlock, lessonsUnlockedTrackingWorkflow);
  yield* takeLatest(lessonActivityActions.didOpenLessonActivity, didOpenLessonActivityWorkflow);
}
