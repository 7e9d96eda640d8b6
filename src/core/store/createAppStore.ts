import { configureStore, type Middleware, type Reducer, type Store } from '@reduxjs/toolkit';
import createSagaMiddleware, { type Saga, type Task } from 'redux-saga';
import type { Action } from './actions';
import { type PersistenceSettings, type Persistor, restoring, startPersistence } from './persistence';
import type { RootState } from './state';

export type AppStore = Store<RootState, Action>;

type RunSaga = <S extends Saga>(saga: S, ...args: Parameters<S>) => Task;

export type StoreHandles = { store: AppStore; persistStore: Persistor; runSaga: RunSaga };

/** The store and its persistence for code outside screens and workflows. Empty until the store is built. */
export const __store = {} as AppStore;
export const __persistedStore = {} as Persistor;

/** Resolves once the saved state has been read back, migrated and merged, so that no code sees the defaults instead. */
export async function createAppStore(
  reducer: Reducer<RootState, Action>,
  persistence: PersistenceSettings,
  ...middleware: Middleware[]
): Promise<StoreHandles> {
  const workflows = createSagaMiddleware();
  const store = configureStore({
    reducer: restoring(reducer),
    middleware: () => [workflows, ...middleware] as never,
    enhancers: (defaults) => defaults({ autoBatch: false }),
    devTools: import.meta.env?.DEV ?? false,
  }) as unknown as AppStore;
  const persistStore = await startPersistence(store, persistence);
  Object.assign(__store, store);
  Object.assign(__persistedStore, persistStore);
  return { store, persistStore, runSaga: workflows.run };
}
