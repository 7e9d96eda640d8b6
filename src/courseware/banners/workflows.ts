/*
 * Carries out `fetchBanners`; a newer action cancels a run still under way.
 */
import { carryOut } from '@/core/requests/loads';
import { takeLatest } from '@/core/store/effects';
import { bannerActions } from './actions';

export function* bannerWatchers() {
  yield* takeLatest(bannerActions.fetchBanners, carryOut);
}
