import { __persistedStore } from '@/core/store/createAppStore';
import { call, select } from '@/core/store/effects';
import { recordOf } from '@/core/utilities';

/** Where the store holds the lessons that are on the device. */
export const lessonCopies = ['offline', 'courseware', 'lessons', 'lessons'] as const;

/** A copy from an earlier visit is `null` until its lesson is opened. */
export function* readLessonCopy(lessonId: string) {
  const { lessons } = (yield* select()).offline.courseware.lessons;
  if (recordOf(lessons, lessonId) === null) yield* call(() => __persistedStore.load([...lessonCopies, lessonId]));
}
