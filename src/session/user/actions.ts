import type { KsErrorResponse } from '@/core/requests/errors';
import { actionCreator } from '@/core/store/actions';
import { initialUserState, type User } from './state';

export enum UserActionType {
  UPDATE_OPENED_DATE = 'UPDATE_OPENED_DATE',
  WIN_PRIZE = 'WIN_PRIZE',
  CLAIM_PRIZE = 'CLAIM_PRIZE',
  REMIND_RATING = 'REMIND_RATING',
  DECLINED_RATING = 'DECLINED_RATING',
  START_POLL_USER_SYNC = 'START_POLL_USER_SYNC',
  FETCH_SYNC_USER = 'FETCH_SYNC_USER',
  FETCH_SYNC_USER_SUCCESS = 'FETCH_SYNC_USER_SUCCESS',
  FETCH_SYNC_USER_FAILURE = 'FETCH_SYNC_USER_FAILURE',
  SET_REGISTRATION_DATE = 'SET_REGISTRATION_DATE',
  TOKEN_REFUSED = 'TOKEN_REFUSED',
  BID_ON_AUCTION = 'BID_ON_AUCTION',
  COUNT_LESSON_COMPLETED = 'COUNT_LESSON_COMPLETED',
}

/** The back end's copy of the learner. Its credentials stay out of the record. */
export type SyncedUser = Partial<Omit<User, 'tokens'>> & { campusToken?: string; campusTokenExpiry?: string };

declare module '@/core/requests/endpoints' {
  interface Replies {
    'api/users/sync': SyncedUser;
  }
}

type PrizeWinnerDetails = { firstName: string; lastName: string; email: string };

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What the back end does not know it leaves out, or says `null`, also where everybody reads a text, a list or a switch. */
function fillIn(value: unknown, initial: unknown): unknown {
  if (!isRecord(value) || !isRecord(initial)) return value ?? initial;
  const known: Record<string, unknown> = { ...value };
  for (const [name, part] of Object.entries(initial)) known[name] = fillIn(known[name], part);
  return known;
}

const { ks } = initialUserState;

/** What holds where a reply doesn't say. Only an organisation itself locks its weekends. */
const unsaid: User = { ...initialUserState, ks: { ...ks, content: { ...ks.content, lessonOnWeekends: true } } };

export const userActions = {
  updateOpenedDateAction: actionCreator(UserActionType.UPDATE_OPENED_DATE),
  winPrize: actionCreator(UserActionType.WIN_PRIZE, (roundId: string) => ({ roundId })),
  claimPrizeAction: actionCreator(UserActionType.CLAIM_PRIZE, (details: PrizeWinnerDetails) => ({ details })),
  bidOnAuction: actionCreator(UserActionType.BID_ON_AUCTION, (bid: { auctionId: string; stars: number }) => bid),
  /** Organisations may limit how many lessons their learners complete a day. */
  countLessonCompleted: actionCreator(UserActionType.COUNT_LESSON_COMPLETED),
  remindRatingAction: actionCreator(UserActionType.REMIND_RATING, (dateTime: string) => ({ dateTime })),
  declinedRatingAction: actionCreator(UserActionType.DECLINED_RATING, (dateTime: string) => ({ dateTime })),
  /** Keeps the learner's record fresh from now on. */
  startPollSyncUser: actionCreator(UserActionType.START_POLL_USER_SYNC),
  syncUser: actionCreator(UserActionType.FETCH_SYNC_USER),
  syncUserSuccess: actionCreator(UserActionType.FETCH_SYNC_USER_SUCCESS, (reply: SyncedUser) => {
    if (!reply.id) throw new Error('The record of the learner names nobody');
    const fields = Object.entries(reply).map(([name, value]) => [name, fillIn(value, unsaid[name as keyof User])]);
    return Object.fromEntries(fields) as SyncedUser;
  }),
  syncUserFailure: actionCreator(UserActionType.FETCH_SYNC_USER_FAILURE, (error?: KsErrorResponse) => error),
  setRegistrationDate: actionCreator(UserActionType.SET_REGISTRATION_DATE, (date?: Date) => ({ date })),
  /** The back end has ended a credential before its time, or this device's clock is slow. */
  tokenRefused: actionCreator(UserActionType.TOKEN_REFUSED, (value: string) => ({ value })),
};
