import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { LeaderboardParticipant } from '@/courseware/lessons/ranking';
import type { LeaderboardDetail, LeaderboardListItem } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    leaderboardsV2: LeaderboardListItem[];
    leaderboard: LeaderboardDetail;
    rapidRefreshLeaderboard: LeaderboardParticipant[];
  }
}

export const leaderboardActions = {
  ...load(
    'fetchLeaderboards',
    'FETCH_LEADERBOARDS',
    () => ({}),
    () => ({ uri: endpoints.leaderboardsV2(), onlyNewest: true }),
  ),
  ...load(
    'fetchLeaderboard',
    'FETCH_LEADERBOARD',
    (id: string) => ({ id }),
    ({ id }) => ({ uri: endpoints.leaderboard(id), onlyNewest: true }),
  ),
  ...load(
    'fetchRapidRefreshLeaderboards',
    'FETCH_RAPID_REFRESH_LEADERBOARDS',
    (courseId: string) => ({ courseId }),
    ({ courseId }) => ({ uri: endpoints.rapidRefreshLeaderboard(courseId) }),
    (rankings, { courseId }) => ({ courseId, rankings }),
  ),
  setRapidRefreshLeaderboardParticipant: actionCreator(
    'SET_RAPID_REFRESH_LEADERBOARD_PARTICIPANT',
    (courseId: string, participant: LeaderboardParticipant) => ({ courseId, participant }),
  ),
  setCourseLeaderboardRankings: actionCreator(
    'SET_COURSE_LEADERBOARD_RANKINGS',
    (rankings?: LeaderboardParticipant[]) => ({ rankings }),
  ),
};
