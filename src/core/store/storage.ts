import { type DBSchema, type IDBPDatabase, openDB } from 'idb';

/** Where saved slices live: one entry each, so that a change writes only the slices that it touched. */
export type StateStorage = {
  read: () => Promise<Record<string, unknown>>;
  /** All entries or none. */
  write: (entries: Record<string, unknown>) => Promise<void>;
  clear: () => Promise<void>;
};

interface StateDatabase extends DBSchema {
  state: { key: string; value: unknown };
}

/** Offline copies outgrow local storage, so the state is kept in the embedded database. */
export function databaseStorage(name: string): StateStorage {
  let opening: Promise<IDBPDatabase<StateDatabase>> | undefined;

  const open = () => {
    opening ??= openDB<StateDatabase>(name, 1, {
      upgrade: (database) => void database.createObjectStore('state'),
      // Another tab wants to change or delete the database: let it, and open again on the next use.
      blocking: (_current, _blocked, event) => {
        (event.target as IDBDatabase).close();
        opening = undefined;
      },
      terminated: () => {
        opening = undefined;
      },
    });
    opening.catch(() => {
      opening = undefined;
    });
    return opening;
  };

  return {
    async read() {
      const { store } = (await open()).transaction('state');
      const [keys, values] = await Promise.all([store.getAllKeys(), store.getAll()]);
      return Object.fromEntries(keys.map((key, index) => [key, values[index]]));
    },
    async write(entries) {
      const transaction = (await open()).transaction('state', 'readwrite');
      await Promise.all([
        ...Object.entries(entries).map(([key, value]) => transaction.store.put(value, key)),
        transaction.done,
      ]);
    },
    clear: async () => (await open()).clear('state'),
  };
}
