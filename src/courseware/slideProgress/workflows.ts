/*
 * Hands requests for slide progress to carryOut, the latest taking over from earlier ones.
 */
import { carryOut } from '@/core/requests/loads';
import { takeLatest } from '@/core/store/effects';
import { slideProgressActions } from './actions';

export function* slideProgressWatchers() {
  yield* takeLatest(slideProgressActions.fetchSlidesProgress, carryOut);
}
