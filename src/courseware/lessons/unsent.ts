import { interactionQueue } from '@/core/tracking/interactionQueue';
import { type LessonProgress, lessonProgressUpdaters } from './progress';
import type { StoredLessonAttempt } from './state';

/** Adds the results that are still to be sent to the back end's records, which can't know them yet. */
export function withUnsentResults(progress: LessonProgress[]): LessonProgress[] {
  const results = interactionQueue.getUnsent('attempt').filter(({ successful }) => successful);
  if (!results.length) return progress;
  return progress.map((record) => {
    const { lessonId } = record;
    const scores = results.filter(({ entity }) => entity === lessonId).map(({ score }) => score);
    if (!scores.length) return record;
    const best = Math.max(...scores);
    if (record.completed) return { ...record, bestScore: Math.max(best, record.bestScore ?? 0) };
    const opened = { ...record, opened: true };
    return lessonProgressUpdaters.completeLessonProgress(opened, lessonId, best)[lessonId] ?? record;
  });
}

/** The slides of a lesson that were done or seen. The same slide in a quiz is no part of it. */
const getUnsentSlides = (lessonId: string) =>
  interactionQueue.getUnsent('slide', 'view').flatMap((record) => {
    if (!('id' in record) || !record.id || 'quiz_id' in record) return [];
    return record.lesson_id === lessonId ? [record] : [];
  });

/** How far the learner has come in a run: the back end may not have heard of it yet, nor that it has ended. */
export function withUnsentSlides(lessonId: string, stored: Partial<StoredLessonAttempt>): Partial<StoredLessonAttempt> {
  const hasEnded = (run: string) => interactionQueue.findResult(run) !== undefined;
  const slides = getUnsentSlides(lessonId).filter(({ attempt }) => !hasEnded(attempt));
  // Taken from the last answer, since a view may be recorded after the run has ended.
  const attemptId = slides.findLast(({ type }) => type === 'slide')?.attempt ?? stored.attemptId;
  if (!attemptId || hasEnded(attemptId)) return {};
  const unsent = slides.filter(({ attempt }) => attempt === attemptId);
  return {
    attemptId,
    slides: [
      ...((attemptId === stored.attemptId && stored.slides) || []),
      ...unsent.map((slide) => (slide.type === 'view' ? { id: slide.id } : slide)),
    ],
  };
}
