import { addMinutes, isWeekend } from 'date-fns';
import { weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';
import { addDays } from '@/core/utilities';
import { userSelectors } from '@/session/user/selectors';
import { isAvailableForPlatform, isInAvailableDates } from '../availability';
import type { LessonProgress } from './progress';
import { getLessonProgress } from './records';
import type { Lesson, LessonSummary } from './state';

/** An activity by itself, or as its course lists it. */
export type LessonItem = Lesson | LessonSummary;

type Restricted = Pick<LessonItem, 'features'>;

export const activityId = (item: LessonItem): string => (item.typeName === 'LessonSummary' ? item.lessonId : item.id);

const restrictionOf = (lesson?: Restricted) => lesson?.features?.attemptRestrictionApiResource;

/** How long a lesson stays closed after a failed attempt, and until when. */
export function getUnlockDetails(lesson?: Restricted, progress?: LessonProgress) {
  if (!lesson || !progress) return undefined;
  const duration = restrictionOf(lesson)?.lockIntervalMin ?? 0;
  const { lastFailedAttemptDate } = progress;
  const unlockDate = lastFailedAttemptDate ? addMinutes(new Date(lastFailedAttemptDate), duration) : null;
  return { enabled: duration !== 0, duration, unlockDate, timestamp: unlockDate?.getTime() ?? null };
}

export function isLockedFromLastAttempt(lesson?: Restricted, progress?: LessonProgress): boolean {
  const details = getUnlockDetails(lesson, progress);
  if (!details?.enabled || !progress?.numberOfFailedAttempts) return false;
  return (details.timestamp ?? 0) > Date.now();
}

/** Some lessons may be completed only once. */
export const isOnceOnly = (lesson?: Restricted): boolean => Boolean(restrictionOf(lesson)?.shouldLockOnCompletion);

export const isLockedFromCompletion = (lesson?: Restricted, progress?: LessonProgress): boolean =>
  Boolean(isOnceOnly(lesson) && progress?.completed);

/** The list grows with every lesson, and each row of a course asks for it. */
const timesOf = weakMapMemoize((dates?: string[] | null) => (dates ?? []).map((date) => Date.parse(date)));

/** Since this time yesterday, by the learner's clock: also when that was set forward or back in between. */
function lessonsOfToday(completedDates?: string[] | null): number {
  const now = new Date();
  const [begin, end] = [addDays(now, -1).getTime(), addDays(now, 1).getTime()];
  return timesOf(completedDates).filter((time) => begin < time && time < end).length;
}

/** Why the learner's organisation lets nobody learn any more today; "" when it does. */
export function isLockedToday(progress: LessonProgress | undefined, { user }: RootState): 'limit' | 'weekend' | '' {
  if (!progress || !user.ks || userSelectors.isReviewer(user)) return '';
  const { content, lessonCompletedDates } = user.ks;
  const limit = progress.completed ? 0 : content?.nbLessonsPerDay;
  if (limit && lessonsOfToday(lessonCompletedDates) >= limit) return 'limit';
  return content?.lessonOnWeekends === false && isWeekend(Date.now()) ? 'weekend' : '';
}

export const isLocked = (lesson: LessonItem, progress: LessonProgress, state: RootState): boolean =>
  !isAvailableForPlatform(lesson) ||
  isLockedFromCompletion(lesson, progress) ||
  isLockedFromLastAttempt(lesson, progress) ||
  isLockedToday(progress, state) !== '' ||
  !progress.unlocked;

export function isLessonAvailable(item: LessonItem | undefined, state: RootState): boolean {
  if (!item) return false;
  if (item.lessonType === 'Conference' || userSelectors.isReviewer(state.user)) return true;
  const { startDateTime, endDateTime } = (item.typeName === 'LessonSummary' && item.planning) || {};
  if (!isInAvailableDates(startDateTime, endDateTime)) return false;
  const progress = getLessonProgress(activityId(item), state);
  return !progress || !isLocked(item, progress, state);
}
