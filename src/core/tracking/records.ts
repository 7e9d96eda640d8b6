import type { PlayerInteraction, SlideViewReport, SurveyAnswer } from '@slides/messages';

/** What every record says of the lesson that was played. */
export type LessonRun = {
  lesson_id: string;
  lesson_title: string;
  course_id: string;
  courseVersionNumber: number;
  /** Whether the lesson was already completed when the record was made. */
  already_completed: boolean;
  attempt: string;
  /** How often it had been failed. It isn't sent: this device finds out by it whether the run has ended elsewhere. */
  local?: { failedAttempts?: number };
};

/** What every record says of the quiz that was played. */
export type QuizRun = { quiz_id: string; attempt: string; is_lesson?: false };

/** The stars of one slide, and how many of them an answer has brought. */
export type StarConfiguration = {
  total: number;
  earned: number;
  lessonId?: string;
  slideId?: string;
  slideName?: string | number;
};

/** What the learner did on a slide, in a game or in a survey. */
export type SlideRecord = {
  type: 'slide';
  user_external_identifier: string;
  /** How much of the slide's weight the answer has earned. */
  weightedScore?: number;
  starsRewarded?: StarConfiguration;
} & (Omit<PlayerInteraction, 'type' | keyof QuizRun> | SurveyAnswer) &
  ((LessonRun & { is_lesson: true; lesson_external_identifier?: string }) | QuizRun);

/** How long the learner looked at a screen, or at a slide. */
export type ViewRecord = { type: 'view' } & (
  | { id?: undefined; name: string; duration: number }
  | (SlideViewReport & LessonRun & { name: string; progress: number })
  | (SlideViewReport & QuizRun & { lesson_title: string; already_completed: boolean })
);

/** The result of a run through a lesson. */
export type AttemptRecord = {
  type: 'attempt';
  started_timestamp: number;
  ended_timestamp: number;
  attempt: string;
  /** From 0 to 100. */
  score: number;
  success: boolean;
  successful: boolean;
  /** The lesson's id. */
  entity: string;
  courseId: string;
  courseVersionNumber: number;
  lessonExternalIdentifier?: string;
  needed_score: number;
  counted_to_course_reset: false;
  scorm_data: '';
  earned_stars: 0;
  needed_stars: 0;
  max_stars: 0;
  /** What was known before, by which this device finds out whether the back end has counted the result. It isn't sent. */
  local?: {
    failedAttempts: number;
    /** Those of the course. Missing where the lesson had been completed already. */
    lessonsCompleted?: number;
  };
};

/** The result of a quiz. */
export type QuizPlayRecord = {
  type: 'quiz-play';
  startedTimestamp: number;
  endedTimestamp: number;
  /** From 0 to 1. */
  score: number;
  quizId: string;
};

/** What the engines of a lesson's slides want to remember until the next opening. */
export type SlideStateRecord = {
  type: 'slide-state';
  newStates: { slideId: string; state: unknown; lessonId: string; courseId: string }[];
  /** What the slides remembered before, by their ids. It isn't sent. */
  local?: Record<string, unknown>;
};

export type EventRecord = {
  type: 'event';
  name:
    | 'open-lesson'
    | 'lesson-completed'
    | 'lesson-unlocked'
    | 'open-course'
    | 'course-completed'
    | 'course-unlocked'
    | 'reset-course-completion'
    | 'document-unlocked'
    | 'document-viewed'
    | 'new-star'
    | 'rapid-refresh-session-completed'
    | 'spin-and-win'
    | 'spin-and-loose'
    | 'successful-login'
    | 'logout';
  id?: string;
  value?: string;
  courseVersionNumber?: number;
  score?: number;
  lessonsCompleted?: number;
  /** What else this device needs to know of it: the course of a quiz, the lessons that began anew. It isn't sent. */
  local?: { courseId?: string; lessonIds?: string[] };
};

/** A learner has opened the app on this device. */
export type VisitRecord = {
  type: 'visit';
  userId: string;
  userAgent: string;
  userTimezoneOffset: number;
  appVersion: string;
  deviceToken: string;
  timezone: string | null;
  locale: string;
};

/** What a learner does, as the organisation gets to know it. Optional fields that are unset are left out when sent. */
export type LearningRecord = (
  | SlideRecord
  | ViewRecord
  | AttemptRecord
  | QuizPlayRecord
  | SlideStateRecord
  | EventRecord
  | VisitRecord
) & {
  /** In milliseconds since the epoch. */
  timestamp?: number;
  /** The record's id here and in the back end, which takes each record once. */
  ClientId?: string;
  endpoint?: InteractionKind | '';
};

export type RecordOf<Type extends LearningRecord['type']> = Extract<LearningRecord, { type: Type }>;

export type InteractionKind = LearningRecord['type'] | 'game' | 'survey';

export function interactionKindOf(record: LearningRecord): InteractionKind {
  if (record.type !== 'slide') return record.type;
  if ('survey' in record) return 'survey';
  return record.game ? 'game' : 'slide';
}

/** These are sent first: until the back end has them, the progress it sends would undo what the learner has reached. */
const importantEvents = ['lesson-unlocked', 'course-completed', 'course-unlocked', 'reset-course-completion'];

export const isImportantInteraction = (record: LearningRecord): boolean =>
  record.type === 'event'
    ? importantEvents.includes(record.name)
    : record.type === 'attempt' || record.type === 'slide-state';

/** For reports: without what would let somebody act as the learner. */
export function withoutSecrets(record: LearningRecord): object {
  const isSecret = (name: string) =>
    ['token', 'deviceToken'].includes(name) || (name === 'value' && 'name' in record && record.name === 'logout');
  return Object.fromEntries(Object.entries(record).filter(([name]) => !isSecret(name)));
}
