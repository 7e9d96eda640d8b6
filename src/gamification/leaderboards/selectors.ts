/*
 * Reads rankings from the store and decides whether a course has one to show. Most selectors take
 * their arguments first and return a function of the state, while `hasRanking` and
 * `getNewScoreRankings` take the state as their last argument. The new ranking is computed here
 * and not stored; the workflow does that.
 */
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { getCourse } from '@/courseware/courses/records';
import { userSelectors } from '@/session/user/selectors';
import { rankNewScore } from './ranking';

type State = Pick<RootState, 'leaderboards'>;

const getRapidRefreshRanking =
  (courseId: string) =>
  ({ leaderboards }: State) =>
    recordOf(leaderboards.rapidRefresh, courseId);

export const leaderboardSelectors = {
  getRapidRefreshRanking,
  findParticipantFromRapidRefreshRanking: (courseId: string, participantId: string) => (state: State) =>
    getRapidRefreshRanking(courseId)(state)?.find((participant) => participant.participantId === participantId),
  // False while a leaderboard loads, too, since the reducer clears the selected one at the start.
  isSelectedLeaderboard:
    (courseId: string) =>
    ({ leaderboards }: State): boolean =>
      leaderboards.selectedLeaderboard?.courseId === courseId,
  /** Only one that has already loaded: a ranking that arrives later would open over another screen. */
  hasRanking(courseId: string | undefined, state: RootState): boolean {
    // The course itself must have its leaderboard enabled; the user's own setting is checked last.
    if (!courseId || !getCourse(courseId, state)?.leaderboard?.isEnabled) return false;
    const ranking = state.leaderboards.selectedLeaderboard;
    const isThere = ranking?.courseId === courseId && ranking.rankings.length > 0;
    return isThere && userSelectors.hasLeaderboardEnabled(state.user);
  },
  /** The course's leaderboard with the score that the learner has just reached. */
  getNewScoreRankings(lessonId: string, { courseware, leaderboards }: RootState) {
    const rankings = leaderboards.selectedLeaderboard?.rankings;
    // An empty ranking gives undefined, and the workflow then leaves the state alone. Without a
    // score for the lesson the learners come back in their old order, without the groups.
    return rankings?.length ? rankNewScore(rankings, courseware.lessons.lastLessonsScore[lessonId]) : undefined;
  },
  getTitle: ({ leaderboards }: State): string => leaderboards.selectedLeaderboard?.leaderBoardName ?? '',
};
