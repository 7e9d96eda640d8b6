import { carryOut } from '@/core/requests/loads';
import { takeLatest } from '@/core/store/effects';
import { customAchievementActions } from './actions';

export function* customAchievementWatchers() {
  yield* takeLatest(customAchievementActions.fetchCustomAchievementsList, carryOut);
}
