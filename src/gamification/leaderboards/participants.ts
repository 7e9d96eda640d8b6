import type { LeaderboardParticipant } from '@/courseware/lessons/ranking';

/** Where everybody stands in the given list counts, not the rank: two may share one. */
export const splitParticipants = (participants: LeaderboardParticipant[]) => ({
  currentUser: participants.find(({ isMe }) => isMe),
  topThree: participants.slice(0, 3),
  otherParticipants: participants.slice(3),
});

export const formatScore = (score: number): string =>
  score.toLocaleString(__l10n.language, { maximumFractionDigits: 0 });
