/*
 * Builds short quizzes from the questions of existing courses and works out which session a
 * learner should play next. Nothing about played sessions is stored here: they are derived on each
 * call from the records the learner has sent. The next session follows from those, and the quiz
 * for it is then put together from the course's slides.
 */
import type { Slide } from '@slides/lesson';
import { countPoints } from '@/gamification/rapidRefresh/points';
import type { RapidRefreshItem } from '@/gamification/rapidRefresh/state';
import { findCourse, findLesson } from './courseware';
import type { Learner } from './learners';
import { learningOf } from './learning';
import { coverColors, coverPath, hueOf, nightShelf } from './media/covers';

type SampleRapidRefresh = Pick<RapidRefreshItem, 'courseId' | 'title' | 'description' | 'totalSessions'>;

const rapidRefreshes: SampleRapidRefresh[] = [
  {
    courseId: 'service',
    title: 'Quick on your feet',
    description: 'Three customers, three questions: what do you still know from last week?',
    totalSessions: 2,
  },
  { courseId: 'till', title: 'Small change', description: 'One question about the till.', totalSessions: 3 },
];

const SECONDS_PER_QUESTION = 30;

/** The sessions that the learner has played to their end, in any order. */
export function playedSessions(learner: Learner, courseId: string): { session: number; points: number }[] {
  // Copied into an array because the records are walked again for each completion event, and an
  // iterator can be walked just once.
  const records = [...learningOf(learner).taken.values()];
  return records.flatMap((record) => {
    if (record.type !== 'event' || record.name !== 'rapid-refresh-session-completed') return [];
    // Answers belong to a session when their `attempt` equals the id of its completion event.
    const answers = records.flatMap((answer) =>
      answer.type === 'slide' && 'quiz_id' in answer && 'id' in answer && answer.attempt === record.id ? [answer] : [],
    );
    // The course is recognised by the answers, not by the event, so a session completed without an
    // answer for this course is left out.
    if (!answers.some((answer) => answer.quiz_id === courseId)) return [];
    return [{ session: Number(record.value), points: countPoints(answers) }];
  });
}

/**
 * Works on copies, so the lesson keeps its own slide. The undefined value disappears when the
 * reply becomes JSON.
 */
const withoutStars = (slide: Slide): Slide => ({
  ...slide,
  data: { ...slide.data, challenge_configuration: undefined },
});

function describe(sample: SampleRapidRefresh, currentSession: number): RapidRefreshItem {
  // A course that is not found gives a quiz with no slides, zero questions and no prerequisites
  // instead of an error.
  const course = findCourse(sample.courseId);
  // Keeps just the slides that carry a challenge configuration, in lesson order. Four of them make
  // `sessionQuestions` 4 and `estimatedTime` 120 seconds.
  const slides = (course?.lessons ?? [])
    .flatMap(({ id }) => findLesson(id)?.configuration.slides ?? [])
    .filter(({ data }) => data.challenge_configuration)
    .map(withoutStars);
  return {
    ...sample,
    currentSession,
    session: {
      // The same questions come in another order.
      slides: currentSession % 2 ? slides : slides.toReversed(),
      styleConfiguration: {
        colors: { ...coverColors(sample.title), background: nightShelf(hueOf(sample.title)) },
        background: coverPath(sample.title, 'lesson'),
      },
    },
    pellumVersion: '',
    sessionQuestions: slides.length,
    estimatedTime: SECONDS_PER_QUESTION * slides.length,
    leaderboardEnabled: true,
    prerequisites: (course?.prerequisites ?? []).map((id) => ({ title: findCourse(id)?.title ?? '' })),
    brandingTextColor: 'white',
  };
}

/** Each quiz with the session that is next. */
export const dueSessions = (learner: Learner): RapidRefreshItem[] =>
  rapidRefreshes.flatMap((sample) => {
    // Goes by the highest session played, not by how many, so a repeated session does not move the
    // learner on. The 0 covers a learner who has played none. With two sessions in total, none
    // played gives 1, the first played gives 2, and the second played gives 3, which drops the
    // quiz.
    const next = 1 + Math.max(0, ...playedSessions(learner, sample.courseId).map(({ session }) => session));
    return next > sample.totalSessions ? [] : [describe(sample, next)];
  });

export function findRapidRefresh(courseId: string, session: number): RapidRefreshItem | undefined {
  const sample = rapidRefreshes.find((candidate) => candidate.courseId === courseId);
  // Sessions count from 1. NaN fails both comparisons and so gives undefined too. Whether the
  // session is due plays no part.
  return sample && session >= 1 && session <= sample.totalSessions ? describe(sample, session) : undefined;
}
