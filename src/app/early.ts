/*
 * Gathers the watchers that the app's feature loads as early code.
 */
import { connectionWatchers } from './lifecycle/connection';
import { splitViewDetailWatchers } from './routes/splitViewDetail';

export const watchers = [connectionWatchers, splitViewDetailWatchers];
