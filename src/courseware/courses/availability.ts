import { weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { isCourseInAvailableDates } from '../availability';
import type { PlanningWindow } from '../records';
import { courseOrigin } from './origin';
import { getCourse, getCourseProgress, oldIdsOf } from './records';
import type { Course } from './state';
import { findCourseSummary } from './summaries';

export type CourseAvailability = {
  isAvailable: boolean;
  /** The playlists that hold it locked. */
  lockedInPlaylists: string[];
};

const NONE: string[] = [];
const only = weakMapMemoize((playlistId: string) => [playlistId]);

/** The same answer is the same object: screens ask again after every action. */
const availability = weakMapMemoize(
  (isAvailable: boolean, lockedInPlaylists: string[]): CourseAvailability => ({ isAvailable, lockedInPlaylists }),
);

/** A course is free as soon as one of its playlists lets the learner in. */
const playlistsThatLock = weakMapMemoize((lockedBy: Record<string, boolean> = {}): string[] =>
  Object.values(lockedBy).every(Boolean) ? Object.keys(lockedBy) : NONE,
);

/**
 * It follows others, and all of them are completed. The back end may not have heard of that when it said what the playlist
 * locks.
 */
function isReached(courseId: string, playlistId: string, state: RootState): boolean {
  const { playlists, playlistItems } = state.courseware.playlists;
  const ids =
    playlists.find(({ id }) => id === playlistId)?.courseIds ??
    recordOf(playlistItems, playlistId)?.courses.map((course) => course.courseId) ??
    [];
  const place = ids.indexOf(courseId);
  return place > 0 && ids.slice(0, place).every((id) => getCourseProgress(id, state)?.completed);
}

/** For each playlist that holds the course, whether it locks it. */
function locksOf(id: string, state: RootState): Record<string, boolean> | undefined {
  const { playlistProgressesByCourseId } = state.courseware.playlists;
  const isListed = (courseId: string) => Object.hasOwn(playlistProgressesByCourseId, courseId);
  const courseId = isListed(id) ? id : (oldIdsOf(id, state).find(isListed) ?? id);
  const locks = recordOf(playlistProgressesByCourseId, courseId);
  const reached = Object.keys(locks ?? {}).filter((id) => locks?.[id] && isReached(courseId, id, state));
  return reached.length ? { ...locks, ...Object.fromEntries(reached.map((id) => [id, false])) } : locks;
}

type Lockable = Pick<Course, 'isLockedByDefault'>;

export function isCourseAvailable(
  courseId: string,
  start: string | undefined,
  end: string | undefined,
  state: RootState,
  course?: Lockable,
): CourseAvailability {
  const isUnlocked = getCourseProgress(courseId, state)?.unlocked ?? !course?.isLockedByDefault;
  const lockedInPlaylists = playlistsThatLock(locksOf(courseId, state));
  const isAvailable = isUnlocked && isCourseInAvailableDates(start, end) && !lockedInPlaylists.length;
  return availability(isAvailable, lockedInPlaylists);
}

/** As seen from one playlist, which may lock a course that another leaves open. */
export function isCourseAvailableInPlaylist(
  courseId: string,
  playlistId: string | undefined,
  start: string | undefined,
  end: string | undefined,
  state: RootState,
  course?: Lockable,
): CourseAvailability {
  const elsewhere = isCourseAvailable(courseId, start, end, state, course);
  if (!playlistId) return elsewhere;
  const isLocked = locksOf(courseId, state)?.[playlistId] ?? false;
  return availability(!isLocked && elsewhere.isAvailable, isLocked ? only(playlistId) : NONE);
}

/** From when to when a course is open. Where no list that holds it has loaded, its own record says it. */
export function getCoursePlanning(courseId: string, state: RootState): PlanningWindow {
  const listed = findCourseSummary(courseId, state)?.planning;
  const own = getCourse(courseId, state)?.planning;
  return { startDateTime: listed?.startDateTime ?? own?.start, endDateTime: listed?.endDateTime ?? own?.end };
}

/** Whether the learner may open a course, as seen from the playlist that they came by. */
export function getCourseAccess(
  courseId: string,
  state: RootState,
  playlistId = courseOrigin(courseId, state).playlistId,
): CourseAvailability {
  const { startDateTime, endDateTime } = getCoursePlanning(courseId, state);
  return isCourseAvailableInPlaylist(courseId, playlistId, startDateTime, endDateTime, state);
}

/** What tells whether courses are open is on its way. */
export const isAccessAwaited = ({ courseware }: RootState): boolean =>
  courseware.courses.awaitedCourses.length > 0 || courseware.playlists.areLocksAwaited;
