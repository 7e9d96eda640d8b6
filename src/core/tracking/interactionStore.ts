import { type DBSchema, type IDBPDatabase, type IDBPTransaction, openDB } from 'idb';
import { pastTime } from '../clock';
import type { LearningRecord } from './records';
import type { Reply } from './uncounted';

/** The learner and the organisation that a record belongs to. */
export type QueueOwner = { userId: string; applicationId: string };

export type InteractionQueueElement = Partial<QueueOwner> & {
  id: string;
  toPost: LearningRecord;
  /** How often the back end has refused this very record. */
  serverErrors: number;
  /** When it was last taken to be sent; 0 while it is free. */
  startedWorking: number;
  /** Which of the two requests at a time has taken it. */
  lane?: Lane;
  /** 0 for what must not wait, 1 for the rest, 2 for what has been sent. */
  priority: number;
  /** Text by which the records are taken: the important ones first, then the oldest. */
  order: string;
  /** It failed by itself: until then the others go on without it. */
  notBefore?: number;
  /** The back end has accepted it, and these of its replies don't show it yet. */
  uncountedIn?: Reply[];
  /** When it did. */
  acceptedAt?: number;
};

export type Lane = 0 | 1;

interface QueueDatabase extends DBSchema {
  elements: { key: string; value: InteractionQueueElement; indexes: { order: string } };
}

type Transaction<Mode extends IDBTransactionMode = 'readwrite'> = IDBPTransaction<QueueDatabase, ['elements'], Mode>;

/** A record that was taken longer ago than this is free again: the page that took it is gone. */
const CLAIM_TIME = 13_000;
/** No record is set aside for longer, in milliseconds. */
const LONGEST_PAUSE = 2 * 60_000;

const SENT = 2;

const orderOf = (priority: number, { timestamp }: LearningRecord) =>
  `${String(priority).padStart(4, '0')}-${timestamp}`;

const unsent = () => IDBKeyRange.upperBound(orderOf(SENT, { timestamp: 0 } as LearningRecord), true);

const belongsTo = ({ userId, applicationId }: InteractionQueueElement, owner: QueueOwner) =>
  userId === owner.userId && applicationId === owner.applicationId;

/** Nobody else is sending it. */
const isFree = ({ startedWorking }: InteractionQueueElement) =>
  (pastTime(startedWorking) ?? 0) < Date.now() - CLAIM_TIME;

/** A time that is further away comes from a clock that was wrong. */
export const isSetAside = ({ notBefore = 0 }: InteractionQueueElement): boolean =>
  notBefore > Date.now() && notBefore < Date.now() + LONGEST_PAUSE;

/** Of a change that fails, the end of its transaction tells. */
const begin = (change: Promise<unknown>) => void change.catch(() => undefined);

/**
 * Records wait here, across restarts, until the back end has them and its replies show them. Several learners' may lie side
 * by side.
 */
export function createInteractionStore() {
  let database: Promise<IDBPDatabase<QueueDatabase>> | undefined;
  /** Ends when the page is back, if it is away. */
  let back: Promise<void> | undefined;
  let comeBack: () => void = () => undefined;
  const running = new Set<Transaction<IDBTransactionMode>>();

  const forget = () => {
    database = undefined;
  };

  async function open(): Promise<IDBPDatabase<QueueDatabase>> {
    await back;
    const opening = database ?? openDatabase();
    database = opening;
    const opened = await opening;
    return opening === database ? opened : open();
  }

  const openDatabase = () =>
    openDB<QueueDatabase>('interaction-send-queue', 1, {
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

  /** All or nothing. What `use` brings counts once it is stored. */
  async function within<Result, Mode extends IDBTransactionMode>(
    mode: Mode,
    use: (store: Transaction<Mode>['store'], transaction: Transaction<Mode>) => Promise<Result>,
  ): Promise<Result> {
    const transaction = (await open()).transaction(['elements'], mode) as Transaction<Mode>;
    running.add(transaction as never);
    try {
      const [result] = await Promise.all([
        use(transaction.objectStore('elements') as never, transaction),
        transaction.done,
      ]);
      return result;
    } finally {
      running.delete(transaction as never);
    }
  }

  const update = (ids: string[], change: (element: InteractionQueueElement) => InteractionQueueElement | undefined) =>
    within('readwrite', async (store) => {
      const changed: InteractionQueueElement[] = [];
      for (const id of ids) {
        const element = await store.get(id);
        const next = element && change(element);
        if (next) {
          changed.push(next);
          begin(store.put(next));
        } else if (element) begin(store.delete(id));
      }
      return changed;
    });

  return {
    /**
     * The browser may keep the page as it is, to bring it back later. What it still does with the database would keep all
     * other pages from theirs for as long.
     */
    leave(): void {
      back ??= new Promise((resolve) => {
        comeBack = resolve;
      });
      for (const transaction of running) {
        try {
          transaction.abort();
        } catch {
          // It is being stored, and needs the page no more.
        }
      }
      database?.then((opened) => opened.close()).catch(() => undefined);
      forget();
    },
    return(): void {
      back = undefined;
      comeBack();
    },

    enqueue: (
      element: Pick<InteractionQueueElement, 'id' | 'toPost'> & QueueOwner,
      isImportant = false,
    ): Promise<void> =>
      within('readwrite', async (store, transaction) => {
        const priority = isImportant ? 0 : 1;
        const order = orderOf(priority, element.toPost);
        const stored = store.put({ serverErrors: 0, startedWorking: 0, priority, order, ...element });
        // A page that is just closing does not live to hear that it is stored.
        transaction.commit();
        await stored;
      }),

    /**
     * Takes up to `count` records, so that nobody else sends them meanwhile. Whoever `isAlone` in a lane knows that what
     * was taken there was left behind by a page that is gone.
     */
    takeBatch: (
      count: number,
      owner: QueueOwner,
      lane: Lane = 0,
      isAlone = false,
    ): Promise<InteractionQueueElement[]> =>
      within('readwrite', async (store) => {
        const batch: InteractionQueueElement[] = [];
        const startedWorking = Date.now();
        let cursor = count > 0 ? await store.index('order').openCursor(unsent()) : null;
        while (cursor && batch.length < count) {
          const element = cursor.value;
          const isLeftBehind = isAlone && (element.lane ?? 0) === lane;
          if ((isLeftBehind || isFree(element)) && !isSetAside(element) && belongsTo(element, owner)) {
            const taken = { ...element, startedWorking, lane };
            batch.push(taken);
            begin(cursor.update(taken));
          }
          cursor = await cursor.continue();
        }
        return batch;
      }),

    /** Brings the elements that are left. Those for which `change` brings nothing are removed. */
    update,

    /** They are free again. */
    release: (ids: string[]) => update(ids, (element) => ({ ...element, startedWorking: 0 })),

    /** The back end has accepted them. Keeps what `whenAccepted` leaves of each. */
    setAccepted: (
      ids: string[],
      whenAccepted: (element: InteractionQueueElement) => InteractionQueueElement | undefined,
    ) =>
      update(ids, (element) => {
        if (element.uncountedIn) return element;
        const left = whenAccepted(element);
        return left && { ...left, priority: SENT, order: orderOf(SENT, element.toPost) };
      }),

    remove: (ids: string[]): Promise<void> =>
      within('readwrite', async (store, transaction) => {
        for (const id of ids) begin(store.delete(id));
        transaction.commit();
      }),

    /** The records of one learner or of all, the first to be sent first; then those that were sent, the oldest first. */
    async list(owner?: QueueOwner): Promise<InteractionQueueElement[]> {
      const elements = await within('readonly', (store) => store.index('order').getAll());
      return owner ? elements.filter((element) => belongsTo(element, owner)) : elements;
    },

    /** What a learner still has to send. */
    async listUnsent(owner: QueueOwner): Promise<InteractionQueueElement[]> {
      const elements = await within('readonly', (store) => store.index('order').getAll(unsent()));
      return elements.filter((element) => belongsTo(element, owner));
    },

    /** How many still have to be sent. */
    count: () => within('readonly', (store) => store.index('order').count(unsent())),
  };
}

export type InteractionStore = ReturnType<typeof createInteractionStore>;
