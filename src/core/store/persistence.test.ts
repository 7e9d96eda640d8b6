import 'fake-indexeddb/auto';
import { combineReducers } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Action } from './actions';
import { createAppStore } from './createAppStore';
import { type PersistenceSettings, persistenceReducer, type SavedState } from './persistence';
import { databaseStorage, type StateStorage } from './storage';

type Counter = { count: number; added?: string };
const counter =
  (name: string) =>
  (state: Counter = { count: 0, added: 'default' }, action: Action) =>
    action.type === name ? { ...state, count: state.count + 1 } : state;

const reducer = combineReducers({ _persist: persistenceReducer, kept: counter('KEPT'), lost: counter('LOST') });

let storage: StateStorage;
let writes: SavedState[];

beforeEach(() => {
  const database = databaseStorage(`test-${Math.random()}`);
  writes = [];
  storage = {
    ...database,
    write: (entries) => {
      writes.push(entries);
      return database.write(entries);
    },
  };
});

afterEach(() => void vi.useRealTimers());

const start = (settings: Partial<PersistenceSettings> = {}) =>
  createAppStore(reducer as never, {
    version: 3,
    whitelist: ['kept'],
    storage,
    migrate: (saved) => saved ?? {},
    ...settings,
  });

const act = (type: string) => ({ type }) as Action;

test('a kept slice returns whole after a restart, any other starts from its default', async () => {
  const first = await start();
  first.store.dispatch(act('KEPT'));
  first.store.dispatch(act('LOST'));
  await first.persistStore.flush();
  await storage.write({ kept: { count: 5 } });

  const { store } = await start();
  expect(store.getState()).toEqual({
    _persist: { version: 3, rehydrated: true },
    kept: { count: 5 },
    lost: { count: 0, added: 'default' },
  });
});

test('a burst of actions writes once, and only what changed', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const { store, persistStore } = await start({ whitelist: ['kept', 'lost'] });
  await persistStore.flush();
  writes.length = 0;
  for (let i = 0; i < 50; i++) store.dispatch(act('KEPT'));
  vi.advanceTimersByTime(1000);
  await persistStore.flush();
  expect(writes).toEqual([{ kept: { count: 50, added: 'default' }, _persist: { version: 3, rehydrated: true } }]);
});

test('a failed write is tried again with the next change', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const { store, persistStore } = await start({ whitelist: ['kept', 'lost'] });
  await persistStore.flush();
  const write = vi.spyOn(storage, 'write').mockRejectedValueOnce(new Error('full'));
  store.dispatch(act('KEPT'));
  await persistStore.flush();
  store.dispatch(act('LOST'));
  await persistStore.flush();
  expect(write.mock.lastCall?.[0]).toMatchObject({ kept: { count: 1 }, lost: { count: 1 } });
});

test('a purge removes the record, and a pause keeps it away until saving goes on', async () => {
  const { store, persistStore } = await start();
  store.dispatch(act('KEPT'));
  persistStore.pause();
  await persistStore.purge();
  store.dispatch(act('KEPT'));
  await persistStore.flush();
  expect(await storage.read()).toEqual({});
  persistStore.persist();
  await persistStore.flush();
  expect(await storage.read()).toMatchObject({ kept: { count: 2 } });
});
