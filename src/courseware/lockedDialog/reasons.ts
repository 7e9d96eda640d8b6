/*
 * Works out why a lesson, course or document is closed and returns the text for it, with a way on
 * where there is something to do first. For lessons and courses the checks run in a fixed order
 * and the first hit returns, so their order decides which reason the learner reads. An empty
 * `contentText` means that nothing can be named yet, not that the item is open. The functions only
 * read the state they are given, and they take it for granted that the item is locked: lessons and
 * courses end in a default text when no check applies.
 */
import { readDay } from '@/core/clock';
import type { RootState } from '@/core/store/state';
import { formatDate, relativeTime } from '@/core/texts/dates';
import { prettyList } from '@/core/texts/prettyList';
import { recordOf } from '@/core/utilities';
import type { Closure } from '@/design/access/LockedOverlay';
import { isAvailableForPlatform, isCourseInAvailableDates, isInAvailableDates, isOver } from '../availability';
import { type CourseAvailability, getCourseAccess, getCoursePlanning, isAccessAwaited } from '../courses/availability';
import { getPrerequisitesToDo } from '../courses/prerequisites';
import { findCourseSummary } from '../courses/summaries';
import { documentSelectors } from '../documents/selectors';
import type { BriefcaseDocument } from '../documents/state';
import { getUnlockDetails, isLockedFromCompletion, isLockedFromLastAttempt, isLockedToday } from '../lessons/locks';
import { isLessonProgressKnown } from '../lessons/records';
import { lessonSelectors } from '../lessons/selectors';
import type { LessonSummary } from '../lessons/state';
import type { PlanningWindow } from '../records';

/** Why something is closed. Its text is empty while the names in it are still on their way. */
type Reason = Omit<Closure, 'title'>;

/** For an item outside its window. */
function dateText(kind: 'lesson' | 'course', { startDateTime, endDateTime }: PlanningWindow): string {
  // The end is looked at first: once it has passed, the text names the end date. Any other window
  // counts as not yet begun, which holds because both callers come here only after finding the
  // item outside its dates.
  const [reason, date = ''] = isOver(endDateTime)
    ? (['expired', endDateTime] as const)
    : (['premature', startDateTime] as const);
  return __l10n.html(`locked.${kind}.${reason}`, { date: formatDate(readDay(date), 'PPPP') });
}

/**
 * The list is already marked up when it leaves here, so it goes in under `markup` and not as a
 * plain string like the dates and platforms.
 */
const nameList = (titles: string[], noun: 'lesson' | 'course') => ({
  prerequisites: { markup: prettyList(titles, 3, { wrap: 'strong', amp: '&', noun }) },
});

/**
 * Shared by lessons and documents, although the key of the text speaks of a document.
 */
const toLesson = (id: string): Closure['wayOn'] => ({
  text: __l10n.t('locked.document.go-to-prerequisite'),
  match: { routeName: 'lesson', params: { id } },
});

/**
 * Gives nothing when the last attempt is not the cause or has no unlock date, so that
 * `explainLockedLesson` can fall back to its default text.
 */
function attemptText(row: LessonSummary): string | undefined {
  const details = getUnlockDetails(row, row.progress);
  if (!isLockedFromLastAttempt(row, row.progress) || !details?.unlockDate) return undefined;
  const unlocked = relativeTime(details.unlockDate);
  // Two sentences have just one joint, so replacing the first match is enough: "A。 B。" becomes
  // "A。B。", while "A. B." keeps its blank.
  const sentences = [
    __l10n.html('locked.attempt.duration', { count: details.duration }),
    __l10n.html('locked.attempt.date', { unlocked }),
  ];
  // The wide full stop brings its own blank.
  return sentences.join(' ').replace('。 ', '。');
}

/** The first reason that applies. */
export function explainLockedLesson(row: LessonSummary, state: RootState): Reason {
  const { planning, progress } = row;
  // A lesson without planning has no window to miss and goes on to the next check.
  if (planning && !isInAvailableDates(planning.startDateTime, planning.endDateTime))
    return { contentText: dateText('lesson', planning) };
  // The result is itself the last part of the text's key, so each value it can take needs a text
  // under `locked`.
  const today = isLockedToday(progress, state);
  if (today) return { contentText: __l10n.html(`locked.${today}`) };
  // A lesson without a list of prerequisites counts as having none.
  const ids = (row.prerequisites ?? []).map(({ id }) => id);
  const next = lessonSelectors.getFirstIncompleteLessonId(ids)(state);
  if (next) {
    // While records are loading, a prerequisite may look incomplete only because its progress has
    // not come. With prerequisites a and b and nothing known of b, the text stays empty; once
    // loading has ended, the names are given even if b is still unknown.
    if (state.courseware.isLoading && !ids.every((id) => isLessonProgressKnown(id, state))) return { contentText: '' };
    const names = nameList(lessonSelectors.getLessonPrerequisites(row)(state), 'lesson');
    // The text names the prerequisites, but the way on leads to the first incomplete one.
    return { contentText: __l10n.html('locked.lesson.prerequisites', names), wayOn: toLesson(next) };
  }
  if (!isAvailableForPlatform(row)) {
    const platforms = (row.platformsAvailable ?? []).join(', ');
    return { contentText: __l10n.html('locked.lesson.platform', { platforms }) };
  }
  // This and the attempt come last, so a lesson that also waits for a prerequisite names the
  // prerequisite.
  if (isLockedFromCompletion(row, progress)) return { contentText: __l10n.html('locked.attempt.completion') };
  return { contentText: attemptText(row) ?? __l10n.html('locked.default') };
}

/** As long as nobody knows which paths hold a course closed, each that goes in order does. */
function isHeldByPath(courseId: string, { lockedInPlaylists }: CourseAvailability, state: RootState): boolean {
  // A record for the course settles it, and then the locks found by `getCourseAccess` decide.
  // Without one, a single sequential playlist in the summary is enough to hold the course; a
  // course without a summary is not held.
  if (recordOf(state.courseware.playlists.playlistProgressesByCourseId, courseId)) return lockedInPlaylists.length > 0;
  return Boolean(findCourseSummary(courseId, state)?.sequentialPlaylists?.length);
}

/** The first reason that applies. */
export function explainLockedCourse(courseId: string, state: RootState, playlistId?: string): Reason {
  const access = getCourseAccess(courseId, state, playlistId);
  // Comes before dates and prerequisites, so a course held by a path gives that reason even if its
  // dates have passed as well.
  if (isHeldByPath(courseId, access, state)) return { contentText: __l10n.html('locked.course.playlist-no-redirect') };
  const planning = getCoursePlanning(courseId, state);
  if (!isCourseInAvailableDates(planning.startDateTime, planning.endDateTime))
    return { contentText: dateText('course', planning) };
  // Titles can be undefined here, and the next two steps depend on that: first to wait for them,
  // then to leave them out.
  const titles = getPrerequisitesToDo(courseId, state).map(({ title }) => title);
  if (isAccessAwaited(state) && titles.includes(undefined)) return { contentText: '' };
  // Drops undefined and empty titles: "A", undefined and "" leave just "A". If none is left, the
  // default text is used instead of a sentence with an empty list.
  const names = titles.flatMap((title) => title || []);
  const reason = names.length ? 'prerequisites' : 'default';
  return { contentText: __l10n.html(`locked.course.${reason}`, nameList(names, 'course')) };
}

/** A path leads to the courses that come first. */
export const explainCourseInPath = (playlistId: string): Reason => ({
  contentText: __l10n.html('locked.course.playlist'),
  wayOn: {
    text: __l10n.t('locked.course.playlist-accept'),
    match: { routeName: 'playlist', params: { id: playlistId } },
  },
});

/** The lessons that still hold a document closed. */
export function explainLockedDocument(document: BriefcaseDocument, state: RootState): Reason {
  const toDo = documentSelectors.getDocumentPrerequisites(document.courseId, document)(state);
  const [next] = toDo;
  // While access is awaited, each lesson on the list must have known progress, since one of them
  // may turn out to be completed. Afterwards the list is taken as it is.
  const isKnown = !isAccessAwaited(state) || toDo.every(({ prereqId }) => isLessonProgressKnown(prereqId, state));
  // The text is also empty when no lesson is left to do. There is no default text here as there is
  // for lessons and courses.
  if (!next || !isKnown) return { contentText: '' };
  const names = nameList(
    toDo.map(({ title }) => title),
    'lesson',
  );
  return { contentText: __l10n.html('locked.document.prerequisites', names), wayOn: toLesson(next.prereqId) };
}
