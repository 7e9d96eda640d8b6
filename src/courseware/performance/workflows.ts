/*
 * Hands each request for a page to `carryOut`, where a newer one replaces the older.
 */
import { carryOut } from '@/core/requests/loads';
import { takeLatest } from '@/core/store/effects';
import { userPerformanceActions } from './actions';

export function* userPerformanceWatchers() {
  yield* takeLatest(userPerformanceActions.fetchUserPerformance, carryOut);
}
