/** What a learner does, as the organisation gets to know it. Optional fields that are unset are left out when sent. */
export type LearningRecord = {
  type: string;
  /** In milliseconds since the epoch. */
  timestamp?: number;
  /** The record's id here and in the back end, which takes each record once. */
  ClientId?: string;
  endpoint?: string;
  [field: string]: unknown;
};

export type EventRecord = {
  type: 'event';
  name: string;
  id?: string;
  value?: string;
  courseVersionNumber?: number;
  score?: number;
  lessonsCompleted?: number;
};

export type InteractionKind =
  'slide' | 'view' | 'event' | 'game' | 'visit' | 'survey' | 'attempt' | 'slide-state' | 'quiz-play';

const plainKinds: string[] = ['view', 'event', 'visit', 'attempt', 'slide-state', 'quiz-play'];

export function interactionKindOf({ type, game, survey }: LearningRecord): InteractionKind | undefined {
  if (type === 'slide') return game ? 'game' : survey ? 'survey' : 'slide';
  return plainKinds.includes(type) ? (type as InteractionKind) : undefined;
}

/** Without these the next progress that is loaded would undo what the learner has just reached. */
const importantEvents = ['lesson-unlocked', 'course-completed', 'course-unlocked', 'reset-course-completion'];

export const isImportantInteraction = ({ type, name }: LearningRecord): boolean =>
  type === 'attempt' || type === 'slide-state' || (type === 'event' && importantEvents.includes(String(name)));

/** For reports: without what would let somebody act as the learner. */
export function withoutSecrets({ token: _, deviceToken: __, ...record }: LearningRecord): LearningRecord {
  if (record.name === 'logout') delete record.value;
  return record as LearningRecord;
}
