import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { RecordOf } from '@/core/tracking/records';
import type { Course } from './courses/state';
import { type LessonProgress, lessonProgressUpdaters } from './lessons/progress';
import type { StoredLessonAttempt } from './lessons/state';
import { starRewardRules } from './slideProgress/starRewardRules';
import type { SlideProgressItem } from './slideProgress/state';

type SlideProgress = { totalCount: number; items: SlideProgressItem[] };

type UnsentWork = {
  results: RecordOf<'attempt'>[];
  /** What was done or seen on slides, the oldest first. */
  steps: (RecordOf<'slide' | 'view'> & { id: string; attempt: string })[];
  /** What each slide has brought. */
  stars: Map<string, number>;
  /** What the engine of each slide remembers. */
  states: Map<string, unknown>;
};

/**
 * What the learner has done on this device and the back end has yet to take, by lesson. The queue of records keeps it
 * through a restart; whatever the back end says of a lesson is read together with it.
 */
function getUnsentWork(): Map<string, UnsentWork> {
  const lessons = new Map<string, UnsentWork>();
  const workIn = (lessonId: string): UnsentWork => {
    const work = lessons.get(lessonId) ?? { results: [], steps: [], stars: new Map(), states: new Map() };
    lessons.set(lessonId, work);
    return work;
  };
  const resets = new Map(
    interactionQueue
      .getUnsent('event')
      .filter(({ name }) => name === 'reset-course-completion')
      .map(({ id, timestamp = 0 }) => [id, timestamp]),
  );
  for (const record of interactionQueue.getUnsent('attempt', 'slide-state', 'slide', 'view')) {
    if (record.type === 'attempt') {
      // What came before its course began anew has had its effect.
      if ((record.timestamp ?? 0) > (resets.get(record.courseId) ?? -1)) workIn(record.entity).results.push(record);
    } else if (record.type === 'slide-state') {
      for (const { lessonId, slideId, state } of record.newStates) workIn(lessonId).states.set(slideId, state);
      // The same slide in a quiz is no part of the lesson.
    } else if ('id' in record && record.id && !('quiz_id' in record)) {
      const { steps, stars } = workIn(record.lesson_id);
      steps.push(record);
      if (record.type === 'view' || !starRewardRules.shouldBeRewarded(record)) continue;
      stars.set(record.id, Math.max(stars.get(record.id) ?? 0, record.starsRewarded?.earned ?? 0));
    }
  }
  return lessons;
}

/** The least that it can be: a slide may have brought others that the back end knows of. */
const starsOf = (work?: UnsentWork) => [...(work?.stars.values() ?? [])].reduce((sum, stars) => sum + stars, 0);

/** A failure may close a lesson for a while. One that the back end dates later has been taken, and only its reply was lost. */
function withFailures(known: LessonProgress, results: RecordOf<'attempt'>[]): LessonProgress {
  const last = Date.parse(known.lastFailedAttemptDate ?? '') || 0;
  const times = results.flatMap(({ successful, timestamp = 0 }) =>
    !successful && timestamp > last ? [timestamp] : [],
  );
  if (!times.length) return known;
  return {
    ...known,
    numberOfFailedAttempts: (known.numberOfFailedAttempts ?? 0) + times.length,
    lastFailedAttemptDate: new Date(Math.max(...times)).toISOString(),
  };
}

/** Completion, score, failures and stars. */
export function withUnsentResults(progress: LessonProgress[]): LessonProgress[] {
  const lessons = getUnsentWork();
  return progress.map((known) => {
    const { lessonId, earnedStars = 0 } = known;
    const work = lessons.get(lessonId);
    const stars = starsOf(work);
    const results = work?.results ?? [];
    const record = withFailures(stars > earnedStars ? { ...known, earnedStars: stars } : known, results);
    const scores = results.filter(({ successful }) => successful).map(({ score }) => score);
    if (!scores.length) return record;
    const best = Math.max(...scores);
    if (record.completed) return { ...record, bestScore: Math.max(best, record.bestScore ?? 0) };
    const opened = { ...record, opened: true };
    return lessonProgressUpdaters.completeLessonProgress(opened, lessonId, best)[lessonId] ?? record;
  });
}

/** What each lesson of a course has left to give. */
export function withUnsentStars(course: Course): Course {
  const lessons = getUnsentWork();
  if (!lessons.size) return course;
  const lessonSummaries = course.lessonSummaries.map((summary) => {
    const left = Math.max(0, summary.totalStars - starsOf(lessons.get(summary.lessonId)));
    return left < summary.remainingStars ? { ...summary, remainingStars: left } : summary;
  });
  return { ...course, lessonSummaries };
}

/** How far the learner has come in a run: the back end may not have heard of it yet, nor that it has ended. */
export function withUnsentSlides(lessonId: string, stored: Partial<StoredLessonAttempt>): Partial<StoredLessonAttempt> {
  const hasEnded = (run: string) => interactionQueue.findResult(run) !== undefined;
  const slides = (getUnsentWork().get(lessonId)?.steps ?? []).filter(({ attempt }) => !hasEnded(attempt));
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

/** Stars stay earned, so that playing again brings no second ones, and what a slide's engine remembers is there again. */
export function withUnsentProgress({ totalCount, items }: SlideProgress, lessonIds: string[]): SlideProgress {
  const slides = new Map(items.map((item) => [`${item.lessonId} ${item.slideId}`, item]));
  const lessons = getUnsentWork();
  for (const lessonId of lessonIds) {
    const { stars, states } = lessons.get(lessonId) ?? {};
    for (const slideId of new Set([...(stars?.keys() ?? []), ...(states?.keys() ?? [])])) {
      const known = slides.get(`${lessonId} ${slideId}`) ?? { lessonId, slideId, earnedStars: 0 };
      const earnedStars = Math.max(known.earnedStars, stars?.get(slideId) ?? 0);
      const news = states?.has(slideId) ? { contentEngineState: states.get(slideId) } : {};
      slides.set(`${lessonId} ${slideId}`, { ...known, earnedStars, ...news });
    }
  }
  return { totalCount: totalCount + slides.size - items.length, items: [...slides.values()] };
}
