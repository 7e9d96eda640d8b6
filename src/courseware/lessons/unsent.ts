import { interactionQueue } from '@/core/tracking/interactionQueue';
import { type LessonProgress, lessonProgressUpdaters } from './progress';

/** A result that the back end can't know yet is not taken back by its reply, whatever the device's clock says. */
export function withUnsentResults(progress: LessonProgress[]): LessonProgress[] {
  const results = interactionQueue.getUnsent(({ type, successful }) => type === 'attempt' && successful === true);
  if (!results.length) return progress;
  return progress.map((record) => {
    const { lessonId } = record;
    const scores = results.filter(({ entity }) => entity === lessonId).map(({ score }) => Number(score));
    return scores.length && !record.completed
      ? (lessonProgressUpdaters.completeLessonProgress(record, lessonId, Math.max(...scores))[lessonId] ?? record)
      : record;
  });
}

/** Whether something that was done in a lesson still waits to be sent. */
export const hasUnsentRecords = (lessonId: string): boolean =>
  interactionQueue.getUnsent((record) => record.lesson_id === lessonId).length > 0;
