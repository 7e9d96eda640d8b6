/*
 * Defines what can be dispatched about leaderboards: three loads and two plain setters. For a
 * load, the functions give in turn its payload, its request and what is made of the reply. Both
 * replies with rankings pass through toRankings, so that whoever reads them finds a list with a
 * score for each participant.
 */
import { endpoints } from '@/core/requests/endpoints';
import { asList, existing, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { LeaderboardParticipant } from './ranking';
import type { LeaderboardDetail, LeaderboardListItem } from './state';

/**
 * Merges into the shared interface and leaves nothing at run time. The keys are the names of the
 * endpoints called below.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    leaderboardsV2: LeaderboardListItem[];
    leaderboard: LeaderboardDetail;
    rapidRefreshLeaderboard: LeaderboardParticipant[];
  }
}

/** Learners who have not begun may have no score. */
const toRankings = (rankings: LeaderboardParticipant[] | null): LeaderboardParticipant[] =>
  asList(rankings).map((participant) => ({ ...participant, totalScore: participant.totalScore ?? 0 }));

/**
 * The rapid refresh reply is a bare list, so its courseId is taken from the payload and put beside
 * the rankings; without it nothing would tell which course they belong to.
 */
export const leaderboardActions = {
  ...load(
    'fetchLeaderboards',
    'FETCH_LEADERBOARDS',
    () => ({}),
    () => ({ uri: endpoints.leaderboardsV2(), onlyNewest: true }),
    asList,
  ),
  ...load(
    'fetchLeaderboard',
    'FETCH_LEADERBOARD',
    (id: string) => ({ id }),
    ({ id }) => ({ uri: endpoints.leaderboard(id), onlyNewest: true }),
    (leaderboard) => ({ ...existing(leaderboard), rankings: toRankings(leaderboard.rankings) }),
  ),
  ...load(
    'fetchRapidRefreshLeaderboards',
    'FETCH_RAPID_REFRESH_LEADERBOARDS',
    (courseId: string) => ({ courseId }),
    ({ courseId }) => ({ uri: endpoints.rapidRefreshLeaderboard(courseId) }),
    (rankings, { courseId }) => ({ courseId, rankings: toRankings(rankings) }),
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
