/*
 * Checks the leaderboards from two sides. The first test runs the app's store and waits for its
 * actions, so it covers the workflow, the selectors and the reducer together. The others feed
 * actions straight into the reducer, or call `describeEnd` with a fixed clock. They pin down ties,
 * estimated places, calendar days and missing scores.
 */
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { lessonActions } from '@/courseware/lessons/actions';
import type { FinishedAttempt } from '@/courseware/lessons/state';
import { leaderboardActions } from './actions';
import { describeEnd, type LeaderboardTextOptions } from './Leaderboard';
import type { LeaderboardParticipant } from './ranking';
import { leaderboardReducer } from './reducer';
import { initialLeaderboardsState } from './state';

const participant = (participantId: string, totalScore: number, more: Partial<LeaderboardParticipant> = {}) =>
  ({
    participantId,
    participantName: participantId,
    totalScore,
    type: 'individual',
    ...more,
  }) as LeaderboardParticipant;

test('a new score ranks the learner in the course’s own ranking, and teams keep their places', async () => {
  vi.stubGlobal('__router', { getMain: () => ({ routeName: 'home', params: {} }) });
  const { dispatch, getState, until } = startLearner();
  // Both loads end with the same action type, so they run in turn: each wait then belongs to its
  // own lesson.
  for (const lessonId of ['lifting', 'greeting']) {
    dispatch(lessonActions.fetchLessonWithProgress(lessonId));
    await until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
  }
  dispatch(lessonActions.fetchCourseLeaderboard('service'));
  await until('FETCH_LEADERBOARD_SUCCESS');
  const finish = (lessonId: string) => {
    const attempt = { attemptId: lessonId, interactions: [], score: 100, successful: true } as unknown;
    dispatch(lessonActions.finishAttemptLesson(lessonId, attempt as FinishedAttempt));
  };
  const getRankings = () => getState().leaderboards.selectedLeaderboard?.rankings ?? [];
  const before = getRankings();
  // A ranking is only rewritten for a lesson of the course whose leaderboard is selected, so this
  // score must leave it as it was.
  finish('lifting');
  expect(getRankings()).toEqual(before);
  finish('greeting');
  expect(getRankings()[1]).toMatchObject({ isMe: true, rank: 2, totalScore: 100, isNotAttempted: false });
  // Ranking anew drops the groups from the learners' list; the workflow has to append them again.
  expect(getRankings().filter(({ type }) => type === 'group')).toHaveLength(4);
});

test('whoever reaches a score in a quiz stands behind those who had it', () => {
  const { rapidRefresh } = [
    leaderboardActions.setRapidRefreshLeaderboardParticipant('c', participant('Ada', 10)),
    leaderboardActions.setRapidRefreshLeaderboardParticipant('c', participant('Ben', 30)),
    leaderboardActions.setRapidRefreshLeaderboardParticipant('c', participant('Ada', 30)),
  ].reduce(leaderboardReducer, initialLeaderboardsState);
  // Ada's third entry replaces her first one and goes to the end of the list. Sorting is stable,
  // so at 30 points each Ben stays ahead.
  expect(rapidRefresh.c).toMatchObject([
    { participantId: 'Ben', rank: 1 },
    { participantId: 'Ada', rank: 2, totalParticipants: 2 },
  ]);
});

test.each([
  [5, 40],
  [7, 34],
  [30, 2],
])('whoever has %i points in a quiz, and stood below the listed ones with 5, has place %i of all', (points, rank) => {
  // The first has 50 points and the other 24 have 10, so 10 is the last listed score.
  const top = Array.from({ length: 25 }, (_, i) => participant(`${i}`, i ? 10 : 50, { rank: i + 1 }));
  const me = participant('Ada', 5, { rank: 40, totalParticipants: 60 });
  // With 5 points the old place 40 stays. With 7 it is 25 + (7 - 10) * (40 - 25) / (5 - 10) = 34.
  // With 30 the learner passes the listed 10s, and the sorted position gives place 2. The total
  // stays 60, although the list holds only 26 entries.
  const { rapidRefresh } = [
    leaderboardActions.fetchRapidRefreshLeaderboardsSuccess({ courseId: 'c' }, [...top, me]),
    leaderboardActions.setRapidRefreshLeaderboardParticipant('c', { ...me, totalScore: points }),
  ].reduce(leaderboardReducer, initialLeaderboardsState);
  expect(rapidRefresh.c?.find(({ participantId }) => participantId === 'Ada')).toMatchObject({
    ...{ rank, totalParticipants: 60 },
  });
});

const textOptions: LeaderboardTextOptions = {
  ...{ global: 'Global', teams: 'Teams', endsToday: 'today', expiredOneDayAgo: 'yesterday' },
  // `expires` gets the days that are left, `expiresIn` the days since the end.
  expires: (days) => `in ${days}`,
  expiresIn: (days) => `${days} ago`,
};

test.each([
  ['2027-03-11T00:05:00Z', 'in 1'],
  ['2027-03-10T00:05:00Z', 'today'],
  ['2027-03-09T23:55:00Z', 'yesterday'],
  ['2027-03-07T12:00:00', '3 ago'],
])('on the evening of March 10, an end at %s reads "%s"', (endDate, text) => {
  // Months count from 0, so 2 is March. Where local time is UTC, the first end is about three
  // hours away and still reads as a day, while the second is almost 21 hours past and still reads
  // as today: the days of the calendar count, not spans of 24 hours.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 2, 10, 21) });
  expect(describeEnd(endDate, textOptions)).toBe(text);
  vi.useRealTimers();
});

test('who has no score yet stands in the ranking with none', () => {
  const rankings = [participant('ada', 90), participant('ben', null as never)];
  const arrived = leaderboardActions.fetchLeaderboardSuccess({ id: 'l' }, { rankings } as never);
  // The reducer stores the payload as it comes, so the null must have become 0 when the action was
  // created.
  expect(leaderboardReducer(undefined, arrived).selectedLeaderboard?.rankings[1]?.totalScore).toBe(0);
});
