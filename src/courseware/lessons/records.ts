import { createSelector } from 'reselect';
import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { recordOrCopy, withCopies } from '../offline/copies';
import type { LessonProgress, LessonsProgress } from './progress';
import type { Lesson } from './state';

const { isOnlineOrWeb } = configSelectors;

export const getLessonsProgress: (state: RootState) => LessonsProgress = createSelector(
  [
    ({ courseware }: RootState) => courseware.lessons.lessonsProgress,
    ({ offline }: RootState) => offline.courseware.lessons.lessonsProgress,
  ],
  withCopies,
);

/** Whether it can be opened without a connection. */
export const isLessonOnDevice = (lessonId: string, { offline }: RootState): boolean =>
  Object.hasOwn(offline.courseware.lessons.lessons, lessonId);

/** A copy counts once all of it is on the device. */
export function getLesson(lessonId: string, state: RootState): Lesson | undefined {
  const { courseware, offline } = state;
  const { playedLesson } = courseware.lessons;
  if (playedLesson?.id === lessonId) return playedLesson;
  const isWhole = recordOf(offline.status, lessonId)?.progress === 100;
  const copy = isWhole ? recordOf(offline.courseware.lessons.lessons, lessonId) : undefined;
  return recordOrCopy(recordOf(courseware.lessons.lessons, lessonId), copy, state);
}

/** Until the learner's progress has been told, nobody knows whether a lesson is open. Copies on the device open anyway. */
export const isLessonProgressKnown = (lessonId: string, state: RootState): boolean =>
  !isOnlineOrWeb(state) ||
  Object.hasOwn(state.courseware.lessons.withoutProgress, lessonId) ||
  getLessonProgress(lessonId, state) !== undefined;

/** A lesson waits for others, too. One on the device keeps its lock where nobody tells of them. */
export const areLocksKnown = ({ id, prerequisites }: Lesson, state: RootState): boolean =>
  isLessonProgressKnown(id, state) &&
  (isLessonOnDevice(id, state) || (prerequisites ?? []).every((before) => isLessonProgressKnown(before, state)));

export const getLessonProgress = (lessonId: string, state: RootState): LessonProgress | undefined =>
  recordOf(getLessonsProgress(state), lessonId);

/** A course that has loaded lists it. */
export const isLessonListed = (id: string, { courseware }: RootState): boolean =>
  Object.values(courseware.courses.courses).some(({ lessonSummaries }) =>
    lessonSummaries.some(({ lessonId }) => lessonId === id),
  );

/**
 * Nothing waits for a lesson any longer that the learner has completed, or can't. The back end may say of any assignment or
 * discussion that nobody has access to it as a lesson: what a course lists is there.
 */
export const isLessonDone = (lessonId: string, state: RootState): boolean =>
  Boolean(getLessonProgress(lessonId, state)?.completed) ||
  (Object.hasOwn(state.courseware.lessons.withdrawn, lessonId) && !isLessonListed(lessonId, state));
