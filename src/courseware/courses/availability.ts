import { weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { isCourseInAvailableDates } from '../availability';
import { getCourseProgress } from './records';
import type { Course } from './state';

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

const locksOf = (courseId: string, { courseware }: RootState) =>
  recordOf(courseware.playlists.playlistProgressesByCourseId, courseId);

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
