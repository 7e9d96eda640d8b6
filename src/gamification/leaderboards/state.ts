import type { LeaderboardParticipant } from './ranking';

export enum LeaderboardType {
  Group = 'Group',
  Individual = 'Individual',
  RapidRefresher = 'RapidRefresher',
  Course = 'Course',
}

export type LeaderboardListItem = {
  id: string;
  type: LeaderboardType;
  name: string;
  endDate?: string;
};

/** Its fields are spelled as the back end sends them. */
export type LeaderboardDetail = {
  courseId?: string;
  leaderBoardName: string;
  leaderBoardType: LeaderboardType;
  leaderBoardEndDate?: string;
  rankings: LeaderboardParticipant[];
};

/** Its loads share one flag and one message. */
export type LeaderboardsState = {
  loading: boolean;
  error: string;
  /** The rapid-refresh ranking of each course. */
  rapidRefresh: Record<string, LeaderboardParticipant[]>;
  leaderboardsMap: Partial<Record<LeaderboardType, LeaderboardListItem[]>>;
  leaderboardListLength?: number;
  /** The leaderboard on display; after a lesson, that of its course. */
  selectedLeaderboard?: LeaderboardDetail;
};

export const initialLeaderboardsState: LeaderboardsState = {
  loading: false,
  error: '',
  rapidRefresh: {},
  leaderboardsMap: {},
};

declare module '@/core/store/state' {
  interface RootState {
    leaderboards: LeaderboardsState;
  }
}
