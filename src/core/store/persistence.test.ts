/*
 * Runs the persistence code through whole app stores, on a database that lives in memory. Each
 * store that a test opens stands for a tab or a restart. They are separate in memory and meet in
 * the database and broadcast channel that carry the test's name. A test changes slices by `SET`,
 * flushes, and then opens another store or reads the storage directly to see what was kept. What
 * one tab hears from another arrives some time after the flush, so such expectations are polled.
 */
import 'fake-indexeddb/auto';
import { combineReducers } from '@reduxjs/toolkit';
import { openDB } from 'idb';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { StorageUnavailable } from '@/core/device/storageCheck';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { Action } from './actions';
import { createAppStore } from './createAppStore';
import type { Entry } from './entries';
import { type PersistenceSettings, persistenceReducer } from './persistence';
import { databaseStorage, type StateStorage } from './storage';

type Slice = Record<string, unknown>;

/** `SET` puts fields into the slice that is named. */
const slice =
  (name: string, initial: Slice) =>
  (state = initial, { type, payload }: Action) =>
    type === 'SET' ? { ...state, ...(payload as Record<string, Slice>)[name] } : state;

/**
 * `lost` is left out of the whitelist in `open`, so it shows what a restart drops. The object in
 * `user.settings` is there for the mending of missing or damaged parts, which passes over plain
 * values such as `added`.
 */
const reducer = combineReducers({
  _persist: persistenceReducer,
  user: slice('user', { id: '', settings: { stars: false } }),
  kept: slice('kept', { count: 0, added: 'default' }),
  many: slice('many', { lessons: {}, found: [] }),
  lost: slice('lost', { count: 0 }),
});

let name: string;
let writes: (readonly Entry[])[];

// A new name gives each test its own database and channel, so stores left open by an earlier test
// can't disturb it.
beforeEach(() => {
  name = `test-${Math.random()}`;
  writes = [];
});

function recorded(): StateStorage {
  const storage = databaseStorage(name);
  return {
    ...storage,
    // Notes the entries before the write is tried, so a failed attempt would be counted too.
    write: (owner, entries, options) => {
      writes.push(entries);
      return storage.write(owner, entries, options);
    },
  };
}

/** A tab of the app, or the app after a restart. */
async function open(settings: Partial<PersistenceSettings> = {}) {
  const { store, persistStore } = await createAppStore(reducer as never, {
    version: 3,
    whitelist: ['user', 'kept', 'many'],
    storage: recorded(),
    // On a first start this gives an empty record, and each whitelisted slice then takes its
    // default.
    migrate: (saved) => saved ?? {},
    cuts: { many: { lessons: {}, found: 'groups' } },
    getOwner: ({ user }: { user: { id: string } }) => user.id,
    ...settings,
  });
  const state = () => store.getState() as unknown as Record<string, Slice>;
  const set = (payload: Slice) => store.dispatch({ type: 'SET', payload });
  return { state, set, ...persistStore };
}

// The 250 items are saved as groups 0, 100 and 200. Cutting the list to 120 leaves group 0 alone,
// writes group 100 again with 20 items and removes group 200. `added` was set to undefined and has
// no entry, and its default does not come back, since a restored slice replaces the default as a
// whole.
test('what is kept returns after a restart as it was, anything else starts from its default', async () => {
  const found = Array.from({ length: 250 }, (_, index) => ({ index }));
  const first = await open();
  first.set({ kept: { count: 5, added: undefined }, many: { lessons: { a: 1, b: 2 }, found }, lost: { count: 5 } });
  await first.flush();
  first.set({ many: { lessons: { b: 2 }, found: found.slice(0, 120) } });
  await first.flush();

  expect((await open()).state()).toEqual({
    _persist: { version: 3, rehydrated: true },
    user: { id: '', settings: { stars: false } },
    kept: { count: 5 },
    many: { lessons: { b: 2 }, found: found.slice(0, 120) },
    lost: { count: 0 },
  });
});

test('a burst of actions writes once, and only what changed', async () => {
  const found = Array.from({ length: 250 }, (_, index) => ({ index }));
  const { set, flush } = await open();
  set({ many: { lessons: { a: 1, b: 2 }, found } });
  await flush();
  // Forgets the writes so far, so that only those of the burst are compared.
  writes.length = 0;
  for (let count = 1; count <= 50; count++) set({ kept: { count } });
  const other = { index: -1 };
  set({ many: { lessons: { a: 1, b: 3 }, found: found.with(249, other) } });
  // No flush here: the save timer has to fire by itself. The first action starts it and the later
  // ones don't restart it, hence one write. Item 249 lies in the group that starts at 200; the
  // other two groups hold the same objects as before and are skipped.
  await vi.waitFor(() => expect(writes).not.toEqual([]));
  const lastGroup = [...found.slice(200, 249), other];
  expect(writes).toEqual([
    [
      [['kept', 'count'], 50],
      [['many', 'lessons', 'b'], 3],
      [['many', 'found', 200], lastGroup],
    ],
  ]);
});

test('a large record is read piece by piece, and what is not read stays until it is deleted', async () => {
  const openLarge = () => open({ storage: databaseStorage(name, ['many', 'lessons']) });
  const lessons = { a: { id: 'a' }, b: { id: 'b' }, c: { id: 'c' } };
  const first = await openLarge();
  first.set({ user: { id: 'ada' }, kept: { count: 7 }, many: { lessons, found: [1] } });
  await first.flush();

  const second = await openLarge();
  expect(second.state()).toMatchObject({
    kept: { count: 7 },
    many: { lessons: { a: null, b: null, c: null }, found: [1] },
  });
  await second.load(['many', 'lessons', 'a']);
  expect(second.state().many?.lessons).toEqual({ a: lessons.a, b: null, c: null });
  // Leaving out `b` deletes its entry. `c` is still the `null` it was read as, so it counts as
  // unchanged and its saved value is not overwritten.
  second.set({ many: { lessons: { a: lessons.a, c: null } } });
  await second.flush();
  expect((await open()).state().many?.lessons).toEqual({ a: lessons.a, c: lessons.c });
});

test('who signs out while their records are being read leaves none of them', async () => {
  const storage = databaseStorage(name, ['many', 'lessons']);
  const { state, set, load, flush } = await open({ storage });
  set({ user: { id: 'ada' }, many: { lessons: { a: 1 } } });
  await flush();
  const { readEntries } = storage;
  // Signs out after the entries were read but before the saver gets them. The saver compares the
  // learner again after the read and drops them.
  storage.readEntries = async (...which) => {
    const entries = await readEntries(...which);
    set({ user: { id: '' }, many: { lessons: {} } });
    return entries;
  };
  await load(['many', 'lessons', 'a']);
  expect(state().many?.lessons).toEqual({});
});

test('a failed write is tried again with the next change', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const storage = databaseStorage(name);
  const { set, flush } = await open({ storage });
  // Gets the first save, that of the defaults, out of the way, so that the rejection hits the
  // write of `count`.
  await flush();
  vi.spyOn(storage, 'write').mockRejectedValueOnce(new Error('full'));
  set({ kept: { count: 1 } });
  await flush();
  // The failed write did not move the saver's picture of what is stored, so the next comparison
  // finds `count` again along with the new lesson.
  set({ many: { lessons: { a: 1 } } });
  await flush();
  expect((await open()).state()).toMatchObject({ kept: { count: 1 }, many: { lessons: { a: 1 } } });
});

test('a purge removes the record, and a pause keeps it away until saving goes on', async () => {
  const tab = await open();
  tab.set({ kept: { count: 1 } });
  tab.pause();
  await tab.purge();
  tab.set({ kept: { count: 2 } });
  await tab.flush();
  expect((await databaseStorage(name).read()).entries).toEqual([]);
  // The purge emptied what the saver takes for stored, so this save writes the whole state, not
  // just what changed after the pause.
  tab.persist();
  await tab.flush();
  expect((await open()).state().kept).toEqual({ count: 2, added: 'default' });
});

test('tabs of one learner take over what the others save, and none writes over it', async () => {
  const first = await open();
  first.set({ user: { id: 'ada' } });
  await first.flush();
  const second = await open();
  first.set({ kept: { count: 7 } });
  await first.flush();
  await vi.waitFor(() => expect(second.state().kept?.count).toBe(7));
  // Both tabs change the same record before hearing of each other. Each lesson is an entry with
  // its own key, so both writes survive.
  second.set({ many: { lessons: { a: 1 } } });
  first.set({ many: { lessons: { b: 2 } } });
  await Promise.all([first.flush(), second.flush()]);
  const expected = { user: { id: 'ada' }, kept: { count: 7 }, many: { lessons: { a: 1, b: 2 } } };
  for (const tab of [first, second, await open()]) await vi.waitFor(() => expect(tab.state()).toMatchObject(expected));
});

test('who signs in where the same learner already is finds what they have', async () => {
  const [first, second] = [await open(), await open()];
  // Needed so that the tab knows its defaults as saved. On signing in, it takes over only values
  // it has not changed since then; without this, its `count` of 0 would pass for a change and win
  // over the 7.
  await second.flush();
  first.set({ user: { id: 'ada' }, kept: { count: 7 } });
  await first.flush();
  second.set({ user: { id: 'ada' } });
  await second.flush();
  expect(second.state().kept).toMatchObject({ count: 7 });
});

test('the device belongs to whoever signed in last, and the tab of the one before hears of it', async () => {
  const replaced = vi.fn();
  AppEventBus.on('replaced-elsewhere', replaced);
  const [ada, ben] = [await open(), await open()];
  ada.set({ user: { id: 'ada' }, kept: { count: 7 } });
  await ada.flush();
  ben.set({ user: { id: 'ben' } });
  await ben.flush();
  // Only once the tab has heard this does it stop writing. The purge below then removes just the
  // entries under `ada`, as the device is now `ben`'s.
  await vi.waitFor(() => expect(replaced).toHaveBeenCalled());
  ada.set({ kept: { count: 8 } });
  await ada.flush();
  await ada.purge();
  expect((await open()).state()).toMatchObject({ user: { id: 'ben' }, kept: { count: 0 } });
});

// Each row has a title, the damage, what else is expected, and the number of reports, 1 if left
// out. Missing parts take their default silently; only a value of the wrong kind is reported.
test.each<[string, (storage: StateStorage) => unknown, Slice, number?]>([
  ['a slice that was not there before', (storage) => storage.clear('ada'), { user: { id: '' } }, 0],
  [
    'settings that were not there before',
    (storage) => storage.write('ada', [[['user', 'settings'], undefined]]),
    { user: { id: 'ada' } },
    0,
  ],
  [
    'a value of another kind',
    (storage) => storage.write('ada', [[['many', 'lessons'], 'odd']]),
    { kept: { count: 7 } },
  ],
])('%s begins from the default, and what is damaged is reported', async (_, damage, rest, reports = 1) => {
  const report = vi.spyOn(Monitoring, 'captureEvent').mockReturnValue();
  const first = await open();
  first.set({ user: { id: 'ada' }, kept: { count: 7 } });
  await first.flush();
  const storage = databaseStorage(name);
  await damage(storage);
  // Keeps the database from being empty after the first row's clearing, as without any saved
  // record nothing would be reported in any case.
  await storage.write('ada', [[['kept', 'count'], 7]]);
  const { state } = await open();
  expect(state()).toMatchObject({ user: { settings: { stars: false } }, many: { lessons: {} }, ...rest });
  expect(report).toHaveBeenCalledTimes(reports);
});

test.each([0, 1, 2, 3, 4, 5])(
  'a tab that reads an old record while another one replaces it, %i steps later, never gets a mixture',
  async (steps) => {
    // Lays out the record as older versions did: a whole slice under its name, and no owner.
    const database = await openDB(name, 1, { upgrade: (opened) => void opened.createObjectStore('state') });
    await database.put('state', { id: 'ada' }, 'user');
    const [first, second] = [databaseStorage(name), databaseStorage(name)];
    // Opened beforehand, so that the steps are spent within the read and not on opening.
    await Promise.all([first.open(), second.open()]);
    const reading = second.read();
    for (let step = 0; step < steps; step++) await new Promise(setImmediate);
    await first.write('ada', [[['user', 'id'], 'ada']], { replace: true });
    expect([
      { owner: '', entries: [[['user'], { id: 'ada' }]], isOld: true },
      { owner: 'ada', entries: [[['user', 'id'], 'ada']] },
    ]).toContainEqual(await reading);
  },
);

test('a database of a newer version serves, also without a place for the state', async () => {
  // The new database has no object store, so the app has to raise the version to 8 to add one. An
  // open connection would block that, hence the close.
  (await openDB(name, 7)).close();
  const { set, flush } = await open();
  set({ kept: { count: 1 } });
  await flush();
  expect((await open()).state().kept).toMatchObject({ count: 1 });
});

test('a record that a sleeping tab holds counts as refused storage', async () => {
  await (await open()).flush();
  const { store } = (await openDB(name)).transaction('state', 'readwrite');
  let holds = true;
  // Each answer asks for the next, which keeps the transaction from ending; as it may write, reads
  // by others have to wait.
  const hold = (): unknown => holds && store.get('').then(hold);
  hold();
  // `setImmediate` stays real, since the loop below needs it to let pending work go on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => {
    holds = false;
    vi.useRealTimers();
  });
  let failure: unknown;
  open().catch((error) => {
    failure = error;
  });
  // Moves the clock in small steps until the start gives up, so the test needn't know the time
  // limit.
  while (!failure) {
    await new Promise(setImmediate);
    vi.advanceTimersByTime(10);
  }
  expect(failure).toBeInstanceOf(StorageUnavailable);
});
