import { isRecent } from '@/core/clock';
import { endedRuns } from './endedRuns';
import type { InteractionQueueElement } from './interactionStore';
import type { LearningRecord, RecordOf } from './records';

/** What the back end tells of a learner's work. None of these may know yet what another one shows. */
export type Reply = 'lesson' | 'course' | 'slides' | 'run' | 'quizzes';

/**
 * So long a record that the back end has accepted stands here, in milliseconds, where no reply shows it. Then the back end's
 * word holds: it may have its reasons not to count it, or somebody has changed it there since.
 */
export const STANDING_TIME = 60 * 60_000;

const eventReplies: { [Name in RecordOf<'event'>['name']]?: Reply[] } = {
  'open-lesson': ['lesson'],
  'lesson-unlocked': ['lesson'],
  'open-course': ['course'],
  'course-unlocked': ['course'],
  'course-completed': ['course'],
  // Ends what was done before, wherever that would show.
  'reset-course-completion': ['lesson', 'course'],
  'rapid-refresh-session-completed': ['quizzes'],
};

/** Which replies show a record once the back end has counted it. */
function repliesWith(record: LearningRecord): Reply[] {
  switch (record.type) {
    case 'attempt':
      return record.successful ? ['lesson', 'course'] : ['lesson'];
    case 'event':
      return eventReplies[record.name] ?? [];
    case 'slide-state':
      return ['slides'];
    case 'slide':
    case 'view': {
      if (!('lesson_id' in record) || !('id' in record) || 'quiz_id' in record) return [];
      const hasStars = 'starsRewarded' in record && Boolean(record.starsRewarded?.earned);
      return hasStars ? ['slides', 'run'] : ['run'];
    }
    default:
      return [];
  }
}

/** Of a run that has ended, only the stars are still of interest. */
function withoutAnswers(record: LearningRecord): LearningRecord {
  const { slideData, answerDetails, ...rest } = record as Partial<RecordOf<'slide'> & Record<string, unknown>>;
  return rest as LearningRecord;
}

/** What is left of an element once the back end has accepted it. Nothing, if it shows nowhere. */
export function whenAccepted(element: InteractionQueueElement): InteractionQueueElement | undefined {
  const { toPost: record } = element;
  const hasEnded = 'attempt' in record && endedRuns.find(record.attempt) !== undefined;
  const uncountedIn = repliesWith(record).filter((reply) => reply !== 'run' || !hasEnded);
  if (!uncountedIn.length) return undefined;
  const toPost = uncountedIn.includes('run') ? record : withoutAnswers(record);
  return { ...element, toPost, uncountedIn, acceptedAt: Date.now() };
}

/**
 * An element that was accepted, and that no reply has shown in time. For one that an earlier version of the app has sent, the
 * time of its record stands in.
 */
export const hasStoodLongEnough = ({ uncountedIn, acceptedAt, toPost }: InteractionQueueElement): boolean =>
  uncountedIn !== undefined && !isRecent(acceptedAt ?? toPost.timestamp ?? 0, STANDING_TIME);

type Entry = {
  element: InteractionQueueElement;
  /** When that reply was asked for which has first shown it. One that was asked for earlier may still come. */
  shownAt: { [Name in Reply]?: number };
};

const isUncounted = ({ element, shownAt }: Entry, reply: Reply, askedAt: number): boolean => {
  if (hasStoodLongEnough(element)) return false;
  const { uncountedIn = repliesWith(element.toPost) } = element;
  const shown = shownAt[reply];
  return shown === undefined ? uncountedIn.includes(reply) : shown > askedAt;
};

/** The learners' records as this page knows them, for code that can't wait for the database. */
export function createLedger() {
  let entries = new Map<string, Entry>();
  const elementsOf = (chosen: Iterable<Entry>) => [...chosen].map(({ element }) => element);

  return {
    add: (element: InteractionQueueElement): void => void entries.set(element.id, { element, shownAt: {} }),
    remove: (id: string): void => void entries.delete(id),
    removeAll(userId: string): void {
      for (const { element } of [...entries.values()]) if (element.userId === userId) entries.delete(element.id);
    },

    /** What the database holds by now: other tabs change it, too. */
    renew(stored: InteractionQueueElement[]): void {
      const known = entries;
      entries = new Map();
      // An earlier reply may still come that doesn't show them.
      for (const [id, { element, shownAt }] of known)
        if (Object.keys(shownAt).length) entries.set(id, { element: { ...element, uncountedIn: [] }, shownAt });
      for (const element of stored) {
        const { element: ours, shownAt = {} } = known.get(element.id) ?? {};
        // The database may have been read just before this page wrote to it.
        entries.set(element.id, { element: ours?.uncountedIn ? ours : element, shownAt });
      }
    },

    accept(ids: string[]): void {
      for (const id of ids) {
        const entry = entries.get(id);
        if (!entry || entry.element.uncountedIn) continue;
        const element = whenAccepted(entry.element);
        if (element) entry.element = element;
        else entries.delete(id);
      }
    },

    waiting: () => elementsOf(entries.values()).filter(({ uncountedIn }) => !uncountedIn),

    /** What a reply that was asked for at this time, by `performance.now()`, doesn't show yet. */
    uncounted: (reply: Reply, askedAt: number) =>
      elementsOf([...entries.values()].filter((entry) => isUncounted(entry, reply, askedAt))),

    /** A reply shows these. Brings the elements that have changed; one that shows everywhere names no other. */
    count(reply: Reply, ids: string[], askedAt: number): InteractionQueueElement[] {
      return ids.flatMap((id) => {
        const entry = entries.get(id);
        const { uncountedIn } = entry?.element ?? {};
        if (!entry || !uncountedIn?.includes(reply)) return [];
        entry.shownAt[reply] = askedAt;
        const { toPost } = entry.element;
        entry.element = {
          ...entry.element,
          toPost: reply === 'run' ? withoutAnswers(toPost) : toPost,
          uncountedIn: uncountedIn.filter((name) => name !== reply),
        };
        return [entry.element];
      });
    },
  };
}
