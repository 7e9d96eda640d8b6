import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';

type State = Pick<RootState, 'leaderboards'>;

const getRapidRefreshRanking =
  (courseId: string) =>
  ({ leaderboards }: State) =>
    recordOf(leaderboards.rapidRefresh, courseId);

export const leaderboardSelectors = {
  getRapidRefreshRanking,
  findParticipantFromRapidRefreshRanking: (courseId: string, participantId: string) => (state: State) =>
    getRapidRefreshRanking(courseId)(state)?.find((participant) => participant.participantId === participantId),
  isSelectedLeaderboard:
    (courseId: string) =>
    ({ leaderboards }: State): boolean =>
      leaderboards.selectedLeaderboard?.courseId === courseId,
  getTitle: ({ leaderboards }: State): string => leaderboards.selectedLeaderboard?.leaderBoardName ?? '',
};
