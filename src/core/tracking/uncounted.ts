import { endedRuns } from './endedRuns';
import type { InteractionQueueElement } from './interactionStore';
import type { LearningRecord, RecordOf } from './records';

/** What the back end tells of a learner's work. None of these may know yet what another one shows. */
export type Account = 'lesson' | 'course' | 'slides' | 'run' | 'quizzes';

const eventAccounts: { [Name in RecordOf<'event'>['name']]?: Account[] } = {
  'open-lesson': ['lesson'],
  'lesson-unlocked': ['lesson'],
  'open-course': ['course'],
  'course-unlocked': ['course'],
  'course-completed': ['course'],
  // Ends what was done before, wherever that would show.
  'reset-course-completion': ['lesson', 'course'],
  'rapid-refresh-session-completed': ['quizzes'],
};

/** Where a record shows once the back end has counted it. */
export function accountsOf(record: LearningRecord): Account[] {
  switch (record.type) {
    case 'attempt':
      return record.successful ? ['lesson', 'course'] : ['lesson'];
    case 'event':
      return eventAccounts[record.name] ?? [];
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

/** What is left of an element once the back end has taken it. Nothing, if it shows nowhere. */
export function afterTaking(element: InteractionQueueElement): InteractionQueueElement | undefined {
  const { toPost: record } = element;
  const hasEnded = 'attempt' in record && endedRuns.find(record.attempt) !== undefined;
  const uncountedIn = accountsOf(record).filter((account) => account !== 'run' || !hasEnded);
  if (!uncountedIn.length) return undefined;
  const toPost = uncountedIn.includes('run') ? record : withoutAnswers(record);
  return { ...element, toPost, uncountedIn };
}

type Entry = {
  element: InteractionQueueElement;
  /** When that reply was asked for which has first shown it. One that was asked for earlier may still come. */
  shownAt: { [Name in Account]?: number };
};

const isUncounted = ({ element, shownAt }: Entry, account: Account, askedAt: number): boolean => {
  const { uncountedIn = accountsOf(element.toPost) } = element;
  const shown = shownAt[account];
  return shown === undefined ? uncountedIn.includes(account) : shown > askedAt;
};

/**
 * The learners' records as this page knows them, for code that can't wait for the database. What was done counts from then
 * on until the back end's own word shows it, however long that takes.
 */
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

    take(ids: string[]): void {
      for (const id of ids) {
        const entry = entries.get(id);
        if (!entry || entry.element.uncountedIn) continue;
        const element = afterTaking(entry.element);
        if (element) entry.element = element;
        else entries.delete(id);
      }
    },

    waiting: () => elementsOf(entries.values()).filter(({ uncountedIn }) => !uncountedIn),

    /** What a reply that was asked for at this time, by `performance.now()`, doesn't show yet. */
    uncounted: (account: Account, askedAt: number) =>
      elementsOf([...entries.values()].filter((entry) => isUncounted(entry, account, askedAt))),

    /** A reply shows these. Brings the elements that have changed; one that shows everywhere names no account. */
    count(account: Account, ids: string[], askedAt: number): InteractionQueueElement[] {
      return ids.flatMap((id) => {
        const entry = entries.get(id);
        const { uncountedIn } = entry?.element ?? {};
        if (!entry || !uncountedIn?.includes(account)) return [];
        entry.shownAt[account] = askedAt;
        const { toPost } = entry.element;
        entry.element = {
          ...entry.element,
          toPost: account === 'run' ? withoutAnswers(toPost) : toPost,
          uncountedIn: uncountedIn.filter((name) => name !== account),
        };
        return [entry.element];
      });
    },
  };
}
