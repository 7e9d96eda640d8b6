import type { Action } from '@/core/store/actions';
import type { RootState } from '@/core/store/state';
import type { AuthToken } from './httpClient';

/** The learner as requests know them. The session owns them, and hands this in at start. */
export type RequestSession = {
  getToken: (state: RootState) => AuthToken | undefined;
  getId: (state: RootState) => string;
  signOut: () => Action;
};

export const requestSession = {} as RequestSession;

export const setRequestSession = (session: RequestSession): void => void Object.assign(requestSession, session);
