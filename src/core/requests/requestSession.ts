import type { Action } from '@/core/store/actions';
import type { RootState } from '@/core/store/state';
import type { AuthToken } from './httpClient';

/** The learner as requests know them. The session owns them, and hands this in at start. */
export type RequestSession = {
  getToken: (state: RootState) => AuthToken | undefined;
  getId: (state: RootState) => string;
  getApplicationId: (state: RootState) => string;
  signOut: () => Action;
  /** What to send in place of a credential that the back end has just refused; nothing when the refusal stands. */
  replaceToken: (refused: AuthToken, url: string) => AuthToken | undefined;
};

export const requestSession = { replaceToken: () => undefined } as unknown as RequestSession;

export const setRequestSession = (session: RequestSession): void => void Object.assign(requestSession, session);
