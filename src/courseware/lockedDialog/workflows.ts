import { Monitoring } from '@/core/monitoring/monitoring';
import { put, select, takeEvery, takeLatest } from '@/core/store/effects';
import { getCourse } from '../courses/records';
import { documentSelectors } from '../documents/selectors';
import { lessonActions } from '../lessons/actions';
import { lessonActivitySelectors } from '../lessons/activities';
import { lockedDialogActions } from './actions';
import { explainLockedCourse, explainLockedLesson, nameList } from './reasons';

type Request<Name extends keyof typeof lockedDialogActions> = ReturnType<(typeof lockedDialogActions)[Name]>;

export function* lockedLessonWorkflow({ payload }: Request<'openLockedLesson'>) {
  const { shouldOpenDialog, lockedLessonId, lessonType, redirectParams } = payload;
  const state = yield* select();
  const row = lessonActivitySelectors.findLessonSummaryWithProgress(lockedLessonId, lessonType)(state);
  const text = explainLockedLesson(row, state);
  yield* put(
    lockedDialogActions.openLockedDialog(shouldOpenDialog, __l10n.t('locked.lesson.title'), text, redirectParams),
  );
}

export function* lockedCourseWorkflow({ payload }: Request<'openLockedCourse'>) {
  const { shouldOpenDialog, lockedCourseId, redirectParams } = payload;
  const title = __l10n.t('locked.course.title');
  if (redirectParams.shouldRedirect && redirectParams.routeName === 'playlist') {
    const acceptText = __l10n.t('locked.course.playlist-accept');
    const text = __l10n.html('locked.course.playlist');
    yield* put(lockedDialogActions.openLockedDialog(shouldOpenDialog, title, text, redirectParams, acceptText));
    return;
  }
  const text = yield* select((state) => explainLockedCourse(lockedCourseId, state));
  yield* put(lockedDialogActions.openLockedDialog(shouldOpenDialog, title, text, redirectParams));
}

export function* lockedBriefcaseWorkflow({ payload: { lockedBriefcaseId } }: Request<'openLockedBriefcase'>) {
  const state = yield* select();
  const document = documentSelectors.getCourseDocumentWithProgress(lockedBriefcaseId, state);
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
  const titles = documentSelectors
    .getDocumentPrerequisites(
      courseId,
      document,
    )(state)
    .map(({ title }) => title);
  const text = __l10n.html('locked.document.prerequisites', nameList(titles, 'lesson'));
  yield* put(lockedDialogActions.openLockedDialog(false, __l10n.t('locked.document.title'), text));
}

/** The lesson on a phone's screen has become available while the dialog still says why it was not. */
export function* closeWhenAvailableWorkflow() {
  const state = yield* select();
  const { route, lessonId } = state.navigation;
  if (!state.lockedDialog.isOpen || route !== 'lesson' || __router.isSplitViewLayout('lesson')) return;
  if (lessonActivitySelectors.isLessonAvailableForActivity(state, lessonId, 'Lesson')) {
    yield* put(lockedDialogActions.closeLockedDialog());
  }
}

export function* lockedDialogWatchers() {
  yield* takeLatest(lockedDialogActions.openLockedLesson, lockedLessonWorkflow);
  yield* takeLatest(lockedDialogActions.openLockedCourse, lockedCourseWorkflow);
  yield* takeLatest(lockedDialogActions.openLockedBriefcase, lockedBriefcaseWorkflow);
  yield* takeEvery(
    [lessonActions.updateLessonsUnlock, lessonActions.fetchLessonsProgressSuccess],
    closeWhenAvailableWorkflow,
  );
}
