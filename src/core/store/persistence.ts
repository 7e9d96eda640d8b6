import { createNextState, createReducer, type Reducer, type Store } from '@reduxjs/toolkit';
import { StorageUnavailable } from '@/core/device/storageCheck';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring } from '@/core/monitoring/monitoring';
import { type Action, actionCreator } from './actions';
import {
  type Cuts,
  changedEntries,
  type Entry,
  joinEntries,
  type Path,
  type SavedState,
  setEntries,
  valueAt,
} from './entries';
import type { SavedChange, SavedRecord, StateStorage } from './storage';

type PersistenceMarker = { version: number; rehydrated: boolean };

declare module './state' {
  interface RootState {
    _persist: PersistenceMarker;
  }
}

declare module '@/core/eventBus' {
  interface AppEvents {
    /** Somebody else has signed in on this device, in another tab. */
    'replaced-elsewhere': undefined;
  }
}

export type PersistenceSettings = {
  version: number;
  /** The slices that survive a restart. */
  whitelist: readonly string[];
  storage: StateStorage;
  /** Receives the saved record, or nothing on a first start. */
  migrate: (saved: SavedState | undefined, version: number) => SavedState;
  /** How slices are cut into entries, where more than a slice's own fields change one by one. */
  cuts?: Cuts;
  /** The id of the learner whose state it is, "" for nobody. */
  getOwner: (state: never) => string;
  /** What each tab has for itself, also when another one of the same learner has saved it. */
  isOfTab?: (path: Path) => boolean;
};

export type Persistor = {
  /** Removes the saved record. What changes afterwards is saved again, unless saving is paused. */
  purge: () => Promise<void>;
  /** Reads what the storage has left unread at the start, and puts it into the store. */
  load: (path: Path) => Promise<void>;
  /** Writes at once what waits to be written. */
  flush: () => Promise<void>;
  pause: () => void;
  /** Saves again after a pause, from the state as it is now. */
  persist: () => void;
};

const SAVE_DELAY = 250;

const stateRestored = actionCreator('STATE_RESTORED', (slices: SavedState, version: number) => ({
  slices,
  version,
}));

const initialPersistenceMarker: PersistenceMarker = { rehydrated: false, version: -1 };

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

const isObject = (value: unknown): value is SavedState => typeof value === 'object' && value !== null;

/** Records and lists are read without asking whether they are there. Where one is missing, its default stands in. */
function mend(value: unknown, initial: unknown, path: string, damages: string[]): unknown {
  if (!isObject(initial)) return value;
  if (!isObject(value) || Array.isArray(value) !== Array.isArray(initial)) {
    damages.push(path);
    return initial;
  }
  if (Array.isArray(value)) return value;
  const mended = { ...value };
  for (const [name, part] of Object.entries(initial)) {
    const whole = mend(value[name], part, `${path}.${name}`, damages);
    if (whole !== value[name]) mended[name] = whole;
  }
  return Object.keys(mended).some((name) => mended[name] !== value[name]) ? mended : value;
}

/** What can't be read is reported, and begins anew. */
async function readRecord(storage: StateStorage): Promise<SavedRecord> {
  try {
    return await storage.read();
  } catch (error) {
    if (error instanceof StorageUnavailable) throw error;
    Monitoring.captureException(error);
    return { owner: '', entries: [] };
  }
}

function restore(saved: SavedState | undefined, defaults: SavedState, settings: PersistenceSettings): SavedState {
  const { migrate, version, whitelist } = settings;
  let migrated: SavedState;
  try {
    migrated = migrate(saved, version);
  } catch (error) {
    Monitoring.captureException(error);
    migrated = migrate(undefined, version);
  }
  const damages: string[] = [];
  const slices = whitelist.map((name) => [name, mend(migrated[name], defaults[name], name, damages)]);
  if (saved && damages.length) Monitoring.captureEvent('Damaged saved state', 'error', { damages });
  return Object.fromEntries(slices);
}

/** Reads the saved state back into the store, then keeps saving what changes. */
export async function startPersistence(store: Store, settings: PersistenceSettings): Promise<Persistor> {
  const { version, storage, getOwner, isOfTab = () => false } = settings;
  const names = ['_persist', ...settings.whitelist];
  const cuts: Cuts = Object.fromEntries(names.map((name) => [name, settings.cuts?.[name] ?? {}]));
  const getState = () => pick(store.getState(), names);
  const getLearner = () => getOwner(store.getState() as never);

  const record = await readRecord(storage);
  const saved = record.entries.length ? joinEntries(record.entries, cuts) : undefined;
  store.dispatch(stateRestored(restore(saved, store.getState(), settings), version));

  let learner = getLearner();
  /** What the storage holds of this learner, as far as this tab knows. */
  let written = (record.owner === learner && !record.isOld && saved) || {};
  /** The next write removes everything that was saved before. */
  let replaces = Boolean(record.isOld);
  /** The learner has just signed in, and the storage doesn't name them as its owner yet. */
  let enters = false;
  /** Another tab has made the device another learner's. */
  let isReplaced = false;
  let paused = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing = Promise.resolve();
  let turn = 0;

  /** Another tab's values take the place of those that this tab has not changed since `base`. */
  const takeOver = (entries: readonly Entry[], base: SavedState) => {
    const state = getState();
    const unchanged = entries.filter(([path]) => !isOfTab(path) && valueAt(state, path) === valueAt(base, path));
    if (!unchanged.length) return;
    const withThem = (whole: SavedState) => createNextState(whole, (draft) => setEntries(draft, unchanged));
    written = withThem(written);
    store.dispatch(stateRestored(withThem(state), version));
  };

  /** Whoever has signed in meanwhile gets nothing of it. */
  const takeSaved = async (owner: string, paths: readonly Path[]) => {
    const entries = await storage.readEntries(owner, paths);
    if (owner === learner) takeOver(entries, written);
  };

  /** Starts writing synchronously, since the page may be about to close. */
  const write = async (atOnce = false) => {
    const state = getState();
    const entries = changedEntries(state, written, cuts);
    if (!entries.length && !replaces) return;
    turn++;
    const own = turn;
    try {
      await storage.write(learner, entries, { replace: replaces, atOnce });
      if (own !== turn) return;
      written = state;
      replaces = false;
    } catch (error) {
      // These entries are written again with the next change.
      if (own === turn) Monitoring.captureException(error, { entries: entries.length });
    }
  };

  /** The device becomes the learner's. What another tab has saved for them stays. */
  const enter = async () => {
    const { owner, entries } = await readRecord(storage);
    if (!enters) return;
    enters = false;
    const base = written;
    replaces = owner !== learner;
    written = replaces ? {} : joinEntries(entries, cuts);
    if (!replaces) takeOver(entries, base);
  };

  /** One after another, so that what is written and what comes from other tabs don't cross. */
  const inTurn = (task: () => Promise<void>) => {
    writing = writing.then(task).catch((error) => Monitoring.captureException(error));
    return writing;
  };

  const save = () => {
    clearTimeout(timer);
    timer = undefined;
    return inTurn(async () => {
      if (enters && !paused) await enter();
      if (!paused && !isReplaced) await write();
    });
  };

  const saveAtOnce = () => {
    if (paused || isReplaced) return;
    clearTimeout(timer);
    timer = undefined;
    if (enters) {
      enters = false;
      replaces = true;
      written = {};
    }
    write(true);
  };

  const schedule = () => {
    if (!paused) timer ??= setTimeout(save, SAVE_DELAY);
  };

  const follow = () => {
    const id = getLearner();
    if (id !== learner) {
      learner = id;
      turn++;
      enters = id !== '';
      isReplaced = false;
      if (!enters) {
        written = {};
        replaces = false;
      }
    }
    schedule();
  };

  const hear = async ({ owner, paths, replaces: isNew }: SavedChange) => {
    if (isNew && owner !== learner) {
      isReplaced = !enters;
      // Other tabs learn of a sign-out by `logoutElsewhere`.
      if (isReplaced && learner && owner) AppEventBus.emit('replaced-elsewhere');
    } else if (isNew && !learner) {
      isReplaced = false;
      written = {};
      schedule();
    } else if (owner === learner) await takeSaved(owner, paths);
  };

  store.subscribe(follow);
  schedule();
  storage.listen((change) => inTurn(() => hear(change)));
  globalThis.addEventListener?.('pagehide', saveAtOnce);
  globalThis.document?.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') saveAtOnce();
  });

  return {
    load: (path) => inTurn(() => takeSaved(learner, [path])),
    flush: save,
    purge() {
      clearTimeout(timer);
      timer = undefined;
      const purging = writing.then(() => storage.clear(learner));
      inTurn(() =>
        purging.finally(() => {
          written = {};
        }),
      );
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
