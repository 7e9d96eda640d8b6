import { createSelector } from 'reselect';
import { isOnlineOrWeb } from '@/core/device/network';
import type { RootState } from '@/core/store/state';
import { fixFileUrls } from '@/playback/offline/files';
import { type LessonProgress, type LessonsProgress, lessonProgressUpdaters } from './progress';
import type { Lesson } from './state';

const storedProgress = ({ courseware }: RootState) => courseware.lessons.lessonsProgress;
const copiedProgress = ({ offline }: RootState) => offline.courseware.lessons.lessonsProgress;

/** A lesson on the device can be ahead of the back end, or behind it when the learner went on elsewhere. */
const newestProgress = createSelector([storedProgress, copiedProgress], (stored, copied): LessonsProgress => {
  const newest: LessonsProgress = {};
  for (const [id, copy] of Object.entries(copied)) {
    const record = stored[id];
    if (record) newest[id] = lessonProgressUpdaters.mergeLessonProgress(copy, record);
  }
  return Object.keys(newest).length ? { ...stored, ...newest } : stored;
});

export const getLessons = ({ courseware, offline }: RootState): Record<string, Lesson> =>
  (isOnlineOrWeb() ? courseware : offline.courseware).lessons.lessons;

/** Without a connection a lesson can only be opened once all of it is on the device. */
export function getLesson(lessonId: string, { courseware, offline }: RootState): Lesson | undefined {
  if (isOnlineOrWeb() || offline.status[lessonId]?.progress !== 100) return courseware.lessons.lessons[lessonId];
  const copy = offline.courseware.lessons.lessons[lessonId];
  return copy && fixFileUrls(copy);
}

export const getLessonsProgress = (state: RootState): LessonsProgress =>
  isOnlineOrWeb() ? newestProgress(state) : copiedProgress(state);

export const getLessonProgress = (lessonId: string, state: RootState): LessonProgress | undefined =>
  getLessonsProgress(state)[lessonId] ?? copiedProgress(state)[lessonId] ?? storedProgress(state)[lessonId];
