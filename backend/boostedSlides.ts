import type { Slide } from '@slides/lesson';
import type { BrainBoostCompletedSlide } from '@/gamification/brainBoost/state';
import { findCourse, findLesson } from './courseware';
import type { Learner } from './learners';
import { learningOf } from './learning';

/** Every sample learner took these courses last year. Their questions come back. */
const BOOSTED_COURSES = ['welcome', 'safety', 'forklift', 'allergens', 'phishing', 'waste'];

const SESSION_SIZE = 3;
const DAY = 24 * 60 * 60 * 1000;
/** After so many right answers in a row, a learner knows it for good. */
const RETAINED = 5;

type BoostedSlide = { slide: Slide; origin: BrainBoostCompletedSlide; courseTitle: string; dueAt: number };

/** A wrong answer comes back the next day; each right one in a row doubles the time until the next. */
function findDueTime(answers: boolean[], lastTime: number): number {
  if (!answers.length) return Date.now() - DAY;
  const streak = answers.length - 1 - answers.lastIndexOf(false);
  return streak >= RETAINED ? Number.POSITIVE_INFINITY : lastTime + DAY * 2 ** streak;
}

/** What the learner has still to retain, the most urgent first. */
export function boostedSlides(learner: Learner): BoostedSlide[] {
  const answers = [...learningOf(learner).taken.values()]
    .flatMap((record) =>
      record.type === 'slide' && 'id' in record && typeof record.correct === 'boolean'
        ? [{ slideId: record.id, isRight: record.correct, time: record.timestamp ?? 0 }]
        : [],
    )
    .sort((a, b) => a.time - b.time);
  return BOOSTED_COURSES.flatMap((courseId) => {
    const { title: courseTitle = '', lessons = [] } = findCourse(courseId) ?? {};
    return lessons.flatMap(({ id: lessonId }) =>
      (findLesson(lessonId)?.configuration.slides ?? [])
        .filter(({ data }) => data.challenge_configuration)
        .map((slide) => {
          const own = answers.filter(({ slideId }) => slideId === slide.id);
          const dueAt = findDueTime(
            own.map(({ isRight }) => isRight),
            own.at(-1)?.time ?? 0,
          );
          return { slide, origin: { slideId: slide.id, lessonId, courseId }, courseTitle, dueAt };
        }),
    );
  })
    .filter(({ dueAt }) => Number.isFinite(dueAt))
    .sort((a, b) => a.dueAt - b.dueAt);
}

/** `skipped` are those that the app knows to be answered. */
export const findSession = (slides: BoostedSlide[], skipped: BrainBoostCompletedSlide[]) =>
  slides
    .filter(({ slide, dueAt }) => dueAt <= Date.now() && !skipped.some(({ slideId }) => slideId === slide.id))
    .slice(0, SESSION_SIZE);

/** In a quiz there are no stars to earn. */
export const asQuizSlide = ({ slide, origin: { lessonId, courseId } }: BoostedSlide): Slide => ({
  ...slide,
  data: { ...slide.data, challenge_configuration: undefined },
  metadata: { ...slide.metadata, lessonId, courseId },
});
