import { isRecent } from '@/core/clock';
import { carryOut } from '@/core/requests/loads';
import { whileShown } from '@/core/router/leaving';
import { call, cancelled, delay, put, select, takeEvery, takeLatest } from '@/core/store/effects';
import { appTracker, trackingPlan } from '@/core/tracking/tracking';
import { userActions } from '@/session/user/actions';
import { gameActions } from './actions';
import { ClaimScreen } from './claim/claimScreen';
import { gameSelectors } from './selectors';

/** How long a learner may look at what they have won. */
const JOY = 1000;

/** After so many milliseconds, what has come of prizes may be older than the learner's record. */
const FRESH_TIME = 10_000;

function* finishPlayWorkflow({ payload: { id, win } }: ReturnType<typeof gameActions.finishPlay>) {
  if (!win) {
    appTracker.trackEvent('spin-and-loose');
    trackingPlan.spinAndLoose();
    return;
  }
  // Should it not load now, the screen itself says so.
  ClaimScreen.preload().catch(() => undefined);
  const hasStayed = yield* whileShown(delay(JOY), { routeName: 'game', params: {} });
  yield* put(userActions.winPrize(id));
  // A learner who has gone elsewhere finds the prize in the star bar.
  if (hasStayed) __router.navigate('claim', {});
  appTracker.trackEvent('spin-and-win');
  trackingPlan.spinAndWin();
}

export function* gameWatchers() {
  let askedAt = 0;
  function* fetchPrizes() {
    if (!(yield* select(gameSelectors.isAskedFor))) return;
    askedAt = Date.now();
    try {
      yield* carryOut(gameActions.fetchGameData());
    } finally {
      // Its reply will never come.
      if (yield* cancelled()) askedAt = 0;
    }
  }
  /** A screen that has just opened may have asked already. */
  function* renewPrizes() {
    if (!isRecent(askedAt, FRESH_TIME)) yield* call(fetchPrizes);
  }
  yield* takeLatest(gameActions.fetchGameData, fetchPrizes);
  yield* takeLatest(userActions.syncUserSuccess, renewPrizes);
  yield* takeEvery(gameActions.finishPlay, finishPlayWorkflow);
}
