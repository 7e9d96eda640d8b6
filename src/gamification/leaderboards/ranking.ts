import { weakMapMemoize } from 'reselect';
import type { LessonsState } from '@/courseware/lessons/state';

export type LeaderboardParticipant = {
  participantId: string;
  participantName: string;
  participantAvatarUrl: string;
  totalScore: number;
  rank: number;
  type: 'individual' | 'group';
  isMe: boolean;
  isNotAttempted: boolean;
  totalParticipants: number;
};

/** The back end sends so many places, and the learner's own after them. */
const TOP_PLACES = 25;

/** Estimates the place of a learner outside the listed ones, between their old place and the last listed one. */
export function placeBelowTop(me: LeaderboardParticipant, total: number, lastListed: number): number {
  const oldPlace = me.isNotAttempted ? me.totalParticipants : me.rank;
  if (total === me.totalScore) return oldPlace;
  return Math.ceil(TOP_PLACES + ((total - lastListed) * (oldPlace - TOP_PLACES)) / (me.totalScore - lastListed));
}

/** Nobody falls behind by a score. */
function placeAmong(others: LeaderboardParticipant[], total: number, oldPosition: number): number {
  const position = others.findIndex(
    ({ totalScore, isNotAttempted }) => totalScore < total || (isNotAttempted && totalScore === total),
  );
  return (position < 0 ? oldPosition : Math.min(position, oldPosition)) + 1;
}

/** The learners' ranking as it will be once the back end has counted the learner's new best score. */
export const rankNewScore = weakMapMemoize(
  (rankings: LeaderboardParticipant[], score?: LessonsState['lastLessonsScore'][string]): LeaderboardParticipant[] => {
    const learners = rankings.filter(({ type }) => type === 'individual');
    const position = learners.findIndex(({ isMe }) => isMe);
    const me = learners[position];
    if (!me || !score) return learners;
    const { currBestScore, prevBestScore } = score;
    // A first score of 0 is a place in the ranking, too.
    if (currBestScore <= prevBestScore && (currBestScore || prevBestScore)) return learners;

    const totalScore = me.totalScore + currBestScore - prevBestScore;
    const others = learners.filter((learner) => learner !== me);
    if (position === 0) return [{ ...me, totalScore }, ...others];

    const lastListed = learners[TOP_PLACES - 1]?.totalScore ?? 0;
    const rank =
      position === TOP_PLACES && totalScore < lastListed
        ? placeBelowTop(me, totalScore, lastListed)
        : placeAmong(others, totalScore, position);
    const place = { ...me, totalScore, rank, isNotAttempted: false };
    if (rank > (others.at(-1)?.rank ?? 0)) return [...others, place];
    // All who stood between the new place and the old one move down.
    const overtaken = others.slice(rank - 1, position).map((learner) => ({ ...learner, rank: learner.rank + 1 }));
    return [...others.slice(0, rank - 1), place, ...overtaken, ...others.slice(position)];
  },
);
