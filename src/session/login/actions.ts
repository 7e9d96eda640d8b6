import { actionCreator } from '@/core/store/actions';

export enum SessionActionType {
  SESSION_LOGIN = 'SESSION_LOGIN',
  SESSION_LOGIN_SUCCESS = 'SESSION_LOGIN_SUCCESS',
  SESSION_LOGIN_FAILURE = 'SESSION_LOGIN_FAILURE',
  LOGIN_WITH_SSO_SUCCESS = 'LOGIN_WITH_SSO_SUCCESS',
}

/** A credential as every sign-in reply carries it. */
export type LoginToken = { type: string; value: string; expiresInSeconds?: number };

export type LoginResponse = { tokens: LoginToken[] };

export const sessionActions = {
  /** The one way to sign in, from whatever reply the tokens came. */
  sessionLogin: actionCreator(
    SessionActionType.SESSION_LOGIN,
    (tokens: LoginToken[], options: { redirect: boolean }) => ({ tokens, options }),
  ),
  sessionLoginSuccess: actionCreator(SessionActionType.SESSION_LOGIN_SUCCESS),
  sessionLoginFailure: actionCreator(SessionActionType.SESSION_LOGIN_FAILURE),
  loginWithSSOSuccess: actionCreator(SessionActionType.LOGIN_WITH_SSO_SUCCESS, (reply: LoginResponse) => reply),
};
