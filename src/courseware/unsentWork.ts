import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { LearningRecord, RecordOf } from '@/core/tracking/records';
import type { CourseProgress } from './courses/progress';
import type { Course } from './courses/state';
import { type LessonProgress, lessonProgressUpdaters } from './lessons/progress';
import type { StoredLessonAttempt } from './lessons/state';
import { starRewardRules } from './slideProgress/starRewardRules';
import type { SlideProgressItem } from './slideProgress/state';

type SlideProgress = { totalCount: number; items: SlideProgressItem[] };

type UnsentWork = {
  results: RecordOf<'attempt'>[];
  isOpened?: boolean;
  isUnlocked?: boolean;
  /** What was done or seen on slides, the oldest first. */
  steps: (RecordOf<'slide' | 'view'> & { id: string; attempt: string })[];
  /** What each slide has brought. */
  stars: Map<string, number>;
  /** What the engine of each slide remembers. */
  states: Map<string, unknown>;
};

/** In milliseconds: until then the back end may not have counted what it has taken. */
const COUNTING_TIME = 60_000;
/** Where a run has been left, for which less has to do: it may go on elsewhere soon. */
const RUN_COUNTING_TIME = 5000;

/** What a reply that was asked for at this time, by `performance.now()`, may not know of. */
const getUncounted = <Type extends LearningRecord['type']>(askedAt: number, ...types: Type[]) =>
  interactionQueue.getUnsentSince(askedAt - COUNTING_TIME, ...types);

/** When each course began anew on this device: what came before has had its effect. */
const getResets = (askedAt: number): Map<string | undefined, number> =>
  new Map(
    getUncounted(askedAt, 'event')
      .filter(({ name }) => name === 'reset-course-completion')
      .map(({ id, timestamp = 0 }) => [id, timestamp]),
  );

const isSince = (resets: ReturnType<typeof getResets>, courseId: string | undefined, timestamp = 0) =>
  timestamp > (resets.get(courseId) ?? -1);

/**
 * What is true is the back end's last word, and what the learner has done on this device and that word doesn't know of.
 * The queue of records keeps that through a restart; whatever the back end says of lessons and courses is read together
 * with it here. No clocks are compared: a record counts until a reply was asked for after it had been taken.
 */
function getUnsentWork(askedAt = performance.now(), countingTime = COUNTING_TIME): Map<string, UnsentWork> {
  const lessons = new Map<string, UnsentWork>();
  const workIn = (lessonId: string): UnsentWork => {
    const work = lessons.get(lessonId) ?? { results: [], steps: [], stars: new Map(), states: new Map() };
    lessons.set(lessonId, work);
    return work;
  };
  const resets = getResets(askedAt);
  const records = interactionQueue.getUnsentSince(
    askedAt - countingTime,
    ...(['attempt', 'slide-state', 'slide', 'view', 'event'] as const),
  );
  for (const record of records) {
    if (record.type === 'attempt') {
      if (isSince(resets, record.courseId, record.timestamp)) workIn(record.entity).results.push(record);
    } else if (record.type === 'event') {
      if (record.name === 'open-lesson') workIn(record.id ?? '').isOpened = true;
      if (record.name === 'lesson-unlocked') workIn(record.id ?? '').isUnlocked = true;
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

const toDate = ({ timestamp = Date.now() }: LearningRecord) => new Date(timestamp).toISOString();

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

/** Locks, completion, score, failures and stars. */
export function withUnsentResults(progress: LessonProgress[], askedAt = performance.now()): LessonProgress[] {
  const lessons = getUnsentWork(askedAt);
  // One that has been taken is counted, or will be in a moment: a second time it would close the lesson for longer.
  const untaken = new Set(interactionQueue.getUnsentSince(askedAt, 'attempt').map(({ attempt }) => attempt));
  return progress.map((known) => {
    const work = lessons.get(known.lessonId);
    if (!work) return known;
    const { results, isOpened, isUnlocked } = work;
    const record = withFailures(
      {
        ...known,
        opened: known.opened || Boolean(isOpened || results.length),
        unlocked: known.unlocked || Boolean(isUnlocked),
        earnedStars: Math.max(known.earnedStars ?? 0, starsOf(work)),
      },
      results.filter(({ attempt }) => untaken.has(attempt)),
    );
    if (!results.length) return record;
    const best = Math.max(...results.map(({ score }) => score));
    const success = results.findLast(({ successful }) => successful);
    if (record.completed || !success) return { ...record, bestScore: Math.max(best, record.bestScore ?? 0) };
    const completed = lessonProgressUpdaters.completeLessonProgress(record, known.lessonId, best)[known.lessonId];
    return { ...record, ...completed, completedDate: toDate(success) };
  });
}

/**
 * Which of a course's lessons the back end has counted, its record doesn't say. So this is the least that is done; the
 * record says that there may be more.
 */
export function withUnsentLessons(progress: CourseProgress[], askedAt = performance.now()): CourseProgress[] {
  const resets = getResets(askedAt);
  const since = ({ id, timestamp }: RecordOf<'event'>) => isSince(resets, id, timestamp);
  const events = getUncounted(askedAt, 'event').filter(since);
  const passes = getUncounted(askedAt, 'attempt').filter(
    ({ successful, courseId, timestamp }) => successful && isSince(resets, courseId, timestamp),
  );
  if (!events.length && !passes.length) return progress;
  return progress.map((known) => {
    const { courseId, lessonsTotal = 0 } = known;
    const eventOf = (wanted: string) => events.find(({ id, name }) => id === courseId && name === wanted);
    const passed = new Set(passes.filter((pass) => pass.courseId === courseId).map(({ entity }) => entity)).size;
    const record = {
      ...known,
      opened: known.opened || Boolean(eventOf('open-course')),
      unlocked: known.unlocked || Boolean(eventOf('course-unlocked')),
    };
    const completion = eventOf('course-completed');
    if (known.completed || (!completion && !passed)) return record;
    const share = completion ? 1 : lessonsTotal && passed / lessonsTotal;
    return {
      ...record,
      isBehind: true,
      ...(completion && { completed: true, completedDate: toDate(completion) }),
      lessonsCompleted: Math.max(known.lessonsCompleted ?? 0, passed, completion?.lessonsCompleted ?? 0),
      percentageCompleted: Math.max(known.percentageCompleted ?? 0, share),
    };
  });
}

/** What each lesson of a course has left to give. */
export function withUnsentStars(course: Course, askedAt?: number): Course {
  const lessons = getUnsentWork(askedAt);
  if (!lessons.size) return course;
  const lessonSummaries = course.lessonSummaries.map((summary) => {
    const left = Math.max(0, summary.totalStars - starsOf(lessons.get(summary.lessonId)));
    return left < summary.remainingStars ? { ...summary, remainingStars: left } : summary;
  });
  return { ...course, lessonSummaries };
}

/** The run in which something was seen or done here that a reply, asked for at this time, can't know of. */
export const findUnsentRun = (lessonId: string, askedAt: number): string | undefined =>
  getUnsentWork(askedAt, 0).get(lessonId)?.steps.at(-1)?.attempt;

/** How far the learner has come in a run: the back end may not have heard of it yet, nor that it has ended. */
export function withUnsentSlides(
  lessonId: string,
  stored: Partial<StoredLessonAttempt>,
  askedAt?: number,
): Partial<StoredLessonAttempt> {
  const hasEnded = (run: string) => interactionQueue.findResult(run) !== undefined;
  const slides = (getUnsentWork(askedAt, RUN_COUNTING_TIME).get(lessonId)?.steps ?? []).filter(
    ({ attempt }) => !hasEnded(attempt),
  );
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
export function withUnsentProgress(
  { totalCount, items }: SlideProgress,
  lessonIds: string[],
  askedAt?: number,
): SlideProgress {
  const slides = new Map(items.map((item) => [`${item.lessonId} ${item.slideId}`, item]));
  const lessons = getUnsentWork(askedAt, RUN_COUNTING_TIME);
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
