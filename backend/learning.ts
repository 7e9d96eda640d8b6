/*
 * Turns the records sent for a learner into what they have done: progress by lesson, runs left in
 * the middle, stars by slide and opened documents. `isLearningRecord` checks the shape of a value,
 * and `takeRecords` hands a record that is new to the taker of its type, which writes into the
 * learner's one `Learning`. That state starts as a deep copy of the sample data, because the
 * takers change it in place and learners must not share it. Records may come twice or out of
 * order, so `taken` and `finished` guard what has been counted.
 */
import type { LearningRecord, RecordOf } from '@/core/tracking/records';
import type { LessonProgress } from '@/courseware/lessons/progress';
import type { AttemptSlide, StoredLessonAttempt } from '@/courseware/lessons/state';
import { starRewardRules } from '@/courseware/slideProgress/starRewardRules';
import { type Check, isNumber, isText, listOf, withFields, withTexts } from './body';
import { type Learner, perLearner } from './learners';
import { courses, earlierAttempts, earlierProgress, earlierStars } from './organisation/courses';

type SlideRecord = { earnedStars?: number; contentEngineState?: unknown };

type Learning = {
  progress: Record<string, Partial<LessonProgress>>;
  /** Runs that were left in the middle, by lesson. */
  attempts: Record<string, StoredLessonAttempt>;
  /** Runs that have their result. It may arrive before the answers that led to it. */
  finished: Set<string>;
  /**
   * By slide id. Two takers write here, one the stars and one the engine's state, so each spreads
   * the old entry first to keep the other's field.
   */
  slides: Record<string, SlideRecord>;
  /** The ids of the documents that were opened. */
  documents: Set<string>;
  /** Each record counts once, however often it is sent. */
  taken: Map<string, LearningRecord>;
};

/** What a learner has done so far, as their records tell it. */
export const learningOf = perLearner(
  (): Learning => ({
    progress: structuredClone(earlierProgress),
    attempts: structuredClone(earlierAttempts),
    finished: new Set(),
    slides: structuredClone(earlierStars),
    documents: new Set(),
    taken: new Map(),
  }),
);

/**
 * `needs` has to name all of these types, so a new one doesn't compile until it has a check. A
 * taker is optional.
 */
type RecordType = LearningRecord['type'];

const isOfLesson = withTexts('attempt', 'lesson_id', 'course_id');
const isOfQuiz = withTexts('attempt', 'quiz_id');
const isOfRun: Check<object> = (value) => isOfLesson(value) || isOfQuiz(value);
const isView = withFields({ duration: isNumber });

/** The fields without which a record can't be counted. */
const needs: Record<RecordType, Check<object>> = {
  slide: isOfRun,
  // Screens are looked at, too.
  view: (value): value is object => isView(value) && (!('id' in value) || isOfRun(value)),
  attempt: withFields({ attempt: isText, entity: isText, courseId: isText, score: isNumber }),
  'quiz-play': withFields({ quizId: isText, score: isNumber }),
  'slide-state': withFields({ newStates: listOf(withTexts('slideId', 'lessonId', 'courseId')) }),
  event: withTexts('name'),
  visit: withTexts('userId'),
};

/**
 * A type for which `needs` finds nothing gives undefined, which becomes false.
 */
export const isLearningRecord: Check<LearningRecord> = (value): value is LearningRecord =>
  withTexts('ClientId', 'type')(value) && Boolean(needs[value.type as RecordType]?.(value));

const now = () => new Date().toISOString();

/**
 * Puts the slide last in its run: with slides a and b, taking a again gives b, a. Another attempt
 * id starts with no slides and replaces the run that was stored for the lesson.
 */
function takeSlide(learning: Learning, lessonId: string, attemptId: string, slide: AttemptSlide): void {
  const known = learning.attempts[lessonId];
  const slides = known?.attemptId === attemptId ? known.slides : [];
  const others = slides.filter(({ id }) => id !== slide.id);
  const earlier = slides.find(({ id }) => id === slide.id);
  // A view brings nothing but the id, so the earlier answer is spread first and survives it.
  learning.attempts[lessonId] = { attemptId, slides: [...others, { ...earlier, ...slide }] };
}

/**
 * Ends the stored run and keeps the better score: 60 after a best of 80 leaves 80. A failure after
 * a success adds to the failed attempts, but `completed` stays, since a failed result doesn't name
 * that field.
 */
function takeResult({ progress, attempts }: Learning, lessonId: string, score: number, isSuccess: boolean): void {
  const before = progress[lessonId];
  delete attempts[lessonId];
  const bestScore = Math.max(score, before?.bestScore ?? 0);
  const result: Partial<LessonProgress> = isSuccess
    ? { completed: true, completedDate: now() }
    : { lastFailedAttemptDate: now(), numberOfFailedAttempts: (before?.numberOfFailedAttempts ?? 0) + 1 };
  progress[lessonId] = { ...before, opened: true, bestScore, ...result };
}

const takers: { [Type in RecordType]?: (learning: Learning, record: RecordOf<Type>) => void } = {
  slide(learning, record) {
    if (!record.is_lesson || 'survey' in record) return;
    const { id, lesson_id, attempt, starsRewarded } = record;
    // An answer that comes after its result would bring back the run that `takeResult` deleted.
    // Its stars still count below.
    if (!learning.finished.has(attempt)) takeSlide(learning, lesson_id, attempt, record);
    const earned = starRewardRules.shouldBeRewarded(record) ? (starsRewarded?.earned ?? 0) : 0;
    const before = learning.slides[id] ?? {};
    const earnedStars = Math.max(earned, before.earnedStars ?? 0);
    // Only what goes beyond the slide's best is added to the lesson: 2 stars after 1 add 1, and 1
    // after 2 adds 0.
    const gain = earnedStars - (before.earnedStars ?? 0);
    learning.slides[id] = { ...before, earnedStars };
    const lesson = learning.progress[lesson_id];
    learning.progress[lesson_id] = { ...lesson, earnedStars: (lesson?.earnedStars ?? 0) + gain };
  },
  view(learning, record) {
    // What comes after the end belongs to no run any more.
    if (!('lesson_id' in record) || learning.attempts[record.lesson_id]?.attemptId !== record.attempt) return;
    takeSlide(learning, record.lesson_id, record.attempt, { id: record.id });
  },
  attempt(learning, { attempt, entity, score, successful }) {
    // Noted even when no run is stored, as answers of this attempt may still follow.
    learning.finished.add(attempt);
    takeResult(learning, entity, score, successful);
  },
  event(learning, { name, id = '' }) {
    if (name === 'open-lesson') learning.progress[id] = { ...learning.progress[id], opened: true, openedDate: now() };
    if (name === 'document-viewed') learning.documents.add(id);
    if (name !== 'reset-course-completion') return;
    for (const lesson of courses.find((course) => course.id === id)?.lessons ?? []) {
      // Nobody has to open a lesson twice, and stars stay earned.
      const { opened, openedDate, earnedStars } = learning.progress[lesson.id] ?? {};
      // Fields that aren't named here are lost. After a reset a score of 40 becomes the best, even
      // if 90 was reached before.
      learning.progress[lesson.id] = { opened, openedDate, earnedStars };
    }
  },
  'slide-state'(learning, { newStates }) {
    for (const { slideId, state } of newStates) {
      learning.slides[slideId] = { ...learning.slides[slideId], contentEngineState: state };
    }
  },
};

/** An organisation may limit the lessons of a day. */
function countForToday({ user }: Learner): void {
  user.ks = { ...user.ks, lessonCompletedDates: [...user.ks.lessonCompletedDates, now()] };
}

/** Brings the ids of the records that were taken. */
export function takeRecords(learner: Learner, records: LearningRecord[]): string[] {
  const learning = learningOf(learner);
  return records.flatMap((record) => {
    const { ClientId: id } = record;
    if (!id) return [];
    // A record that is sent again changes nothing, but its id is still brought back. Those of type
    // 'quiz-play' and 'visit' have no taker and are just remembered.
    if (!learning.taken.has(id)) {
      learning.taken.set(id, record);
      // The compiler can't tell that the taker found by `type` fits this very record, hence the
      // cast.
      takers[record.type]?.(learning, record as never);
      if (record.type === 'attempt' && record.successful) countForToday(learner);
    }
    return [id];
  });
}
