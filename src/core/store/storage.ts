import { type DBSchema, type IDBPDatabase, type IDBPTransaction, openDB, unwrap } from 'idb';
import { answerOf } from '@/core/device/storageCheck';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { Entry, Path } from './entries';

/** What was saved last, and for whom: "" is nobody. */
export type SavedRecord = {
  owner: string;
  entries: Entry[];
  /** It is of an older version of the app, which kept one entry for each slice. */
  isOld?: boolean;
};

type WriteOptions = {
  /** Takes the place of all that is there, and makes its learner that of the device. */
  replace?: boolean;
  /** The page may be gone the next moment. What is still being written has to be among the entries. */
  atOnce?: boolean;
};

export type SavedChange = {
  owner: string;
  paths: Path[];
  /** All other entries were removed, and the storage now belongs to the owner. */
  replaces?: boolean;
};

/** Where saved state lives. Each learner's entries are apart, so that no tab ever writes over another learner's. */
export type StateStorage = {
  read: () => Promise<SavedRecord>;
  readEntries: (owner: string, paths: readonly Path[]) => Promise<Entry[]>;
  /** All entries or none. */
  write: (owner: string, entries: readonly Entry[], options?: WriteOptions) => Promise<void>;
  /** Removes everything; where the device has become another learner's, only what is the owner's. */
  clear: (owner: string) => Promise<void>;
  /** Hears what other tabs have written. */
  listen: (listener: (change: SavedChange) => void) => void;
};

interface StateDatabase extends DBSchema {
  state: { key: IDBValidKey; value: unknown };
}

type Database = IDBPDatabase<StateDatabase>;

const STORE = 'state';

/** Names the learner of the device. */
const OWNER = 'owner';

/** In milliseconds. A slow phone still draws a frame between two parts of a long write. */
const PART = 4;

const keyOf = (owner: string, path: Path) => [owner, ...path];

/** All keys that begin with the owner: in the order of the database, a list comes after every text. */
const entriesOf = (owner: string) => IDBKeyRange.bound([owner], [owner, []]);

/** The fields of a record, and what lies before and after them among the entries of their owner. */
const around = (owner: string, record: Path) => {
  const start = keyOf(owner, record);
  const end = [...start, []];
  return {
    fields: IDBKeyRange.bound(start, end, true),
    others: [IDBKeyRange.bound([owner], start), IDBKeyRange.bound(end, [owner, []])],
  };
};

/** Opens any version of the database: a newer app may have made it, or a start that was interrupted. */
async function openDatabase(name: string, events: Parameters<typeof openDB>[2]): Promise<Database> {
  const upgrade = (database: Database) => void database.createObjectStore(STORE);
  const database = await openDB<StateDatabase>(name, undefined, { ...events, upgrade } as never);
  if (database.objectStoreNames.contains(STORE)) return database;
  const version = database.version + 1;
  database.close();
  return openDB<StateDatabase>(name, version, { ...events, upgrade } as never);
}

type Reading = IDBPTransaction<StateDatabase, ['state']>;

/** One damaged value makes the browser refuse all, and end the transaction: then each is read by itself. */
async function readAll(
  { db: database, store }: Reading,
  ranges: (IDBKeyRange | undefined)[] = [undefined],
): Promise<[IDBValidKey, unknown][]> {
  const keys = (await Promise.all(ranges.map((range) => store.getAllKeys(range)))).flat();
  try {
    const values = (await Promise.all(ranges.map((range) => store.getAll(range)))).flat();
    return keys.map((key, index) => [key, values[index]]);
  } catch (error) {
    const entries: [IDBValidKey, unknown][] = [];
    const unreadable: unknown[] = [];
    for (const key of keys) {
      await database.get(STORE, key).then(
        (value) => entries.push([key, value]),
        () => unreadable.push(key),
      );
    }
    Monitoring.captureException(error, { unreadable: unreadable.length });
    return entries;
  }
}

/**
 * Offline copies outgrow local storage, so the state is kept in the embedded database. `unread` is a record whose fields
 * are too large to be read with all the rest: each is `null` until `readEntries` asks for it.
 */
export function databaseStorage(name: string, unread?: Path): StateStorage & { open: () => Promise<unknown> } {
  let opening: Promise<Database> | undefined;
  let database: Database | undefined;
  let unfinished: IDBTransaction | undefined;
  let hasLeftovers = false;
  let channel: BroadcastChannel | undefined;
  /** Made when first used: browsers that block the storage refuse this, too, and the app has yet to say so. */
  const otherTabs = () => {
    channel ??= new BroadcastChannel(name);
    return channel;
  };
  const tell = (change: SavedChange) => otherTabs().postMessage(change);

  const forget = () => {
    opening = undefined;
    database = undefined;
  };

  const open = () => {
    opening ??= answerOf(
      openDatabase(name, {
        // Another tab wants to change or delete the database: let it, and open again on the next use.
        blocking: (_current, _blocked, event) => {
          (event.target as IDBDatabase).close();
          forget();
        },
        terminated: forget,
      }),
    ).then(
      (opened) => {
        database = opened;
        return opened;
      },
      (error) => {
        forget();
        throw error;
      },
    );
    return opening;
  };

  /** Begins at once: nothing may come between this call and the end of the page. */
  function put(target: Database, owner: string, entries: readonly Entry[], { replace, atOnce }: WriteOptions) {
    if (atOnce) unfinished?.abort();
    unfinished = undefined;
    const transaction = target.transaction(STORE, 'readwrite');
    const raw = unwrap(transaction);
    const store = raw.objectStore(STORE);
    if (replace || hasLeftovers) store.clear();
    if (replace) store.put(owner, OWNER);
    hasLeftovers = false;
    let position = 0;
    const putNext = () => {
      const end = performance.now() + PART;
      while (position < entries.length) {
        const [path, value] = entries[position++] as Entry;
        const key = keyOf(owner, path);
        const request = value === undefined ? store.delete(key) : store.put(value, key);
        if (atOnce || performance.now() < end || position === entries.length) continue;
        unfinished = raw;
        request.onsuccess = putNext;
        return;
      }
      unfinished = undefined;
      raw.commit();
    };
    putNext();
    return transaction.done.catch((error) => {
      if (unfinished === raw) unfinished = undefined;
      throw error;
    });
  }

  return {
    open,
    async read() {
      // A single transaction, since another tab may write between two.
      const from = (await open()).transaction(STORE);
      from.done.catch(() => undefined);
      // With a time limit: a tab that the browser has frozen during a write blocks all others.
      const owner = (await answerOf(from.store.get(OWNER))) as string | undefined;
      const { fields, others } = unread ? around(owner ?? '', unread) : { others: [entriesOf(owner ?? '')] };
      const unreadKeys = fields ? await from.store.getAllKeys(fields) : [];
      const saved = [...(await readAll(from, others)), ...unreadKeys.map((key) => [key, null] as const)];
      if (owner !== undefined || saved.length) {
        return { owner: owner ?? '', entries: saved.map(([key, value]) => [(key as string[]).slice(1), value]) };
      }
      const old = await readAll(from);
      return { owner: '', entries: old.map(([key, value]) => [[String(key)], value]), isOld: old.length > 0 };
    },
    async readEntries(owner, paths) {
      const { store } = (await open()).transaction(STORE);
      return Promise.all(paths.map(async (path) => [path, await store.get(keyOf(owner, path))] as const));
    },
    async write(owner, entries, options = {}) {
      await put(database ?? (await open()), owner, entries, options);
      tell({ owner, paths: entries.map(([path]) => path), replaces: options.replace });
    },
    async clear(owner) {
      // What can't be removed is written over.
      hasLeftovers = true;
      const transaction = (await open()).transaction(STORE, 'readwrite');
      const current = (await transaction.store.get(OWNER)) ?? owner;
      await transaction.store.delete(current === owner ? IDBKeyRange.lowerBound(0) : entriesOf(owner));
      await transaction.done;
      hasLeftovers = false;
      if (current === owner) tell({ owner: '', paths: [], replaces: true });
    },
    listen(listener) {
      otherTabs().onmessage = ({ data }) => listener(data);
    },
  };
}
