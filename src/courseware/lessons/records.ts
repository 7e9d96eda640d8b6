import { createSelector, weakMapMemoize } from 'reselect';
import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { fixFileUrls } from '@/courseware/offlineFiles';
import { type LessonProgress, type LessonsProgress, lessonProgressUpdaters } from './progress';
import type { Lesson } from './state';

const { isOnlineOrWeb } = configSelectors;

const storedProgress = ({ courseware }: RootState) => courseware.lessons.lessonsProgress;
const copiedLessons = ({ offline }: RootState) => offline.courseware.lessons.lessons;
const copiedProgress = ({ offline }: RootState) => offline.courseware.lessons.lessonsProgress;

/** Remembers its results: while others learn on, a lesson's progress stays the same object. */
const newest = weakMapMemoize(lessonProgressUpdaters.mergeLessonProgress);

/**
 * A lesson on the device can be ahead of the back end, or behind it when the learner went on elsewhere. Of the rest of its
 * course the device knows only how things stood, which counts until the back end has answered.
 */
export const getLessonsProgress: (state: RootState) => LessonsProgress = createSelector(
  [storedProgress, copiedProgress, copiedLessons],
  (stored, copied, onDevice) => {
    const changed: LessonsProgress = {};
    for (const [id, copy] of Object.entries(copied)) {
      const record = recordOf(stored, id);
      if (!record) changed[id] = copy;
      else if (Object.hasOwn(onDevice, id) && newest(copy, record) !== record) changed[id] = newest(copy, record);
    }
    return Object.keys(changed).length ? { ...stored, ...changed } : stored;
  },
);

/** Whether it can be opened without a connection. */
export const isLessonOnDevice = (lessonId: string, { offline }: RootState): boolean =>
  Object.hasOwn(offline.courseware.lessons.lessons, lessonId);

/** Without a connection a lesson can only be opened once all of it is on the device. */
export function getLesson(lessonId: string, state: RootState): Lesson | undefined {
  const { courseware, offline } = state;
  const isCopyUsed = !isOnlineOrWeb(state) && recordOf(offline.status, lessonId)?.progress === 100;
  if (!isCopyUsed) return recordOf(courseware.lessons.lessons, lessonId);
  const copy = recordOf(offline.courseware.lessons.lessons, lessonId);
  return copy ? fixFileUrls(copy) : undefined;
}

/** Until the learner's progress has been told, nobody knows whether a lesson is open. Copies on the device open anyway. */
export const isLessonProgressKnown = (lessonId: string, state: RootState): boolean =>
  !isOnlineOrWeb(state) ||
  Object.hasOwn(state.courseware.lessons.withoutProgress, lessonId) ||
  getLessonProgress(lessonId, state) !== undefined;

/** A lesson waits for others, too. */
export const areLocksKnown = ({ id, prerequisites }: Lesson, state: RootState): boolean =>
  [id, ...(prerequisites ?? [])].every((lessonId) => isLessonProgressKnown(lessonId, state));

export const getLessonProgress = (lessonId: string, state: RootState): LessonProgress | undefined =>
  recordOf(getLessonsProgress(state), lessonId);
