import type { LearningRecord } from '@/core/tracking/records';
import type { LessonProgress } from '@/courseware/lessons/progress';
import type { AttemptSlide, StoredLessonAttempt } from '@/courseware/lessons/state';
import { type Learner, perLearner } from './learners';
import { courses, earlierAttempts, earlierProgress, earlierStars } from './organisation/courses';

type SlideRecord = { earnedStars?: number; contentEngineState?: unknown };

type Learning = {
  progress: Record<string, Partial<LessonProgress>>;
  /** Runs that were left in the middle, by lesson. */
  attempts: Record<string, StoredLessonAttempt>;
  /** Runs that have their result. It may arrive before the answers that led to it. */
  finished: Set<string>;
  slides: Record<string, SlideRecord>;
  /** The ids of the documents that were opened. */
  documents: Set<string>;
  /** Each record counts once, however often it is sent. */
  taken: Set<string>;
};

/** What a learner has done so far, as their records tell it. */
export const learningOf = perLearner(
  (): Learning => ({
    progress: structuredClone(earlierProgress),
    attempts: structuredClone(earlierAttempts),
    finished: new Set(),
    slides: structuredClone(earlierStars),
    documents: new Set(),
    taken: new Set(),
  }),
);

/** A record as the app sends it; each kind has some of the fields. */
type Sent = Record<'id' | 'name' | 'lesson_id' | 'attempt' | 'entity', string> & {
  is_lesson?: boolean;
  starsRewarded?: { earned: number };
  score: number;
  successful: boolean;
  newStates: { slideId: string; state: unknown }[];
};

const now = () => new Date().toISOString();

function takeSlide(learning: Learning, lessonId: string, attemptId: string, slide: AttemptSlide): void {
  const known = learning.attempts[lessonId];
  const slides = known?.attemptId === attemptId ? known.slides : [];
  const others = slides.filter(({ id }) => id !== slide.id);
  const earlier = slides.find(({ id }) => id === slide.id);
  learning.attempts[lessonId] = { attemptId, slides: [...others, { ...earlier, ...slide }] };
}

function takeResult({ progress, attempts }: Learning, lessonId: string, score: number, isSuccess: boolean): void {
  const before = progress[lessonId];
  delete attempts[lessonId];
  const bestScore = Math.max(score, before?.bestScore ?? 0);
  const result: Partial<LessonProgress> = isSuccess
    ? { completed: true, completedDate: now() }
    : { lastFailedAttemptDate: now(), numberOfFailedAttempts: (before?.numberOfFailedAttempts ?? 0) + 1 };
  progress[lessonId] = { ...before, opened: true, bestScore, ...result };
}

const takers: Record<string, (learning: Learning, record: Sent) => void> = {
  slide(learning, { lesson_id, attempt, is_lesson, starsRewarded, ...interaction }) {
    if (!is_lesson || !interaction.id) return;
    if (!learning.finished.has(attempt)) {
      takeSlide(learning, lesson_id, attempt, interaction as unknown as AttemptSlide);
    }
    const { earned } = starsRewarded ?? { earned: 0 };
    const before = learning.slides[interaction.id] ?? {};
    const earnedStars = Math.max(earned, before.earnedStars ?? 0);
    const gain = earnedStars - (before.earnedStars ?? 0);
    learning.slides[interaction.id] = { ...before, earnedStars };
    const lesson = learning.progress[lesson_id];
    learning.progress[lesson_id] = { ...lesson, earnedStars: (lesson?.earnedStars ?? 0) + gain };
  },
  view(learning, { lesson_id, attempt, id }) {
    // Screens are looked at, too, and what comes after the end belongs to no run any more.
    if (lesson_id && learning.attempts[lesson_id]?.attemptId === attempt)
      takeSlide(learning, lesson_id, attempt, { id });
  },
  attempt(learning, { attempt, entity, score, successful }) {
    learning.finished.add(attempt);
    takeResult(learning, entity, score, successful);
  },
  event(learning, { name, id }) {
    if (name === 'open-lesson') learning.progress[id] = { ...learning.progress[id], opened: true, openedDate: now() };
    if (name === 'document-viewed') learning.documents.add(id);
    if (name !== 'reset-course-completion') return;
    for (const lesson of courses.find((course) => course.id === id)?.lessons ?? []) {
      learning.progress[lesson.id] = { opened: true };
    }
  },
  'slide-state'(learning, { newStates }) {
    for (const { slideId, state } of newStates) {
      learning.slides[slideId] = { ...learning.slides[slideId], contentEngineState: state };
    }
  },
};

/** Brings the ids of the records that were taken. */
export function takeRecords(learner: Learner, records: LearningRecord[]): string[] {
  const learning = learningOf(learner);
  return records.flatMap((record) => {
    const { ClientId: id } = record;
    if (!id) return [];
    if (!learning.taken.has(id)) takers[record.type]?.(learning, record as unknown as Sent);
    learning.taken.add(id);
    return [id];
  });
}
