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
  // It may be newer than the record.
  if (value === undefined) return initial;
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

type Standing =
  /** The device is this learner's, or nobody's: what changes is written. */
  | 'owner'
  /** The learner has just signed in, and the storage doesn't name them as its owner yet. */
  | 'newcomer'
  /** Another tab has made the device another learner's: nothing is written any more. */
  | 'replaced';

/** Keeps what is saved like the store, and the store like what other tabs of the learner save. */
class StateSaver implements Persistor {
  private readonly names: string[];
  private readonly cuts: Cuts;
  private learner = '';
  private standing: Standing = 'owner';
  /**
   * What the storage holds of this learner, as far as this tab knows. Undefined when what lies there is of no use: the next
   * write replaces all of it.
   */
  private written?: SavedState;
  private isPaused = false;
  private timer?: ReturnType<typeof setTimeout>;
  private newestWrite = 0;
  private lastInTurn = Promise.resolve();

  constructor(
    private readonly store: Store,
    private readonly settings: PersistenceSettings,
  ) {
    this.names = ['_persist', ...settings.whitelist];
    this.cuts = Object.fromEntries(this.names.map((name) => [name, settings.cuts?.[name] ?? {}]));
  }

  /** Puts what was saved into the store, and goes on from there. */
  async start(): Promise<void> {
    const { settings, store } = this;
    const { storage, version } = settings;
    const record = await readRecord(storage);
    const saved = record.entries.length ? joinEntries(record.entries, this.cuts) : undefined;
    store.dispatch(stateRestored(restore(saved, store.getState(), settings), version));
    this.learner = this.getLearner();
    if (!record.isOld) this.written = (record.owner === this.learner && saved) || {};

    store.subscribe(() => this.follow());
    this.schedule();
    storage.listen((change) => this.inTurn(() => this.hear(change)));
    globalThis.addEventListener?.('pagehide', () => this.saveAtOnce());
    globalThis.document?.addEventListener('visibilitychange', () => {
      if (document.visibilityState === 'hidden') this.saveAtOnce();
    });
  }

  load = (path: Path) => this.inTurn(() => this.takeSaved(this.learner, [path]));

  flush = () => {
    this.stopTimer();
    return this.inTurn(async () => {
      if (this.isPaused) return;
      if (this.standing === 'newcomer') await this.enter();
      if (!this.isPaused && this.standing !== 'replaced') await this.write();
    });
  };

  purge = () => {
    this.stopTimer();
    const purging = this.lastInTurn.then(() => this.settings.storage.clear(this.learner));
    this.inTurn(() =>
      purging.finally(() => {
        this.written = {};
      }),
    );
    return purging;
  };

  pause = () => {
    this.isPaused = true;
  };

  persist = () => {
    this.isPaused = false;
    this.schedule();
  };

  private getLearner = () => this.settings.getOwner(this.store.getState() as never);
  private getState = () => pick(this.store.getState(), this.names);

  private follow(): void {
    const id = this.getLearner();
    if (id !== this.learner) {
      this.learner = id;
      this.standing = id ? 'newcomer' : 'owner';
      if (!id) this.written = {};
      // What is being written was the last learner's.
      this.newestWrite++;
    }
    this.schedule();
  }

  /** The device becomes the learner's. What another tab has saved for them stays. */
  private async enter(): Promise<void> {
    const { owner, entries } = await readRecord(this.settings.storage);
    if (this.standing !== 'newcomer') return;
    this.standing = 'owner';
    const base = this.written;
    const isKnown = owner === this.learner;
    this.written = isKnown ? joinEntries(entries, this.cuts) : undefined;
    if (isKnown) this.takeOver(entries, base);
  }

  private async hear({ owner, paths, replaces }: SavedChange): Promise<void> {
    if (replaces && owner !== this.learner) {
      if (this.standing === 'newcomer') return;
      this.standing = 'replaced';
      // Other tabs learn of a sign-out by `logoutElsewhere`.
      if (this.learner && owner) AppEventBus.emit('replaced-elsewhere');
    } else if (replaces && !this.learner) {
      this.standing = 'owner';
      this.written = {};
      this.schedule();
    } else if (owner === this.learner) await this.takeSaved(owner, paths);
  }

  /** A learner who has signed in meanwhile gets nothing of it. */
  private async takeSaved(owner: string, paths: readonly Path[]): Promise<void> {
    const entries = await this.settings.storage.readEntries(owner, paths);
    if (owner === this.learner) this.takeOver(entries, this.written);
  }

  /** Another tab's values take the place of those that this tab has not changed since `base`. */
  private takeOver(entries: readonly Entry[], base: SavedState = {}): void {
    const { isOfTab = () => false, version } = this.settings;
    const state = this.getState();
    const unchanged = entries.filter(([path]) => !isOfTab(path) && valueAt(state, path) === valueAt(base, path));
    if (!unchanged.length) return;
    const withThem = (whole: SavedState) => createNextState(whole, (draft) => setEntries(draft, unchanged));
    if (this.written) this.written = withThem(this.written);
    this.store.dispatch(stateRestored(withThem(state), version));
  }

  /** Starts writing synchronously, since the page may be about to close. */
  private async write(atOnce = false): Promise<void> {
    const state = this.getState();
    const entries = changedEntries(state, this.written ?? {}, this.cuts);
    const replace = !this.written;
    if (!entries.length && !replace) return;
    this.newestWrite++;
    const own = this.newestWrite;
    try {
      await this.settings.storage.write(this.learner, entries, { replace, atOnce });
      if (own === this.newestWrite) this.written = state;
    } catch (error) {
      // These entries are written again with the next change.
      if (own === this.newestWrite) Monitoring.captureException(error, { entries: entries.length });
    }
  }

  private saveAtOnce(): void {
    if (this.isPaused || this.standing === 'replaced') return;
    this.stopTimer();
    // There is no time left to look what the storage holds.
    if (this.standing === 'newcomer') this.written = undefined;
    this.standing = 'owner';
    this.write(true);
  }

  private schedule(): void {
    if (!this.isPaused) this.timer ??= setTimeout(this.flush, SAVE_DELAY);
  }

  private stopTimer(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }

  /** One after another, so that what is written and what comes from other tabs don't cross. */
  private inTurn(task: () => Promise<void>): Promise<void> {
    this.lastInTurn = this.lastInTurn.then(task).catch((error) => Monitoring.captureException(error));
    return this.lastInTurn;
  }
}

/** Reads the saved state back into the store, then keeps saving what changes. */
export async function startPersistence(store: Store, settings: PersistenceSettings): Promise<Persistor> {
  const saver = new StateSaver(store, settings);
  await saver.start();
  return saver;
}
