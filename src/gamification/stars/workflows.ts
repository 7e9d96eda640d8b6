/*
 * Keeps the balance in step with the back end, asks for the daily reward and turns results of
 * slides into stars. A result on the event bus becomes an action if it brings something new; the
 * reducer adds the stars, the bus and the tracker hear of them, and after a quiet time the balance
 * is fetched. Each fetch first gives unsent stars a chance to go out. The loop for the daily
 * reward waits for a sync and then for a balance.
 */
import { pastTime } from '@/core/clock';
import { AppEventBus, type AppEvents } from '@/core/eventBus';
import { getAuthed } from '@/core/requests/actions';
import { endpoints } from '@/core/requests/endpoints';
import { carryOut, hasSucceeded } from '@/core/requests/loads';
import { call, delay, fork, listen, put, select, take, takeLatest } from '@/core/store/effects';
import { appTracker, interactionQueue } from '@/core/tracking/tracking';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { slideProgressSelectors } from '@/courseware/slideProgress/selectors';
import { userActions } from '@/session/user/actions';
import { userSelectors } from '@/session/user/selectors';
import { untilSent } from '../untilSent';
import { starActions } from './actions';
import { starSelectors } from './selectors';

const DAY = 24 * 60 * 60 * 1000;

/** In milliseconds. Several changes in a row are asked for once. */
const QUIET_TIME = 30_000;

/**
 * The values are tracked as strings, so they must become numbers before they are added. Two unsent
 * events with '2' and '1' give 3, and events of other names count 0.
 */
const countUnsentStars = () =>
  interactionQueue
    .getUnsent('event')
    .reduce((sum, { name, value }) => sum + (name === 'new-star' ? Number(value) : 0), 0);

/** In milliseconds. Stars that take longer to be sent are added to the balance instead. */
const SENDING_TIME = 10_000;

/**
 * Without stars or a token nothing is requested, and no balance is set either.
 */
function* fetchStarBalanceWorkflow() {
  const state = yield* select();
  if (!starSelectors.isStarsEnabled(state) || !userSelectors.getToken(state)) return;
  yield* call(untilSent, 'new-star', SENDING_TIME);
  yield* put(
    getAuthed({
      uri: endpoints.stars(),
      // Counted when the reply arrives, not when the request is made, so that stars sent in the
      // meantime are left out. A reply of 40 with one star still unsent becomes 41.
      successAction: ({ balance }) => starActions.setStarBalance(balance, countUnsentStars()),
      failureAction: starActions.fetchStarBalanceFailure,
    }),
  );
}

/**
 * A further change cancels this during the delay, so the request goes out 30 s after the last one.
 */
function* refetchStarBalanceWorkflow() {
  yield* delay(QUIET_TIME);
  yield* call(fetchStarBalanceWorkflow);
}

/**
 * A reward that has arrived only fills the field for the dialog. The balance changes through the
 * fetch at the end, which a reply of 0 doesn't need.
 */
function* checkDailyRewardWorkflow() {
  if (!(yield* select(userSelectors.getToken))) return;
  const outcome = yield* carryOut(starActions.fetchDailyReward());
  if (hasSucceeded(outcome) && outcome.payload.stars > 0) yield* put(starActions.fetchStarBalance());
}

/** Whether there is a reward is up to the back end: the app asks once a day. */
function* dailyRewardWorkflow() {
  // The sync itself sets off the fetch whose balance is awaited next, so no check is made before a
  // balance has come. The check is forked to let the loop return to waiting for the next sync at
  // once.
  for (;;) {
    yield* take(userActions.syncUserSuccess);
    yield* take(starActions.setStarBalance);
    const checkedAt = pastTime((yield* select()).star.dailyRewardTimestamp);
    if (!checkedAt || Date.now() - checkedAt >= DAY) yield* fork(checkDailyRewardWorkflow);
  }
}

/**
 * A lesson that is played again brings only what exceeds the stars that its slides have brought before, and never more than
 * it has left.
 */
function* rewardSlideWorkflow(record: AppEvents['star']) {
  const { lessonId = '', slideId = '', earned, total } = record.starsRewarded;
  const state = yield* select();
  const lesson = lessonSelectors.getLesson(lessonId, state);
  if (!record.is_lesson || !lesson || !lessonSelectors.hasStarsEnabled(lesson)(state)) return;
  // A slide that brought 1 star before and now earns 2 pays 1, or nothing if the lesson has none
  // left. A poorer result gives a negative difference, which the condition below drops.
  const before = slideProgressSelectors.getSlideProgress(lessonId)(state)?.items[slideId]?.earnedStars ?? 0;
  const stars = Math.min(earned - before, lessonSelectors.getRemainingStars(lessonId)(state));
  if (stars > 0) {
    yield* put(starActions.rewardStarsFromSlide(record.course_id, lessonId, slideId, stars, earned, total));
  }
}

/** The open player celebrates. */
function newStarWorkflow({ payload }: ReturnType<typeof starActions.rewardStarsFromSlide>) {
  const { slideId, stars, starsScored, totalStars } = payload;
  AppEventBus.emit('new-star', { slideId, earned: stars, score: starsScored, total: totalStars });
  appTracker.trackEvent({ type: 'event', name: 'new-star', value: String(stars) });
}

const onRewardedSlide = (reward: (record: AppEvents['star']) => void) => AppEventBus.on('star', reward);

/**
 * One rewarded slide starts two watchers: the celebration at once and the fetch after the quiet
 * time. The daily loop has to be forked, because it never ends and a call would keep the listener
 * below from starting.
 */
export function* starWatchers() {
  yield* takeLatest([userActions.syncUserSuccess, starActions.fetchStarBalance], fetchStarBalanceWorkflow);
  yield* takeLatest([starActions.rewardStarsFromSlide, starActions.spendStars], refetchStarBalanceWorkflow);
  yield* takeLatest(starActions.rewardStarsFromSlide, newStarWorkflow);
  yield* fork(dailyRewardWorkflow);
  yield* listen(onRewardedSlide, rewardSlideWorkflow);
}
