/*
 * Answers requests about locked items by finding their title and text and putting them into
 * `openLockedDialog`. Lessons and documents get theirs from `closureOf`, courses straight from the
 * reasons. Requests for lessons and courses carry their own redirect and say whether to open, and
 * both are passed on unchanged. A further workflow listens to lesson updates and closes a dialog
 * that no longer holds true.
 */
import { Monitoring } from '@/core/monitoring/monitoring';
import { put, select, takeEvery, takeLatest } from '@/core/store/effects';
import { getCourse } from '../courses/records';
import { documentSelectors } from '../documents/selectors';
import { lessonActions } from '../lessons/actions';
import { lessonActivitySelectors } from '../lessons/activities';
import { lockedDialogActions } from './actions';
import { closureOf } from './closures';
import { explainCourseInPath, explainLockedCourse } from './reasons';

/** A path can hold a course closed that is open elsewhere. */
function getMainPlaylistId(): string | undefined {
  // The parameters are read as a playlist's only after the route name has confirmed it.
  const { routeName, params } = __router.getMain();
  return routeName === 'playlist' ? (params as { id: string }).id : undefined;
}

/** The request says whether the dialog opens and where it leads. */
function* lockedLessonWorkflow({ payload }: ReturnType<typeof lockedDialogActions.openLockedLesson>) {
  const { shouldOpenDialog, lockedLessonId, lessonType, redirectParams } = payload;
  const closure = yield* select(closureOf.activity(lockedLessonId, lessonType));
  // The defaults replace only what is undefined. A text that is empty because names are still
  // awaited stays empty and does not turn into the default.
  const { title = __l10n.t('locked.lesson.title'), contentText = __l10n.html('locked.default') } = closure ?? {};
  yield* put(lockedDialogActions.openLockedDialog(shouldOpenDialog, title, contentText, redirectParams));
}

function* lockedCourseWorkflow({ payload }: ReturnType<typeof lockedDialogActions.openLockedCourse>) {
  const { shouldOpenDialog, lockedCourseId, redirectParams } = payload;
  const title = __l10n.t('locked.course.title');
  const { shouldRedirect, routeName, params } = redirectParams;
  // A request that leads to a playlist is explained by that path alone, without looking at the
  // course. Any other is explained from the store, with the playlist on the main screen, if there
  // is one, taken into account.
  const playlistId = shouldRedirect && routeName === 'playlist' ? (params as { id: string }).id : undefined;
  const { contentText, wayOn } = playlistId
    ? explainCourseInPath(playlistId)
    : yield* select((state) => explainLockedCourse(lockedCourseId, state, getMainPlaylistId()));
  // Only the text of the way on is used, for the accept button; where accepting leads is up to
  // `redirectParams`. `explainLockedCourse` gives no way on, so the button then gets no text from
  // here.
  yield* put(lockedDialogActions.openLockedDialog(shouldOpenDialog, title, contentText, redirectParams, wayOn?.text));
}

function* lockedBriefcaseWorkflow({
  payload: { lockedBriefcaseId },
}: ReturnType<typeof lockedDialogActions.openLockedBriefcase>) {
  // Taken once, so that the document, its course and the closure are all read from the same state.
  const state = yield* select();
  const document = documentSelectors.getDocument(lockedBriefcaseId, state);
  // Without the document its course cannot be looked up either, so this reports and ends before
  // anything is put.
  if (!document) {
    const message = 'Opened a locked briefcase document that is not in the store?';
    Monitoring.captureEvent(message, 'warning', { lockedBriefcaseId });
    return;
  }
  const { courseId } = document;
  if (!getCourse(courseId, state)) {
    const message = 'Opened a locked briefcase document that has no course in the store?';
    Monitoring.captureEvent(message, 'warning', { courseId, lockedBriefcaseId });
    return;
  }
  const closure = closureOf.document(lockedBriefcaseId)(state);
  // Passes `false` and no redirect: this workflow supplies the texts but does not ask for the
  // dialog to open.
  if (closure) yield* put(lockedDialogActions.openLockedDialog(false, closure.title, closure.contentText));
}

/** The lesson on a phone's screen has become available while the dialog still says why it was not. */
function* closeWhenAvailableWorkflow() {
  const state = yield* select();
  const { routeName, params } = __router.getMain();
  // The dialog's state does not say which lesson it is about, so the lesson in the main route
  // stands for it. With a split view, or on any other route, that would not hold and the dialog is
  // left alone.
  if (!state.lockedDialog.isOpen || routeName !== 'lesson' || __router.isSplitViewLayout('lesson')) return;
  if (lessonActivitySelectors.isLessonAvailableForActivity(state, params.id, 'Lesson')) {
    yield* put(lockedDialogActions.closeLockedDialog());
  }
}

export function* lockedDialogWatchers() {
  yield* takeLatest(lockedDialogActions.openLockedLesson, lockedLessonWorkflow);
  yield* takeLatest(lockedDialogActions.openLockedCourse, lockedCourseWorkflow);
  yield* takeLatest(lockedDialogActions.openLockedBriefcase, lockedBriefcaseWorkflow);
  // Neither action's payload is used: each run looks at the store as it is by then.
  yield* takeEvery(
    [lessonActions.updateLessonsUnlock, lessonActions.fetchLessonsProgressSuccess],
    closeWhenAvailableWorkflow,
  );
}
