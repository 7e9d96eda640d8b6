/*
 * Checks `rankNewScore` on small lists whose results can be worked out by hand. `gain` makes a
 * score, and `rise` applies it and reports where the learner stands and which ranks the list then
 * has. The cases go from a learner below the 25 listed places to one at the top, and end with
 * input that must change nothing.
 */
import { expect, test } from 'vitest';
import { type LeaderboardParticipant, rankNewScore } from './ranking';

const learner = (rank: number, totalScore: number, isMe = false) =>
  ({ type: 'individual', rank, totalScore, isMe, isNotAttempted: false }) as LeaderboardParticipant;

/** 250 points for the first, 10 for the last. */
const top = Array.from({ length: 25 }, (_, i) => learner(i + 1, 250 - 10 * i));
const places = (rankings: LeaderboardParticipant[]) => rankings.map(({ rank }) => rank);
const gain = (points: number) => ({ prevBestScore: 0, currBestScore: points });

/**
 * `place` is an index from 0 and `rank` counts from 1, so place 15 goes with rank 16.
 */
const rise = (rankings: LeaderboardParticipant[], points: number) => {
  const ranked = rankNewScore(rankings, gain(points));
  return { place: ranked.findIndex(({ isMe }) => isMe), me: ranked.find(({ isMe }) => isMe), ranks: places(ranked) };
};

// 5 + 100 = 105 beats the 100 points at index 15. The ten learners from there on move from ranks
// 16 to 25 to ranks 17 to 26.
test('a learner from below the list takes a place in it, and those behind move down', () => {
  const { place, me, ranks } = rise([...top, learner(40, 5, true)], 100);
  expect(place).toBe(15);
  expect(me).toMatchObject({ rank: 16, totalScore: 105 });
  expect(ranks).toEqual(Array.from({ length: 26 }, (_, i) => i + 1));
});

// 8 points are still fewer than the last listed 10, so the rank is estimated: 25 + (8 - 10) * (40
// - 25) / (5 - 10) = 31.
test('a learner who stays below the list rises on the way to it', () => {
  expect(rise([...top, learner(40, 5, true)], 3)).toMatchObject({ place: 25, me: { rank: 31, totalScore: 8 } });
});

// With 70 points the learner passes the 60 but not the 90. Only rank 2 becomes 3; rank 4 is behind
// both places and stays.
test('a learner in the list overtakes only those between the two places', () => {
  const rankings = [learner(1, 90), learner(2, 60), learner(3, 50, true), learner(4, 40)];
  const { place, ranks } = rise(rankings, 20);
  expect(place).toBe(1);
  expect(ranks).toEqual([1, 2, 3, 4]);
});

// A first score of 0 is ranked, too. Among equals the learner would come after the other 60, but
// the old position is the limit.
test('nobody falls behind by a lesson without points, nor stands in the list twice', () => {
  const rankings = [learner(1, 90), learner(2, 60, true), learner(3, 60), learner(4, 40)];
  expect(rankNewScore(rankings, gain(0))).toEqual(rankings);
});

test('the first only gains points; no gain and no place change nothing', () => {
  const rankings = [learner(1, 90, true), learner(2, 60)];
  expect(rankNewScore(rankings, gain(5))).toEqual([learner(1, 95, true), learner(2, 60)]);
  expect(rankNewScore(rankings, { prevBestScore: 80, currBestScore: 80 })).toEqual(rankings);
  expect(rankNewScore(top, gain(5))).toEqual(top);
});
