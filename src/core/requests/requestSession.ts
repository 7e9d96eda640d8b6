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

let session = new AbortController();

/** Ends what a learner has asked for and has no answer to, once nobody waits for it. */
export const sessionSignal = (): AbortSignal => session.signal;

/** The learner has gone. What they have sent still arrives. */
export function giveUpWaiting(): void {
  session.abort();
  session = new AbortController();
}
