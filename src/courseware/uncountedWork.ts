import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { LearningRecord, RecordOf } from '@/core/tracking/records';
import type { CourseProgress } from './courses/progress';
import type { Course } from './courses/state';
import { begunAnew, type LessonProgress, lessonProgressUpdaters } from './lessons/progress';
import type { StoredLessonAttempt } from './lessons/state';
import type { CoursePerformance } from './performance/state';
import { starRewardRules } from './slideProgress/starRewardRules';
import type { SlideProgressItem } from './slideProgress/state';

/*
 * What is true is the back end's last word, and what the learner has done on this device and that word doesn't show yet: it
 * stands until the back end's own record shows it, or a later reset, whether that takes a second or a day. The queue of
 * records keeps it through a restart. Whatever the back end says of lessons and courses is read together with it here, and
 * the queue is told what a reply shows.
 */

type SlideProgress = { totalCount: number; items: SlideProgressItem[] };

type Result = RecordOf<'attempt'>;
type Event = RecordOf<'event'>;

const timeOf = ({ timestamp = 0 }: LearningRecord) => timestamp;
const dateOf = ({ timestamp = Date.now() }: LearningRecord) => new Date(timestamp).toISOString();
const parse = (date?: string | null) => Date.parse(date ?? '') || 0;

function groupBy<Item>(items: Item[], keyOf: (item: Item) => string): Map<string, Item[]> {
  const groups = new Map<string, Item[]>();
  for (const item of items) {
    const group = groups.get(keyOf(item));
    if (group) group.push(item);
    else groups.set(keyOf(item), [item]);
  }
  return groups;
}

const isEvent =
  (name: Event['name']) =>
  (record: Result | Event): record is Event =>
    record.type === 'event' && record.name === name;

/** Results and events that an account lacks. A new beginning of their course takes back all but that a lesson was opened. */
function getUncounted(account: 'lesson' | 'course', askedAt: number): (Result | Event)[] {
  const records = interactionQueue.getUncounted(account, askedAt, 'attempt', 'event');
  const isReset = isEvent('reset-course-completion');
  const resets = new Map(
    records
      .filter(isReset)
      .flatMap((reset) => [reset.id, ...(reset.local?.lessonIds ?? [])].map((id) => [id, timeOf(reset)])),
  );
  const placeOf = (record: Result | Event) => (record.type === 'attempt' ? record.courseId : record.id);
  /** What lessons show of a new beginning, `withNewBeginnings` knows. */
  const stays = (record: Result | Event) => isEvent('open-lesson')(record) || (account === 'lesson' && isReset(record));
  const isOver = (record: Result | Event) => !stays(record) && timeOf(record) <= (resets.get(placeOf(record)) ?? -1);
  const over = records.filter(isOver);
  if (over.length) interactionQueue.setCounted(account, over, askedAt);
  return records.filter((record) => !isOver(record) && !isReset(record));
}

/** Divides what was done by what a reply shows, and tells the queue. Brings what the reply lacks. */
function lacking<Done extends Result | Event>(
  account: 'lesson' | 'course',
  done: Done[],
  askedAt: number,
  isShown: (record: Done) => boolean,
): Done[] {
  const shown = new Set(done.filter(isShown));
  if (shown.size) interactionQueue.setCounted(account, [...shown], askedAt);
  return done.filter((record) => !shown.has(record));
}

/** What each slide has brought, by lesson. */
function getStars(askedAt: number): Map<string, Map<string, RecordOf<'slide'>[]>> {
  const answers = interactionQueue
    .getUncounted('slides', askedAt, 'slide')
    .filter((answer) => 'id' in answer && starRewardRules.shouldBeRewarded(answer));
  const lessons = groupBy(answers, (answer) => ('lesson_id' in answer ? (answer.lesson_id ?? '') : ''));
  return new Map(
    [...lessons].map(([id, group]) => [id, groupBy(group, (answer) => ('id' in answer ? answer.id : ''))]),
  );
}

const best = (answers: RecordOf<'slide'>[] = []) =>
  Math.max(0, ...answers.map(({ starsRewarded }) => starsRewarded?.earned ?? 0));

/** The least that it can be: other slides may have brought some that the back end knows of. */
const sumOf = (slides?: Map<string, RecordOf<'slide'>[]>) =>
  [...(slides?.values() ?? [])].reduce((sum, answers) => sum + best(answers), 0);

/** Told by their number, since clocks differ. */
const showsFailure = (known: LessonProgress, { local, timestamp = 0 }: Result) =>
  local ? (known.numberOfFailedAttempts ?? 0) > local.failedAttempts : parse(known.lastFailedAttemptDate) >= timestamp;

const showsInLesson = (known: LessonProgress) => (record: Result | Event) => {
  // The course has begun anew elsewhere.
  if (parse(known.completionResetDate) > timeOf(record)) return true;
  if (record.type === 'event') return record.name === 'open-lesson' ? known.opened : known.unlocked;
  if (record.successful) return known.completed && (known.bestScore ?? record.score) >= record.score;
  return known.completed || showsFailure(known, record);
};

/** A failure may close a lesson for a while. */
function withFailures(known: LessonProgress, failures: Result[]): LessonProgress {
  const last = failures.at(-1);
  if (!last) return known;
  return {
    ...known,
    numberOfFailedAttempts: (known.numberOfFailedAttempts ?? 0) + failures.length,
    lastFailedAttemptDate: dateOf(last),
  };
}

/** A run that was left here and has gone on to its end elsewhere. */
function findRunEndedElsewhere(known: LessonProgress, steps: Step[], askedAt: number): string | undefined {
  const end = Math.max(parse(known.completedDate), parse(known.lastFailedAttemptDate));
  const over = steps.filter((step) => timeOf(step) < end);
  if (over.length) interactionQueue.setCounted('run', over, askedAt);
  return over.at(-1)?.attempt;
}

const wasReachedBefore = (reset: Event, { completed, completedDate, ...known }: LessonProgress) =>
  completed
    ? parse(completedDate) <= timeOf(reset)
    : Boolean(known.numberOfFailedAttempts) && parse(known.lastFailedAttemptDate) <= timeOf(reset);

/** What was reached before its course began anew here is over, also while the back end still says otherwise. */
function withNewBeginnings(progress: LessonProgress[], askedAt: number): LessonProgress[] {
  const resets = interactionQueue.getUncounted('lesson', askedAt, 'event').filter(isEvent('reset-course-completion'));
  return resets.reduce((records, reset) => {
    const lessonIds = new Set(reset.local?.lessonIds);
    const begun = records.filter(({ lessonId }) => lessonIds.has(lessonId));
    const over = new Set(begun.filter((known) => wasReachedBefore(reset, known)));
    if (over.size) return records.map((known) => (over.has(known) ? begunAnew(known, dateOf(reset)) : known));
    // Some of its lessons alone don't tell: nothing may have been reached in them.
    if (begun.length === lessonIds.size) interactionQueue.setCounted('lesson', [reset], askedAt);
    return records;
  }, progress);
}

/** Locks, completion, score, failures and stars. */
export function withUnsentResults(reply: LessonProgress[], askedAt = performance.now()): LessonProgress[] {
  const lessonOf = (record: Result | Event) => (record.type === 'attempt' ? record.entity : (record.id ?? ''));
  const work = groupBy(getUncounted('lesson', askedAt), lessonOf);
  const progress = withNewBeginnings(reply, askedAt);
  const steps = groupBy(getSteps(askedAt).filter(isTaken('slide', 'view')), (step) => step.lesson_id);
  const stars = getStars(askedAt);
  if (!work.size && !steps.size && !stars.size) return progress;
  return progress.map((shown) => {
    const { lessonId } = shown;
    const endedRun = findRunEndedElsewhere(shown, steps.get(lessonId) ?? [], askedAt);
    const known = endedRun ? { ...shown, endedRun } : shown;
    const done = lacking('lesson', work.get(lessonId) ?? [], askedAt, showsInLesson(known));
    const earnedStars = Math.max(known.earnedStars ?? 0, sumOf(stars.get(lessonId)));
    if (!done.length) return earnedStars > (known.earnedStars ?? 0) ? { ...known, earnedStars } : known;
    const results = done.filter((record) => record.type === 'attempt');
    const record = withFailures(
      {
        ...known,
        opened: known.opened || results.length > 0 || done.some(isEvent('open-lesson')),
        unlocked: known.unlocked || done.some(isEvent('lesson-unlocked')),
        earnedStars,
      },
      results.filter(({ successful }) => !successful),
    );
    if (!results.length) return record;
    const score = Math.max(...results.map((result) => result.score));
    const success = results.findLast(({ successful }) => successful);
    if (record.completed || !success) return { ...record, bestScore: Math.max(score, record.bestScore ?? 0) };
    const completed = lessonProgressUpdaters.completeLessonProgress(record, lessonId, score)[lessonId];
    return { ...record, ...completed, completedDate: dateOf(success) };
  });
}

/** A pass shows in the number of lessons. Where the course has lost or gained some since, nobody can tell by it. */
const showsInCourse =
  ({ opened, unlocked, completed, lessonsCompleted = 0, lessonsTotal }: CourseProgress) =>
  (record: Result | Event): boolean => {
    if (completed) return true;
    if (record.type === 'event') {
      if (record.name === 'course-completed') return false;
      return record.name === 'open-course' ? opened : unlocked;
    }
    const { local } = record;
    if (!local) return lessonsCompleted > 0;
    return (
      local.lessonsCompleted === undefined ||
      lessonsCompleted > local.lessonsCompleted ||
      (local.lessonsTotal !== undefined && local.lessonsTotal !== lessonsTotal)
    );
  };

/** How many lessons are done at least, when these were passed on this device. */
function leastCompleted(lessonsCompleted: number, passes: Result[]): number {
  const passed = new Set(passes.map(({ entity }) => entity)).size;
  return Math.max(lessonsCompleted, passed, ...passes.map(({ local }) => (local?.lessonsCompleted ?? 0) + 1));
}

/** The performance lists no records, only sums. Their course's own record tells when these are counted. */
export function withUnsentPasses(performances: CoursePerformance[], askedAt: number): CoursePerformance[] {
  const passes = getUncounted('course', askedAt).filter((record) => record.type === 'attempt');
  const work = groupBy(passes, ({ courseId }) => courseId);
  return performances.map((known) => {
    const least = leastCompleted(known.lessonsCompleted, work.get(known.courseId) ?? []);
    return { ...known, lessonsCompleted: Math.min(least, known.lessonsTotal) };
  });
}

/** Which of a course's lessons the back end has counted, its record doesn't say: `isBehind` tells that there may be more. */
export function withUnsentLessons(progress: CourseProgress[], askedAt = performance.now()): CourseProgress[] {
  const courseOf = (record: Result | Event) => (record.type === 'attempt' ? record.courseId : (record.id ?? ''));
  const work = groupBy(getUncounted('course', askedAt), courseOf);
  if (!work.size) return progress;
  return progress.map((known) => {
    const done = lacking('course', work.get(known.courseId) ?? [], askedAt, showsInCourse(known));
    if (!done.length) return known;
    const record = {
      ...known,
      opened: known.opened || done.some(isEvent('open-course')),
      unlocked: known.unlocked || done.some(isEvent('course-unlocked')),
    };
    const completion = done.find(isEvent('course-completed'));
    const passes = done.filter((result) => result.type === 'attempt');
    if (!completion && !passes.length) return record;
    const { lessonsTotal = 0, lessonsCompleted = 0, percentageCompleted = 0 } = known;
    const least = Math.max(leastCompleted(lessonsCompleted, passes), completion?.lessonsCompleted ?? 0);
    const share = completion ? 1 : lessonsTotal && Math.min(1, least / lessonsTotal);
    return {
      ...record,
      isBehind: true,
      ...(completion && { completed: true, completedDate: dateOf(completion) }),
      lessonsCompleted: least,
      percentageCompleted: Math.max(percentageCompleted, share),
    };
  });
}

/** All lessons of a course are known, and say that some of this no longer holds: it has begun anew on another device. */
export function forgetUndone(courseId: string, isCompleted: boolean, completedLessons: string[]): void {
  const now = performance.now();
  const undone = getUncounted('course', now).filter((record) =>
    record.type === 'attempt'
      ? record.courseId === courseId && !completedLessons.includes(record.entity)
      : record.id === courseId && record.name === 'course-completed' && !isCompleted,
  );
  if (undone.length) interactionQueue.setCounted('course', undone, now);
}

/** What each lesson of a course has left to give. */
export function withUnsentStars(course: Course, askedAt = performance.now()): Course {
  const stars = getStars(askedAt);
  if (!stars.size) return course;
  const lessonSummaries = course.lessonSummaries.map((summary) => {
    const left = Math.max(0, summary.totalStars - sumOf(stars.get(summary.lessonId)));
    return left < summary.remainingStars ? { ...summary, remainingStars: left } : summary;
  });
  return { ...course, lessonSummaries };
}

/** What was seen or done on the slides of a lesson, the oldest first. */
type Step = RecordOf<'slide' | 'view'> & { id: string; lesson_id: string; attempt: string };

const getSteps = (askedAt: number) =>
  interactionQueue.getUncounted('run', askedAt, 'slide', 'view').filter((step): step is Step => 'lesson_id' in step);

/** What still waits to be sent, nobody else can know. */
function isTaken(...types: LearningRecord['type'][]): (record: LearningRecord) => boolean {
  const waiting = new Set<LearningRecord>(interactionQueue.getUnsent(...types));
  return (record) => !waiting.has(record);
}

const hasEnded = (run: string) => interactionQueue.findResult(run) !== undefined;

/** The run in which something was seen or done here that a reply, asked for at this time, lacks. */
export const findUnsentRun = (lessonId: string, askedAt: number): string | undefined =>
  getSteps(askedAt).findLast((step) => step.lesson_id === lessonId)?.attempt;

/** How far the learner has come in a run: the back end may not have heard of it yet, nor that it has ended. */
export function withUnsentSlides(
  lessonId: string,
  stored: Partial<StoredLessonAttempt>,
  askedAt = performance.now(),
): Partial<StoredLessonAttempt> {
  const slides = stored.slides ?? [];
  const isElsewhere = stored.attemptId !== undefined && !hasEnded(stored.attemptId);
  /** Where the back end lists another run, the learner has begun that since, on another device. */
  const isShown = ({ attempt, id, type }: Step) =>
    attempt === stored.attemptId
      ? slides.some((slide) => slide.id === id && (type === 'view' || Object.keys(slide).length > 1))
      : isElsewhere;
  const isKnown = isTaken('slide', 'view');
  const steps = getSteps(askedAt).filter((step) => step.lesson_id === lessonId && !hasEnded(step.attempt));
  const shown = new Set(steps.filter((step) => isKnown(step) && isShown(step)));
  if (shown.size) interactionQueue.setCounted('run', [...shown], askedAt);
  const done = steps.filter((step) => !shown.has(step));
  // Taken from the last answer, since a view may be recorded after the run has ended.
  const attemptId = done.findLast(({ type }) => type === 'slide')?.attempt ?? stored.attemptId;
  if (!attemptId || hasEnded(attemptId)) return {};
  return {
    attemptId,
    slides: [
      ...(attemptId === stored.attemptId ? slides : []),
      ...done
        .filter(({ attempt }) => attempt === attemptId)
        .map((step) => (step.type === 'view' ? { id: step.id } : step)),
    ],
  };
}

type NewState = RecordOf<'slide-state'>['newStates'][number];

const placeOf = ({ lessonId, slideId }: { lessonId: string; slideId: string }) => `${lessonId} ${slideId}`;

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * What the engines of slides remember, if the back end doesn't: it still has what was there before. Anything else has come
 * from another device since.
 */
function getStates(
  lessonIds: string[],
  items: Map<string, SlideProgressItem> | undefined,
  askedAt: number,
): NewState[] {
  const isKnown = isTaken('slide-state');
  const changes = interactionQueue
    .getUncounted('slides', askedAt, 'slide-state')
    .flatMap((record) => record.newStates.map((news) => ({ news, record, before: record.local?.[news.slideId] })))
    .filter(({ news }) => lessonIds.includes(news.lessonId));
  const lacking = new Map<LearningRecord, boolean>();
  const states: NewState[] = [];
  for (const [place, ofSlide] of groupBy(changes, ({ news }) => placeOf(news))) {
    const { news } = ofSlide.at(-1) as (typeof changes)[number];
    const known = items?.get(place)?.contentEngineState;
    const isBehind =
      !items ||
      (!isSame(known, news.state) && ofSlide.some(({ record, before }) => !isKnown(record) || isSame(known, before)));
    if (isBehind) states.push(news);
    for (const { record } of ofSlide) lacking.set(record, isBehind || lacking.get(record) === true);
  }
  const shown = [...lacking].filter(([, isLacking]) => !isLacking).map(([record]) => record);
  if (shown.length) interactionQueue.setCounted('slides', shown, askedAt);
  return states;
}

/**
 * Stars stay earned, so that playing again brings no second ones, and what a slide's engine remembers is there again. Where
 * the back end doesn't answer, there is no reply.
 */
export function withUnsentProgress(
  reply: SlideProgress | undefined,
  lessonIds: string[],
  askedAt = performance.now(),
): SlideProgress {
  const { totalCount, items } = reply ?? { totalCount: 0, items: [] };
  const slides = new Map(items.map((item) => [placeOf(item), item]));
  const states = getStates(lessonIds, reply && slides, askedAt);
  const change = (place: Pick<SlideProgressItem, 'lessonId' | 'slideId'>, changes: Partial<SlideProgressItem>) => {
    const { lessonId, slideId } = place;
    const known = slides.get(placeOf(place)) ?? { lessonId, slideId, earnedStars: 0 };
    slides.set(placeOf(place), { ...known, ...changes });
  };
  const stars = getStars(askedAt);
  for (const lessonId of lessonIds) {
    for (const [slideId, answers] of stars.get(lessonId) ?? []) {
      const earnedStars = best(answers);
      const isShown = earnedStars <= (slides.get(placeOf({ lessonId, slideId }))?.earnedStars ?? 0);
      if (isShown) interactionQueue.setCounted('slides', answers, askedAt);
      else change({ lessonId, slideId }, { earnedStars });
    }
  }
  for (const news of states) change(news, { contentEngineState: news.state });
  return { totalCount: totalCount + slides.size - items.length, items: [...slides.values()] };
}
