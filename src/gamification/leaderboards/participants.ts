import type { LeaderboardParticipant } from './ranking';

/** Goes by the order of the list, not by the ranks, since two participants may share a rank. */
export const splitParticipants = (participants: LeaderboardParticipant[]) => ({
  currentUser: participants.find(({ isMe }) => isMe),
  topThree: participants.slice(0, 3),
  otherParticipants: participants.slice(3),
});
