import { formatDistanceToNow, formatISO } from 'date-fns';
import { format } from 'date-fns/format';
import { Monitoring } from '@/core/monitoring/monitoring';
import { put, select, takeEvery, takeLatest } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { prettyList } from '@/core/texts/prettyList';
import { removeUtcOffset } from '@/core/utilities';
import { isAvailableForPlatform } from '../availability';
import { getCourse } from '../courses/records';
import { findCourseSummary } from '../courses/summaries';
import { documentSelectors } from '../documents/selectors';
import { lessonActions } from '../lessons/actions';
import { lessonActivitySelectors } from '../lessons/activities';
import { getUnlockDetails, isLockedFromCompletion, isLockedFromLastAttempt, isLockedToday } from '../lessons/locks';
import { lessonSelectors } from '../lessons/selectors';
import type { LessonSummary } from '../lessons/state';
import type { PlanningWindow } from '../records';
import { lockedDialogActions } from './actions';

const dayOf = (date: Date) => formatISO(date, { representation: 'date' });

/** Past and future in whole days, as the window itself counts them: on its last day an item is still there. */
function dateText(kind: 'lesson' | 'course', planning: PlanningWindow = {}): string | undefined {
  const localDate = (text?: string) => (text ? new Date(removeUtcOffset(text)) : undefined);
  const [start, end] = [localDate(planning.startDateTime), localDate(planning.endDateTime)];
  const today = dayOf(new Date());
  if (end && dayOf(end) < today) return __l10n.html(`locked.${kind}.expired`, { date: format(end, 'PPPP') });
  if (start && dayOf(start) > today) return __l10n.html(`locked.${kind}.premature`, { date: format(start, 'PPPP') });
  return undefined;
}

const nameList = (titles: string[], noun: 'lesson' | 'course') => ({
  prerequisites: { markup: prettyList(titles, 3, { wrap: 'strong', amp: '&', noun }) },
});

function attemptText(row: LessonSummary): string | undefined {
  const details = getUnlockDetails(row, row.progress);
  if (!isLockedFromLastAttempt(row, row.progress) || !details?.unlockDate) return undefined;
  const unlocked = formatDistanceToNow(details.unlockDate, { addSuffix: true });
  return `${__l10n.html('locked.attempt.duration', { count: details.duration })} ${__l10n.html('locked.attempt.date', { unlocked })}`;
}

/** The first reason that applies. */
export function explainLockedLesson(row: LessonSummary | undefined, state: RootState): string {
  const dates = dateText('lesson', row?.planning);
  if (!row || dates) return dates ?? __l10n.html('locked.default');
  const today = isLockedToday(row.progress, state);
  if (today) return __l10n.html(`locked.${today}`);
  const prerequisites = lessonSelectors.getLessonPrerequisites(row)(state);
  if (prerequisites.length) return __l10n.html('locked.lesson.prerequisites', nameList(prerequisites, 'lesson'));
  if (!isAvailableForPlatform(row)) {
    return __l10n.html('locked.lesson.platform', { platforms: (row.platformsAvailable ?? []).join(', ') });
  }
  if (isLockedFromCompletion(row, row.progress)) return __l10n.html('locked.attempt.completion');
  return attemptText(row) ?? __l10n.html('locked.default');
}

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
  const summary = yield* select((state) => findCourseSummary(lockedCourseId, state));
  const title = __l10n.t('locked.course.title');
  if (redirectParams.shouldRedirect && redirectParams.routeName === 'playlist') {
    const acceptText = __l10n.t('locked.course.playlist-accept');
    const text = __l10n.html('locked.course.playlist');
    yield* put(lockedDialogActions.openLockedDialog(shouldOpenDialog, title, text, redirectParams, acceptText));
    return;
  }
  const prerequisites = (summary?.prerequisites ?? []).flatMap((course) => course.title || []);
  const text = summary?.sequentialPlaylists?.length
    ? __l10n.html('locked.course.playlist-no-redirect')
    : (dateText('course', summary?.planning) ??
      (prerequisites.length
        ? __l10n.html('locked.course.prerequisites', nameList(prerequisites, 'course'))
        : __l10n.html('locked.course.default')));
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
