import { formatDistanceToNow, formatISO } from 'date-fns';
import { format } from 'date-fns/format';
import type { RootState } from '@/core/store/state';
import { prettyList } from '@/core/texts/prettyList';
import { removeUtcOffset } from '@/core/utilities';
import { isAvailableForPlatform } from '../availability';
import { findCourseSummary } from '../courses/summaries';
import { getUnlockDetails, isLockedFromCompletion, isLockedFromLastAttempt, isLockedToday } from '../lessons/locks';
import { lessonSelectors } from '../lessons/selectors';
import type { LessonSummary } from '../lessons/state';
import type { PlanningWindow } from '../records';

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

export const nameList = (titles: string[], noun: 'lesson' | 'course') => ({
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

/** The first reason that applies. */
export function explainLockedCourse(courseId: string, state: RootState): string {
  const summary = findCourseSummary(courseId, state);
  if (summary?.sequentialPlaylists?.length) return __l10n.html('locked.course.playlist-no-redirect');
  const dates = dateText('course', summary?.planning);
  if (dates) return dates;
  const prerequisites = (summary?.prerequisites ?? []).flatMap(({ title }) => title || []);
  return prerequisites.length
    ? __l10n.html('locked.course.prerequisites', nameList(prerequisites, 'course'))
    : __l10n.html('locked.course.default');
}
