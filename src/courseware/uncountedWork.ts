import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { LearningRecord, LessonRun, RecordOf } from '@/core/tracking/records';
import type { CourseProgress } from './courses/progress';
import type { Course } from './courses/state';
import { begunAnew, failed, type LessonProgress, passed } from './lessons/progress';
import type { StoredLessonAttempt } from './lessons/state';
import type { CoursePerformance } from './performance/state';
import { starRewardRules } from './slideProgress/starRewardRules';
import type { SlideProgressItem } from './slideProgress/state';

/*
 * What is true is the back end's last word, and what the learner has done on this device and that word doesn't count yet.
 * The queue of records knows what that is, through a restart, and ends it after a while. Whatever the back end says of
 * lessons and courses is read together with it here, and then the queue is told what the reply shows: that is counted.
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

/** Those that a reply lacks, and those that it shows. */
function divide<Item>(items: Item[], isShown: (item: Item) => boolean): [lacking: Item[], shown: Item[]] {
  return [items.filter((item) => !isShown(item)), items.filter(isShown)];
}

const isEvent =
  (name: Event['name']) =>
  (record: Result | Event): record is Event =>
    record.type === 'event' && record.name === name;

const isReset = isEvent('reset-course-completion');

const courseOf = (record: Result | Event) => (record.type === 'attempt' ? record.courseId : (record.id ?? ''));
const lessonOf = (record: Result | Event) => (record.type === 'attempt' ? record.entity : (record.id ?? ''));

/** Results and events. A reset of their course takes back all that came before it, but that a lesson was opened. */
function divideAtResets(reply: 'lesson' | 'course', askedAt: number) {
  const records = interactionQueue.getUncounted(reply, askedAt, 'attempt', 'event');
  const resets = records.filter(isReset);
  const resetAt = new Map(
    resets.flatMap((reset) => [reset.id, ...(reset.local?.lessonIds ?? [])].map((id) => [id, timeOf(reset)])),
  );
  const [since, takenBack] = divide(
    records.filter((record): boolean => !isReset(record)),
    (record) => !isEvent('open-lesson')(record) && timeOf(record) <= (resetAt.get(courseOf(record)) ?? -1),
  );
  return { resets, since, takenBack };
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

/** The reply counts more failures than there were before the run. Dates don't tell, since clocks differ. */
const showsFailure = ({ numberOfFailedAttempts = 0 }: LessonProgress, before = 0) => numberOfFailedAttempts > before;

const showsInLesson = (known: LessonProgress) => (record: Result | Event) => {
  // The course has begun anew elsewhere.
  if (parse(known.completionResetDate) > timeOf(record)) return true;
  if (record.type === 'event') return record.name === 'open-lesson' ? known.opened : known.unlocked;
  if (record.successful) return known.completed && (known.bestScore ?? record.score) >= record.score;
  return known.completed || showsFailure(known, record.local?.failedAttempts);
};

const wasReachedBefore = (reset: Event, { completed, completedDate, ...known }: LessonProgress) =>
  completed
    ? parse(completedDate) <= timeOf(reset)
    : Boolean(known.numberOfFailedAttempts) && parse(known.lastFailedAttemptDate) <= timeOf(reset);

/** What was reached before its course began anew here is over, also while the back end still says otherwise. */
function withResets(reply: LessonProgress[], resets: Event[]) {
  const shownResets: Event[] = [];
  let progress = reply;
  for (const reset of resets) {
    const lessonIds = new Set(reset.local?.lessonIds);
    const begun = progress.filter(({ lessonId }) => lessonIds.has(lessonId));
    const over = new Set(begun.filter((known) => wasReachedBefore(reset, known)));
    if (over.size) progress = progress.map((known) => (over.has(known) ? begunAnew(known, dateOf(reset)) : known));
    // Some of its lessons alone don't tell: nothing may have been reached in them.
    else if (begun.length === lessonIds.size) shownResets.push(reset);
  }
  return { progress, shownResets };
}

/** What a record changes in its lesson. A second pass leaves the date of the first. */
function withRecord(known: LessonProgress, record: Result | Event): LessonProgress {
  if (record.type === 'event')
    return record.name === 'open-lesson' ? { ...known, opened: true } : { ...known, unlocked: true };
  const { completed, completedDate } = known;
  const after = (record.successful ? passed : failed)(known, record.score, dateOf(record));
  return { ...after, opened: true, ...(completed && { completedDate }) };
}

/** The steps of runs that were left here and have gone on to their end elsewhere. */
function findEndedElsewhere(known: LessonProgress, steps: Step[]): Step[] {
  const showsEnd = ({ already_completed, local }: Step) =>
    (known.completed && !already_completed) || showsFailure(known, local?.failedAttempts ?? Number.POSITIVE_INFINITY);
  const runs = groupBy(steps, ({ attempt }) => attempt);
  return [...runs.values()].filter((run) => run.slice(-1).some(showsEnd)).flat();
}

/** Locks, completion, score, failures and stars. */
export function withUncountedLessonProgress(reply: LessonProgress[], askedAt = performance.now()): LessonProgress[] {
  const { resets, since, takenBack } = divideAtResets('lesson', askedAt);
  const { progress, shownResets } = withResets(reply, resets);
  const work = groupBy(since, lessonOf);
  const steps = groupBy(getSteps(askedAt).filter(isAccepted('slide', 'view')), (step) => step.lesson_id);
  const stars = getStars(askedAt);
  const counted: LearningRecord[] = [...takenBack, ...shownResets];
  const countedSteps: Step[] = [];
  const items = progress.map((known) => {
    const { lessonId, earnedStars = 0 } = known;
    const [lacking, shown] = divide(work.get(lessonId) ?? [], showsInLesson(known));
    counted.push(...shown);
    const ended = findEndedElsewhere(known, steps.get(lessonId) ?? []);
    countedSteps.push(...ended);
    const endedRun = ended.at(-1)?.attempt;
    const earnedHere = sumOf(stars.get(lessonId));
    return {
      ...lacking.reduce(withRecord, known),
      ...(endedRun && { endedRun }),
      ...(earnedHere > earnedStars && { earnedStars: earnedHere }),
    };
  });
  interactionQueue.setCounted('lesson', counted, askedAt);
  interactionQueue.setCounted('run', countedSteps, askedAt);
  return items;
}

type Counts = Pick<CourseProgress, 'lessonsCompleted'>;

/** A pass shows in the number of lessons. One in a lesson that had been completed before adds nothing to it. */
const showsPass = ({ lessonsCompleted = 0 }: Counts, { local }: Result) =>
  local?.lessonsCompleted === undefined || lessonsCompleted > local.lessonsCompleted;

/** The back end has all passes of a course, and counts fewer lessons than before them: it has begun anew elsewhere. */
function hasBegunAnew({ lessonsCompleted = 0 }: Counts, passes: Result[]): boolean {
  const [before = 0] = passes.flatMap(({ local }) => local?.lessonsCompleted ?? []);
  return lessonsCompleted < before && passes.every(isAccepted('attempt'));
}

const showsInCourse = (known: CourseProgress) => (record: Result | Event) => {
  if (known.completed) return true;
  if (record.type === 'attempt') return showsPass(known, record);
  if (record.name === 'course-completed') return false;
  return record.name === 'open-course' ? known.opened : known.unlocked;
};

const countLessons = (passes: Result[]) => new Set(passes.map(({ entity }) => entity)).size;

/** The performance lists no lessons, only sums. The progress of a course tells when its passes are counted. */
export function withUncountedPerformance(performances: CoursePerformance[], askedAt: number): CoursePerformance[] {
  const passes = divideAtResets('course', askedAt).since.filter((record) => record.type === 'attempt');
  return performances.map((known) => {
    const ofCourse = passes.filter((pass) => pass.courseId === known.courseId);
    const lacking = hasBegunAnew(known, ofCourse) ? [] : ofCourse.filter((pass) => !showsPass(known, pass));
    return {
      ...known,
      lessonsCompleted: Math.min(known.lessonsCompleted + countLessons(lacking), known.lessonsTotal),
    };
  });
}

const nothingReached = { completed: false, completedDate: null, lessonsCompleted: 0, percentageCompleted: 0 };

/** A course's progress doesn't say which lessons the back end has counted: `isBehind` tells that there may be more. */
export function withUncountedCourseProgress(reply: CourseProgress[], askedAt = performance.now()): CourseProgress[] {
  const { resets, since, takenBack } = divideAtResets('course', askedAt);
  const work = groupBy(since, courseOf);
  const wasAccepted = isAccepted('attempt');
  const counted = [...takenBack];
  const items = reply.map((known) => {
    const done = work.get(known.courseId) ?? [];
    const passes = done.filter((record) => record.type === 'attempt');
    // The back end may still say what was reached before the course began anew here.
    const isOld = known.completed || (known.lessonsCompleted ?? 0) > countLessons(passes);
    const [lackingResets, shownResets] = divide(
      resets.filter(({ id }) => id === known.courseId),
      () => !isOld,
    );
    const progress = lackingResets.length ? { ...known, ...nothingReached } : known;
    const [lacking, shown] = hasBegunAnew(known, passes) ? [[], done] : divide(done, showsInCourse(progress));
    counted.push(...shownResets, ...shown);
    // The number may have grown by what was passed elsewhere.
    return withLacking(progress, lacking, lackingResets.length > 0 || !passes.every(wasAccepted));
  });
  interactionQueue.setCounted('course', counted, askedAt);
  return items;
}

function withLacking(known: CourseProgress, lacking: (Result | Event)[], mayLackMore: boolean): CourseProgress {
  const completion = lacking.find(isEvent('course-completed'));
  const passes = lacking.filter((record) => record.type === 'attempt');
  const { lessonsTotal = 0, lessonsCompleted = 0, percentageCompleted = 0 } = known;
  const number = Math.max(lessonsCompleted + countLessons(passes), completion?.lessonsCompleted ?? 0);
  const share = completion ? 1 : lessonsTotal && Math.min(1, number / lessonsTotal);
  return {
    ...known,
    opened: known.opened || lacking.some(isEvent('open-course')),
    unlocked: known.unlocked || lacking.some(isEvent('course-unlocked')),
    ...((mayLackMore || completion || passes.length > 0) && {
      isBehind: true,
      lessonsCompleted: number,
      percentageCompleted: Math.max(percentageCompleted, share),
    }),
    ...(completion && { completed: true, completedDate: dateOf(completion) }),
  };
}

/** All lessons of a course are known, and say that some of this no longer holds: it has begun anew on another device. */
export function forgetUndone(courseId: string, isCompleted: boolean, completedLessons: string[]): void {
  const now = performance.now();
  const undone = divideAtResets('course', now).since.filter((record) =>
    record.type === 'attempt'
      ? record.courseId === courseId && !completedLessons.includes(record.entity)
      : record.id === courseId && record.name === 'course-completed' && !isCompleted,
  );
  interactionQueue.setCounted('course', undone, now);
}

/** What each lesson of a course has left to give. */
export function withUncountedStars(course: Course, askedAt = performance.now()): Course {
  const stars = getStars(askedAt);
  if (!stars.size) return course;
  const lessonSummaries = course.lessonSummaries.map((summary) => {
    const left = Math.max(0, summary.totalStars - sumOf(stars.get(summary.lessonId)));
    return left < summary.remainingStars ? { ...summary, remainingStars: left } : summary;
  });
  return { ...course, lessonSummaries };
}

/** What was seen or done on the slides of a lesson, the oldest first. */
type Step = RecordOf<'slide' | 'view'> & LessonRun & { id: string };

const getSteps = (askedAt: number) =>
  interactionQueue.getUncounted('run', askedAt, 'slide', 'view').filter((step): step is Step => 'lesson_id' in step);

/** What still waits to be sent, nobody else can know. */
function isAccepted(...types: LearningRecord['type'][]): (record: LearningRecord) => boolean {
  const waiting = new Set<LearningRecord>(interactionQueue.getUnsent(...types));
  return (record) => !waiting.has(record);
}

const hasEndedHere = (run: string) => interactionQueue.findResult(run) !== undefined;

/** The run in which something was seen or done here that a reply, asked for at this time, may lack. */
export const findUncountedRun = (lessonId: string, askedAt: number): string | undefined =>
  getSteps(askedAt).findLast((step) => step.lesson_id === lessonId)?.attempt;

/** How far the learner has come in a run: the back end may not have heard of it yet, nor that it has ended. */
export function withUncountedRun(
  lessonId: string,
  stored: Partial<StoredLessonAttempt>,
  askedAt = performance.now(),
): Partial<StoredLessonAttempt> {
  const { attemptId: listed, slides = [] } = stored;
  const wasAccepted = isAccepted('slide', 'view');
  const steps = getSteps(askedAt).filter((step) => step.lesson_id === lessonId && !hasEndedHere(step.attempt));
  // Where the back end lists another run, the learner has begun that since, on another device.
  const isElsewhere = listed !== undefined && !hasEndedHere(listed);
  const isListed = ({ attempt, id, type }: Step) =>
    attempt === listed
      ? slides.some((slide) => slide.id === id && (type === 'view' || Object.keys(slide).length > 1))
      : isElsewhere;
  const [lacking, shown] = divide(steps, (step) => wasAccepted(step) && isListed(step));
  interactionQueue.setCounted('run', shown, askedAt);
  // Taken from the last answer, since a view may be recorded after the run has ended.
  const attemptId = lacking.findLast(({ type }) => type === 'slide')?.attempt ?? listed;
  if (!attemptId || hasEndedHere(attemptId)) return {};
  return {
    attemptId,
    slides: [
      ...(attemptId === listed ? slides : []),
      ...lacking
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
function divideStates(lessonIds: string[], items: Map<string, SlideProgressItem> | undefined, askedAt: number) {
  const wasAccepted = isAccepted('slide-state');
  const changes = interactionQueue
    .getUncounted('slides', askedAt, 'slide-state')
    .flatMap((record) => record.newStates.map((news) => ({ news, record, before: record.local?.[news.slideId] })))
    .filter(({ news }) => lessonIds.includes(news.lessonId));
  const lacking = new Map<LearningRecord, boolean>();
  const states: NewState[] = [];
  for (const [place, ofSlide] of groupBy(changes, ({ news }) => placeOf(news))) {
    const { news } = ofSlide.at(-1) as (typeof changes)[number];
    const known = items?.get(place)?.contentEngineState;
    const isLacking =
      !items ||
      (!isSame(known, news.state) &&
        ofSlide.some(({ record, before }) => !wasAccepted(record) || isSame(known, before)));
    if (isLacking) states.push(news);
    for (const { record } of ofSlide) lacking.set(record, isLacking || lacking.get(record) === true);
  }
  return { states, shown: [...lacking].filter(([, isLacking]) => !isLacking).map(([record]) => record) };
}

/**
 * Stars stay earned, so that playing again brings no second ones, and what a slide's engine remembers is there again. Where
 * the back end doesn't answer, there is no reply.
 */
export function withUncountedSlideProgress(
  reply: SlideProgress | undefined,
  lessonIds: string[],
  askedAt = performance.now(),
): SlideProgress {
  const { totalCount, items } = reply ?? { totalCount: 0, items: [] };
  const slides = new Map(items.map((item) => [placeOf(item), item]));
  const { states, shown } = divideStates(lessonIds, reply && slides, askedAt);
  const counted: LearningRecord[] = shown;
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
      if (isShown) counted.push(...answers);
      else change({ lessonId, slideId }, { earnedStars });
    }
  }
  for (const news of states) change(news, { contentEngineState: news.state });
  interactionQueue.setCounted('slides', counted, askedAt);
  return { totalCount: totalCount + slides.size - items.length, items: [...slides.values()] };
}
