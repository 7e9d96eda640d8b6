/*
 * Builds leaderboards by placing the learner's real scores among sample colleagues and teams.
 * `scoresOf` gathers the scores, `standingOf` sums them into one entry, and `rank` orders the
 * entries and numbers them. Nothing is stored, so each request ranks afresh.
 */
import type { LeaderboardParticipant } from '@/gamification/leaderboards/ranking';
import { LeaderboardType } from '@/gamification/leaderboards/state';
import { findCourse } from '../courseware';
import type { Learner } from '../learners';
import { learningOf } from '../learning';
import { leaderboards, type SampleLeaderboard } from '../organisation/leaderboards';
import { paths } from '../paths';
import { playedSessions } from '../rapidRefreshes';
import { refusal } from '../refusal';

type Standing = Pick<LeaderboardParticipant, 'participantId' | 'participantName' | 'totalScore' | 'isMe'> & {
  isNotAttempted?: boolean;
};

/** Learners who have not begun come last. */
function rank(type: LeaderboardParticipant['type'], standings: Standing[]): LeaderboardParticipant[] {
  const isBehind = ({ isNotAttempted }: Standing) => Number(Boolean(isNotAttempted));
  // Sorts a copy. Equal scores keep their order and still get different ranks: 90, 80 and 80
  // become 1, 2 and 3. The standing is spread last so that its own `isNotAttempted` replaces the
  // default.
  return standings
    .toSorted((a, b) => isBehind(a) - isBehind(b) || b.totalScore - a.totalScore)
    .map((standing, i) => ({
      type,
      participantAvatarUrl: '',
      isNotAttempted: false,
      totalParticipants: standings.length,
      rank: i + 1,
      ...standing,
    }));
}

/**
 * No scores at all means not begun. A single score of 0 counts as begun and ranks ahead of that.
 */
function standingOf({ user }: Learner, scores: number[]): Standing {
  return {
    participantId: user.id,
    participantName: `${user.firstName} ${user.lastName}`,
    totalScore: scores.reduce((sum, score) => sum + score, 0),
    isMe: true,
    isNotAttempted: !scores.length,
  };
}

function scoresOf(learner: Learner, { type, courseId }: SampleLeaderboard): number[] {
  if (type === LeaderboardType.RapidRefresher) {
    // Only the best session counts: 40, 70 and 55 give 70. The check on length matters, because
    // the maximum of nothing is -Infinity.
    const points = playedSessions(learner, courseId).map((session) => session.points);
    return points.length ? [Math.max(...points)] : [];
  }
  const { progress } = learningOf(learner);
  // One best score for each lesson, to be summed later. Lessons without a score are dropped, so an
  // untouched course gives an empty list and counts as not begun.
  return (findCourse(courseId)?.lessons ?? []).flatMap(({ id }) => progress[id]?.bestScore ?? []);
}

/**
 * The name doubles as the id. Unless told otherwise, no entry is the learner's own.
 */
const others = (entries: [name: string, score: number][], isMine = (_index: number) => false): Standing[] =>
  entries.map(([participantName, totalScore], i) => ({
    participantId: participantName,
    participantName,
    totalScore,
    isMe: isMine(i),
  }));

function rankings(learner: Learner, leaderboard: SampleLeaderboard): LeaderboardParticipant[] {
  const { type, learners, teams } = leaderboard;
  const own = standingOf(learner, scoresOf(learner, leaderboard));
  // People and teams are ranked apart, each from 1 and with their own total. The first sample team
  // is the learner's, wherever its score then places it. The learner's own entry follows the
  // colleagues, so a tie puts them behind.
  return [
    ...(type === LeaderboardType.Group ? [] : rank('individual', [...others(learners), own])),
    ...rank(
      'group',
      others(teams, (index) => index === 0),
    ),
  ];
}

export const routes = paths(({ get }) => {
  // Picks the fields one by one to keep the sample entries out of the list.
  get('leaderboardsV2', () => leaderboards.map(({ id, type, name, endDate }) => ({ id, type, name, endDate })));
  get('leaderboard', (c, id) => {
    const leaderboard = leaderboards.find((candidate) => candidate.id === id);
    if (!leaderboard) throw refusal(404, 'NotSpecified', 'There is no such leaderboard.');
    const { type, name, endDate, courseId } = leaderboard;
    // Undefined for other types, which leaves the field out of the JSON.
    return {
      courseId: type === LeaderboardType.Course ? courseId : undefined,
      leaderBoardName: name,
      leaderBoardType: type,
      leaderBoardEndDate: endDate,
      rankings: rankings(c.get('learner'), leaderboard),
    };
  });
  get('rapidRefreshLeaderboard', (c, courseId) => {
    const leaderboard = leaderboards.find(({ type }) => type === LeaderboardType.RapidRefresher);
    // Swapping in the course changes only the learner's score; colleagues and teams keep their
    // sample scores.
    return leaderboard ? rankings(c.get('learner'), { ...leaderboard, courseId }) : [];
  });
});
