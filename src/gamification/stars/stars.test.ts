/*
 * Checks which balance the learner sees, what a slide pays, how often the back end is asked and
 * what happens if the queue can't be emptied. The first test runs the reducer and the selector
 * alone on a faked clock. The others start a learner, dispatch actions or emit events, and look at
 * the state and the requests that follow.
 */
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { AppEventBus, type AppEvents } from '@/core/eventBus';
import type { Action } from '@/core/store/actions';
import { leaveUncounted } from '@/core/testing/leaveUncounted';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import { courseActions } from '@/courseware/courses/actions';
import { lessonActions } from '@/courseware/lessons/actions';
import { userActions } from '@/session/user/actions';
import { starActions } from './actions';
import { starReducer } from './reducer';
import { starSelectors } from './selectors';
import { initialStarState, type StarState } from './state';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * One star for one slide. The last three numbers are the stars paid now, those scored on the slide
 * and those it can bring.
 */
const star = starActions.rewardStarsFromSlide('c', 'a', 's1', 1, 1, 1);
const told = starActions.setStarBalance;

// The seconds count from the change before, not from the start. The star earned at 1 s is still
// newer than a reply at 15 s, since 1 > 15 - 15, so 41 is shown; with a reply at 17 s, 1 > 2 fails
// and 40 is shown. In the last row the star is stamped 90 s and the reply 30 s: left as it was,
// the later stamp would keep the outdated count on display.
test.each<[string, [seconds: number, change: Action][], number]>([
  ['what the back end says', [[0, told(40)]], 40],
  [
    'what was earned since',
    [
      [0, told(40)],
      [1, star],
      [1, star],
    ],
    42,
  ],
  [
    'what was spent since',
    [
      [0, told(40)],
      [1, starActions.spendStars(5)],
    ],
    35,
  ],
  [
    'what was earned just before the back end spoke',
    [
      [0, told(40)],
      [1, star],
      [14, told(40)],
    ],
    41,
  ],
  [
    'what the back end says later, also where it never counts it',
    [
      [0, told(40)],
      [1, star],
      [16, told(40)],
    ],
    40,
  ],
  [
    'with it what still waits to be sent',
    [
      [0, told(40)],
      [1, star],
      [16, told(40, 1)],
    ],
    41,
  ],
  [
    'what was spent elsewhere, though the clock was ahead',
    [
      [0, told(40)],
      [90, star],
      [-60, told(31)],
    ],
    31,
  ],
])('the learner sees %s', (_, changes, balance) => {
  vi.useFakeTimers({ toFake: ['Date'] });
  // The clock moves before the change is reduced, because the reducer stamps each change with the
  // current time.
  const state = changes.reduce<StarState>((known, [seconds, change]) => {
    vi.setSystemTime(Date.now() + 1000 * seconds);
    return starReducer(known, change);
  }, initialStarState);
  expect(starSelectors.getDisplayedStarBalance(state)).toBe(balance);
  vi.useRealTimers();
});

test('a slide pays only what exceeds its earlier stars, and only in a lesson that has some left', async () => {
  const { dispatch, getState, until } = startLearner();
  dispatch(courseActions.fetchSyncCourse('service'));
  await until('FETCH_SYNC_COURSE_COMPLETED');
  dispatch(lessonActions.fetchLessonWithProgress('greeting'));
  await until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
  const news = vi.fn();
  AppEventBus.on('new-star', news);
  // Emits what the star workflow listens for. The defaults describe a slide of a lesson with two
  // stars.
  const answer = (earned: number, is_lesson = true, slideId = 'greeting-2') =>
    AppEventBus.emit('star', {
      ...{ is_lesson, course_id: 'service' },
      starsRewarded: { earned, total: 2, lessonId: 'greeting', slideId },
    } as AppEvents['star']);
  // Outside a lesson nothing is paid. The results 1, 1, 2, 2 then pay 1, 0, 1 and 0, as each is
  // compared with what the slide has brought before.
  answer(2, false);
  for (const earned of [1, 1, 2, 2]) answer(earned);
  // After a restart without a line nobody remembers which slides have paid, but the lesson's own count is there.
  answer(2, true, 'forgotten');
  expect(starSelectors.getDisplayedStarBalance(getState().star)).toBe(2);
  // Each event carries the single star that was added, while the score is the slide's whole
  // result: 1 at first, then 2.
  const [slideId, paid] = ['greeting-2', { earned: 1, total: 2 }];
  expect(news.mock.calls).toEqual([[{ slideId, ...paid, score: 1 }], [{ slideId, ...paid, score: 2 }]]);
});

test('the balance is fetched once after many changes, and the reward of the day asked for once a day', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const { dispatch, getState, requests } = startLearner('stella@example.com');
  const countOf = (path: string) => requests.filter((request) => request === path).length;
  // The changes are 10 s apart, less than the quiet time of 30 s, so each one restarts the wait.
  // The last is made at 40 s and the loop ends at 50 s, which leaves 20 s until the one request.
  for (let i = 0; i < 5; i += 1) {
    dispatch(starActions.spendStars(1));
    await vi.advanceTimersByTimeAsync(10_000);
  }
  expect(countOf('/api/stars')).toBe(0);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(countOf('/api/stars')).toBe(1);

  // A sync also fetches the balance, and the daily check waits for both. The minute afterwards
  // leaves time for the replies and for the fetch that follows a reward.
  const syncAfter = async (time: number) => {
    await vi.advanceTimersByTimeAsync(time);
    dispatch(userActions.syncUserSuccess(getState().user));
    await vi.advanceTimersByTimeAsync(MINUTE);
  };
  await syncAfter(0);
  expect(starSelectors.getNumberOfDailyRewardStars(getState())).toBe(3);
  // About 23 hours after the first check the day isn't over, so the count stays at 1. The next
  // sync comes a little more than 24 hours after it and asks again.
  await syncAfter(23 * HOUR);
  expect(countOf('/api/stars/check-daily-reward')).toBe(1);
  await syncAfter(HOUR);
  expect(countOf('/api/stars/check-daily-reward')).toBe(2);
  // The clock was days ahead.
  vi.setSystemTime(Date.now() - 3 * DAY);
  // Measured against the old stamp the elapsed time would be negative, and no check would come
  // until the clock had caught up.
  await syncAfter(0);
  expect(countOf('/api/stars/check-daily-reward')).toBe(3);
  vi.useRealTimers();
});

test('a learner whose stars can’t be sent still has a balance', async () => {
  const { dispatch, getState, until } = startLearner();
  leaveUncounted([{ type: 'event', name: 'new-star', value: '2' }]);
  // The failed wait is swallowed, so the balance is fetched all the same, and the stars that are
  // still unsent are added to the reply.
  vi.spyOn(interactionQueue, 'waitForQueueEmpty').mockRejectedValue('It takes too long');
  dispatch(starActions.fetchStarBalance());
  await until('SET_STAR_BALANCE');
  expect(starSelectors.getDisplayedStarBalance(getState().star)).toBe(18);
});
