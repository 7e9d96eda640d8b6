import { carryOut } from '@/core/requests/loads';
import { takeLatest } from '@/core/store/effects';
import { brainBoostActions } from './actions';

export function* brainBoostWatchers() {
  yield* takeLatest(brainBoostActions.fetchBrainBoostSession, carryOut);
}
