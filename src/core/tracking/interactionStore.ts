import { type DBSchema, type IDBPDatabase, openDB } from 'idb';
import { pastTime } from '../clock';
import type { LearningRecord } from './records';

/** The learner and the organisation that a record belongs to. */
export type QueueOwner = { userId: string; applicationId: string };

export type InteractionQueueElement = Partial<QueueOwner> & {
  id: string;
  toPost: LearningRecord;
  /** How often the back end has refused this very record. */
  serverErrors: number;
  /** When it was last taken to be sent; 0 while it is free. */
  startedWorking: number;
  /** 0 for what must not wait, 1 for the rest. */
  priority: number;
  /** Text by which the records are taken: the important ones first, then the oldest. */
  order: string;
  /** It failed by itself: until then the others go on without it. */
  notBefore?: number;
};

interface QueueDatabase extends DBSchema {
  elements: { key: string; value: InteractionQueueElement; indexes: { order: string } };
}

/** A record that was taken longer ago than this is free again: the page that took it is gone. */
const CLAIM_TIME = 13_000;
/** No record is set aside for longer, in milliseconds. */
const LONGEST_PAUSE = 2 * 60_000;

let database: Promise<IDBPDatabase<QueueDatabase>> | undefined;

const forget = () => {
  database = undefined;
};

function open(): Promise<IDBPDatabase<QueueDatabase>> {
  database ??= openDB<QueueDatabase>('interaction-send-queue', 1, {
    upgrade: (db) => void db.createObjectStore('elements', { keyPath: 'id' }).createIndex('order', 'order'),
    // Another tab wants to change or delete the database: let it, and open again on the next use.
    blocking: (_current, _blocked, event) => {
      (event.target as IDBDatabase).close();
      forget();
    },
    terminated: forget,
  }).catch((error) => {
    forget();
    throw error;
  });
  return database;
}

const belongsTo = ({ userId, applicationId }: InteractionQueueElement, owner: QueueOwner) =>
  userId === owner.userId && applicationId === owner.applicationId;

/** Nobody else is sending it. */
const isFree = ({ startedWorking }: InteractionQueueElement) =>
  (pastTime(startedWorking) ?? 0) < Date.now() - CLAIM_TIME;

/** A time that is further away comes from a clock that was wrong. */
const isSetAside = ({ notBefore = 0 }: InteractionQueueElement) =>
  notBefore > Date.now() && notBefore < Date.now() + LONGEST_PAUSE;

/** Records wait here, across restarts, until the back end has them. Several learners' may lie side by side. */
export const interactionStore = {
  async enqueue(
    element: Pick<InteractionQueueElement, 'id' | 'toPost'> & QueueOwner,
    isImportant = false,
  ): Promise<void> {
    const priority = isImportant ? 0 : 1;
    const order = `${String(priority).padStart(4, '0')}-${element.toPost.timestamp}`;
    const transaction = (await open()).transaction('elements', 'readwrite');
    const stored = transaction.store.put({ serverErrors: 0, startedWorking: 0, priority, order, ...element });
    // A page that is just closing does not live to hear that it is stored.
    transaction.commit();
    await Promise.all([stored, transaction.done]);
  },

  /**
   * Takes up to `count` records, so that nobody else sends them meanwhile. Whoever `isAlone` knows that nobody does: what
   * is taken was left behind by a page that is gone.
   */
  async takeBatch(count: number, owner: QueueOwner, isAlone = false): Promise<InteractionQueueElement[]> {
    const transaction = (await open()).transaction('elements', 'readwrite');
    const batch: InteractionQueueElement[] = [];
    const now = Date.now();
    let cursor = count > 0 ? await transaction.store.index('order').openCursor() : null;
    while (cursor && batch.length < count) {
      const element = cursor.value;
      if ((isAlone || isFree(element)) && !isSetAside(element) && belongsTo(element, owner)) {
        batch.push({ ...element, startedWorking: now });
        cursor.update({ ...element, startedWorking: now });
      }
      cursor = await cursor.continue();
    }
    await transaction.done;
    return batch;
  },

  async updateElement(
    id: string,
    change: (element: InteractionQueueElement) => InteractionQueueElement,
  ): Promise<InteractionQueueElement | undefined> {
    const transaction = (await open()).transaction('elements', 'readwrite');
    const element = await transaction.store.get(id);
    const changed = element && change(element);
    if (changed) await transaction.store.put(changed);
    await transaction.done;
    return changed;
  },

  async release(ids: string[]): Promise<void> {
    const transaction = (await open()).transaction('elements', 'readwrite');
    for (const id of ids) {
      const element = await transaction.store.get(id);
      if (element) transaction.store.put({ ...element, startedWorking: 0 });
    }
    await transaction.done;
  },

  async remove(ids: string[]): Promise<void> {
    const transaction = (await open()).transaction('elements', 'readwrite');
    for (const id of ids) transaction.store.delete(id);
    await transaction.done;
  },

  /** The records of one learner or of all, the first to be sent first. */
  async list(owner?: QueueOwner): Promise<InteractionQueueElement[]> {
    const elements = await (await open()).getAllFromIndex('elements', 'order');
    return owner ? elements.filter((element) => belongsTo(element, owner)) : elements;
  },

  /** Whether one still has to be sent. One that failed by itself doesn't count: nobody waits for it. */
  async hasAny(predicate: (record: LearningRecord) => boolean, owner: QueueOwner): Promise<boolean> {
    const elements = await interactionStore.list(owner);
    return elements.some((element) => !isSetAside(element) && predicate(element.toPost));
  },

  hasAttempts: (owner: QueueOwner) => interactionStore.hasAny(({ type }) => type === 'attempt', owner),

  count: async () => (await open()).count('elements'),
};
