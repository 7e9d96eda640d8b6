import { createReducer, type Reducer, type Store } from '@reduxjs/toolkit';
import { Monitoring } from '@/core/monitoring/monitoring';
import { type Action, actionCreator } from './actions';
import type { StateStorage } from './storage';

export type PersistenceMarker = { version: number; rehydrated: boolean };

declare module './state' {
  interface RootState {
    _persist: PersistenceMarker;
  }
}

export type SavedState = Record<string, unknown>;

export type PersistenceSettings = {
  version: number;
  /** The slices that survive a restart. */
  whitelist: readonly string[];
  storage: StateStorage;
  /** Receives the saved record, or nothing on a first start. */
  migrate: (saved: SavedState | undefined, version: number) => SavedState;
};

export type Persistor = {
  /** Removes the saved record. What changes afterwards is saved again, unless saving is paused. */
  purge: () => Promise<void>;
  /** Writes at once what waits to be written. */
  flush: () => Promise<void>;
  pause: () => void;
  /** Saves again after a pause, from the state as it is now. */
  persist: () => void;
};

const SAVE_DELAY = 250;

export const stateRestored = actionCreator('STATE_RESTORED', (slices: SavedState, version: number) => ({
  slices,
  version,
}));

export const initialPersistenceMarker: PersistenceMarker = { rehydrated: false, version: -1 };

export const persistenceReducer = createReducer(initialPersistenceMarker, (on) => {
  on.addCase(stateRestored, (_state, { payload }) => ({ rehydrated: true, version: payload.version }));
});

/** A restored slice replaces its default as a whole: a new field reaches old records only by a migration step. */
export const restoring =
  <S extends object>(reducer: Reducer<S, Action>): Reducer<S, Action> =>
  (state, action) => {
    if (action.type !== stateRestored.type) return reducer(state, action);
    const { slices } = (action as ReturnType<typeof stateRestored>).payload;
    return reducer({ ...(state as S), ...slices }, action);
  };

const pick = (state: SavedState, names: readonly string[]): SavedState =>
  Object.fromEntries(names.filter((name) => state[name] !== undefined).map((name) => [name, state[name]]));

/** Reads the saved state back into the store, then keeps saving what changes. */
export async function startPersistence(store: Store, settings: PersistenceSettings): Promise<Persistor> {
  const { version, whitelist, storage, migrate } = settings;

  const record = await storage.read();
  const saved = Object.keys(record).length ? record : undefined;
  store.dispatch(stateRestored(pick(migrate(saved, version), whitelist), version));

  let written: SavedState = saved ? pick(saved, whitelist) : {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing = Promise.resolve();
  let paused = false;

  const save = () => {
    clearTimeout(timer);
    timer = undefined;
    if (paused) return writing;
    const state = store.getState() as SavedState;
    const changed = whitelist.filter((name) => state[name] !== written[name]);
    if (!changed.length) return writing;
    const before = written;
    written = pick(state, whitelist);
    const entries = { ...pick(state, changed), _persist: state._persist };
    writing = writing
      .then(() => storage.write(entries))
      .catch((error) => {
        // The next change tries these slices again.
        for (const name of changed) if (written[name] === state[name]) written = { ...written, [name]: before[name] };
        Monitoring.captureException(error, { slices: changed });
      });
    return writing;
  };

  const schedule = () => {
    if (!paused) timer ??= setTimeout(save, SAVE_DELAY);
  };

  store.subscribe(schedule);
  schedule();
  globalThis.addEventListener?.('pagehide', save);
  globalThis.document?.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') save();
  });

  return {
    flush: save,
    purge() {
      clearTimeout(timer);
      timer = undefined;
      written = {};
      const purging = writing.then(() => storage.clear());
      writing = purging.catch(() => undefined);
      return purging;
    },
    pause() {
      paused = true;
    },
    persist() {
      paused = false;
      schedule();
    },
  };
}
