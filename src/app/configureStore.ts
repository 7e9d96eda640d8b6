/*
 * Builds the store from the root reducer; without an argument, initialRootState() is called anew
 * for each store.
 */
import { createAppStore } from '@/core/store/createAppStore';
import { rememberMissed } from './loadFeatures';
import { persistConfig } from './persistedState';
import { initialRootState, rootReducer } from './rootReducer';

export const configureStore = (initialState: object = initialRootState()) =>
  createAppStore(rootReducer, persistConfig(initialState), rememberMissed);
