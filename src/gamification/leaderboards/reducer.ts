/*
 * Keeps the state of the leaderboards: the list grouped by type, the selected leaderboard, and a
 * rapid-refresh ranking for each course. The loads follow one pattern, in which the start sets the
 * loading flag and clears the error, and the end clears the flag and stores either the data or a
 * message. Two actions change rankings without a load: one replaces those of the selected
 * leaderboard, the other puts a single participant into a course's ranking and numbers it anew.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { recordOf } from '@/core/utilities';
import { leaderboardActions } from './actions';
import { type LeaderboardParticipant, placeBelowTop } from './ranking';
import {
  initialLeaderboardsState,
  type LeaderboardDetail,
  type LeaderboardListItem,
  type LeaderboardsState,
} from './state';

/** The types stand in the order in which they come up. */
export function groupLeaderboardsByType(list: LeaderboardListItem[] = []): LeaderboardsState['leaderboardsMap'] {
  const groups: LeaderboardsState['leaderboardsMap'] = {};
  // Adds a key when its type first comes up: Course, Group, Course gives Course with two items,
  // then Group with one.
  for (const item of list) groups[item.type] = [...(groups[item.type] ?? []), item];
  return groups;
}

/**
 * A learner who has just reached a score stands behind those who had it before. The list may hold only the first, and the
 * learner after them.
 */
function withParticipant(rankings: LeaderboardParticipant[], participant: LeaderboardParticipant) {
  const { participantId, totalScore } = participant;
  const known = rankings.find((entry) => entry.participantId === participantId);
  const others = rankings.filter((entry) => entry !== known);
  // The list may be only an excerpt: 26 entries with a known total of 60 keep the 60. A newcomer
  // to a list of two makes it three.
  const totalParticipants = Math.max(others.length + 1, known?.totalParticipants ?? 0);
  // Relies on the list being sorted by falling score; the participant is already taken out, so
  // this is the last of the others.
  const lastListed = others.at(-1)?.totalScore ?? 0;
  // A rank beyond the length of the list, such as 40 among 26 entries, shows that places are left
  // out before this participant. Their position in the list then says nothing about their rank,
  // unless the new score beats the last listed one.
  const isBelow = known && known.rank > rankings.length && totalScore <= lastListed;
  // The participant is appended before the stable sort, which is what puts them behind others with
  // the same score.
  return [...others, { ...participant, totalParticipants }]
    .sort((a, b) => b.totalScore - a.totalScore)
    .map((entry, i) => ({
      ...entry,
      rank: isBelow && entry.participantId === participantId ? placeBelowTop(known, totalScore, lastListed) : i + 1,
    }));
}

const begin = { loading: true, error: '' };
const done = { loading: false, error: '' };
/**
 * Leaves the data alone, so a list that had loaded before survives a failed reload.
 */
const failed = ({ payload }: { payload: Parameters<typeof describeFailure>[0] }) => ({
  loading: false,
  error: describeFailure(payload).message,
});

export const leaderboardReducer = createReducer(initialLeaderboardsState, (on) => {
  on.addCase(leaderboardActions.fetchLeaderboards, (state) => ({ ...state, ...begin }));
  on.addCase(leaderboardActions.fetchLeaderboardsSuccess, (state, { payload }) => ({
    ...state,
    ...done,
    leaderboardsMap: groupLeaderboardsByType(payload),
    leaderboardListLength: payload.length,
  }));
  on.addCase(leaderboardActions.fetchLeaderboardsFailure, (state, action) => ({ ...state, ...failed(action) }));

  // Drops the old leaderboard at once, so that it can't pass for the new one while that loads or
  // after a failure.
  on.addCase(leaderboardActions.fetchLeaderboard, (state) => ({
    ...state,
    ...begin,
    selectedLeaderboard: undefined,
  }));
  on.addCase(leaderboardActions.fetchLeaderboardSuccess, (state, { payload }) => ({
    ...state,
    ...done,
    selectedLeaderboard: payload,
  }));
  on.addCase(leaderboardActions.fetchLeaderboardFailure, (state, action) => ({ ...state, ...failed(action) }));
  // Only the rankings change; the course ID stays, and `isSelectedLeaderboard` goes on matching.
  on.addCase(leaderboardActions.setCourseLeaderboardRankings, (state, { payload: { rankings = [] } }) => ({
    ...state,
    selectedLeaderboard: { ...(state.selectedLeaderboard as LeaderboardDetail), rankings },
  }));

  on.addCase(leaderboardActions.fetchRapidRefreshLeaderboards, (state) => ({ ...state, ...begin }));
  on.addCase(leaderboardActions.fetchRapidRefreshLeaderboardsSuccess, (state, { payload }) => ({
    ...state,
    ...done,
    rapidRefresh: { ...state.rapidRefresh, [payload.courseId]: payload.rankings },
  }));
  on.addCase(leaderboardActions.fetchRapidRefreshLeaderboardsFailure, (state, action) => ({
    ...state,
    ...failed(action),
  }));
  on.addCase(leaderboardActions.setRapidRefreshLeaderboardParticipant, (state, { payload }) => {
    const { courseId, participant } = payload;
    // A course without a ranking starts from an empty list, so its first participant gets rank 1.
    const rankings = withParticipant(recordOf(state.rapidRefresh, courseId) ?? [], participant);
    return { ...state, rapidRefresh: { ...state.rapidRefresh, [courseId]: rankings } };
  });
});
